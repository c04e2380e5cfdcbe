namespace Game;

/// <summary>
/// Deals the formula's damage, a bonus on it and a share of the target's life, and heals the user by a share of the total.
/// </summary>
public class SkillCureWhenDamageWithHpWithSkillEarning : SkillDamageBaseOnHp
{
    /// <summary>The bonus as a factor of the formula's damage.</summary>
    public SkillArg Earning;

    /// <summary>The healing in per cent of the damage.</summary>
    [TemplateName("curePercent")] public SkillArg CurePct;

    public override void DamageObjectOnce(CharacterCom character)
    {
        var damage = BaseDamage(character);
        float part = Part(character), most = MaxDamage.Value(skillBase); // Unlike in the base class, a limit of 0 counts; only a negative one means no limit.
        if (most >= 0)
            part = Math.Min(part, most);
        damage = damage + part + Earning.Value(skillBase) * damage;
        Deal(character, damage, IsDirect);
        Heal(user, damage * CurePct.Value(skillBase) * .01f);
    }
}
