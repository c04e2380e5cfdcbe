namespace Game;

/// <summary>Deals a second hit in addition to the skill's others, shown as extra damage.</summary>
public class SkillExtraDamage : SkillStrike
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    [TemplateName("separate")] public int DamageSeparate = 1;
    [TemplateName("power")] public SkillArg DamagePower;

    /// <summary>A percentage of the formula's damage, and a flat amount.</summary>
    public SkillArg Percent;
    [TemplateName("value")] public SkillArg ExtraValue;

    /// <summary>IsDirect makes the formula ignore armour; Opposite is not read.</summary>
    public bool Opposite, IsDirect;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandledoSkillAffect;

    /// <summary>Subclasses override this to hit only certain characters.</summary>
    public virtual void HandledoSkillAffect(CharacterCom character) => DamageObjectOnce(character);

    public virtual void DamageObjectOnce(CharacterCom character) => DealExtra(character, Extra(character));

    protected float Extra(CharacterCom character, float more = 0) =>
        (ExtraValue.Value(skillBase) + Formula(character, DamagePower, IsDirect) * Percent.Value(skillBase) * .01f + more) / DamageSeparate;

    protected void DealExtra(CharacterCom character, float damage, bool direct = false) => Deal(character, damage, direct, HitMarks.ForExtra);
}
