namespace Game;

/// <summary>Deals damage by the formula.</summary>
public class SkillDamageSimple : SkillStrike
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;

    /// <summary>The damage is divided by this number.</summary>
    [TemplateName("separate")] public int damageSeparate = 1;

    /// <summary>A flat amount added to the user's power.</summary>
    [TemplateName("power")] public SkillArg damagePower;

    /// <summary>When set, armour and buffs don't reduce the damage.</summary>
    public bool IsDirect;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandledoSkillAffect;

    public void HandledoSkillAffect(CharacterCom character) => DamageObjectOnce(character);

    public virtual void DamageObjectOnce(CharacterCom character)
    {
        var damage = BaseDamage(character);
        if (skillBase.skillInfo.DirectDamagePercentage)
        {
            this.LogError(damage);
            damage /= damageSeparate;
        }
        Deal(character, damage, IsDirect);
    }

    protected float BaseDamage(CharacterCom character) => BaseDamage(character, damagePower, damageSeparate, IsDirect);
}
