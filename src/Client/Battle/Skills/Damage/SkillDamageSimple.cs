namespace Game;

/// <summary>Damage by the formula.</summary>
public class SkillDamageSimple : SkillStrike
{
    public SkillAffectIndex affectIndex;

    /// <summary>Into how many shares the damage is divided; each hit deals one.</summary>
    public int damageSeparate = 1;

    /// <summary>Comes to the user's own power.</summary>
    public SkillArg damagePower;

    /// <summary>Neither armour nor buffs lessen it.</summary>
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
