namespace Game;

/// <summary>Damage by the formula.</summary>
public class SkillDamageSimple : SkillBaseAssist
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

    /// <summary>One share of what the formula says; for users who take a part of the whole life at once, that part.</summary>
    protected float BaseDamage(CharacterCom character)
    {
        ref var info = ref skillBase.skillInfo;
        return info.DirectDamagePercentage
            ? user.characterAttack.DirectDamagePercentage * character.characterHealth.HPMax
            : GameFormula.CalcDamage(skillBase.Critial, user, info.attackEarning, damagePower.Value(skillBase), character, IsDirect) / damageSeparate;
    }

    protected void Deal(CharacterCom character, float damage, bool direct, Dictionary<string, object>? marks = null) =>
        character.characterHealth.Damage(skillBase.Critial, damage, false, user.characterHealth, direct, marks);
}
