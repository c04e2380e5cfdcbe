namespace Game;

/// <summary>The base of components that deal damage or heal on behalf of the user.</summary>
public abstract class SkillStrike : SkillBaseAssist
{
    /// <summary>The skill whose hit or healing is dealt now, while its victim is told of it.</summary>
    internal static SkillBase? Landing { get; private set; }

    /// <summary>Computes the damage formula with the critical flag of the latest hit roll.</summary>
    /// <param name="power">A flat amount added to the user's power.</param>
    protected float Formula(CharacterCom c, SkillArg power, bool direct) =>
        GameFormula.CalcDamage(skillBase.Critial, user, skillBase.skillInfo.attackEarning, power.Value(skillBase), c, direct);

    /// <summary>Returns one share of the formula's damage, or a share of the target's maximum life if the use asks for that.</summary>
    protected float BaseDamage(CharacterCom c, SkillArg power, int shares, bool direct) =>
        skillBase.skillInfo.DirectDamagePercentage ? PartOfLife(c) : Formula(c, power, direct) / shares;

    protected float PartOfLife(CharacterCom c) => user.characterAttack.DirectDamagePercentage * c.characterHealth.HPMax;

    /// <param name="direct">Whether the hit skips buffs and immunity.</param>
    /// <param name="isIgnoreImmunity">Whether the hit skips <see cref="CharacterHealth.onBeforeHurt"/>.</param>
    protected void Deal(CharacterCom c, float damage, bool direct, Dictionary<string, object>? marks = null, bool isIgnoreImmunity = false)
    {
        if (!direct && !c.characterHealth.CanBeHurt)
            Explain(c, "免疫");
        var outer = Landing;
        Landing = skillBase;
        c.characterHealth.Damage(skillBase.Critial, damage, false, user.characterHealth, direct, marks, isIgnoreImmunity);
        Landing = outer;
    }

    protected void Heal(CharacterCom c, float life, bool critical = false)
    {
        var outer = Landing;
        Landing = skillBase;
        c.characterHealth.Cure(life, user.characterHealth, critical);
        Landing = outer;
    }
}
