namespace Game;

/// <summary>A second hit on top of a skill's others, shown as extra damage.</summary>
public class SkillExtraDamage : SkillStrike
{
    public SkillAffectIndex AffectIndex;
    public int DamageSeparate = 1;
    public SkillArg DamagePower;

    /// <summary>Of what the formula says, and an amount.</summary>
    public SkillArg Percent, ExtraValue;

    /// <summary>The formula leaves the armour out.</summary>
    public bool Opposite, IsDirect;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandledoSkillAffect;

    /// <summary>Here parts that hit only some look at whom the skill affects.</summary>
    public virtual void HandledoSkillAffect(CharacterCom character) => DamageObjectOnce(character);

    public virtual void DamageObjectOnce(CharacterCom character) => DealExtra(character, Extra(character));

    protected float Extra(CharacterCom character, float more = 0) =>
        (ExtraValue.Value(skillBase) + Formula(character, DamagePower, IsDirect) * Percent.Value(skillBase) * .01f + more) / DamageSeparate;

    protected void DealExtra(CharacterCom character, float damage, bool direct = false) => Deal(character, damage, direct, HitMarks.ForExtra);
}
