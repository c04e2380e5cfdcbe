namespace Game;

/// <summary>For parts that hurt or cure in the user's name.</summary>
public abstract class SkillStrike : SkillBaseAssist
{
    /// <summary>What the formula says, by the latest roll for a critical hit.</summary>
    /// <param name="power">Comes to the user's own.</param>
    protected float Formula(CharacterCom c, SkillArg power, bool direct) =>
        GameFormula.CalcDamage(skillBase.Critial, user, skillBase.skillInfo.attackEarning, power.Value(skillBase), c, direct);

    /// <summary>One share of it; for users who take a part of the whole life at once, that part.</summary>
    protected float BaseDamage(CharacterCom c, SkillArg power, int shares, bool direct) =>
        skillBase.skillInfo.DirectDamagePercentage ? PartOfLife(c) : Formula(c, power, direct) / shares;

    protected float PartOfLife(CharacterCom c) => user.characterAttack.DirectDamagePercentage * c.characterHealth.HPMax;

    /// <param name="direct">Neither buffs nor immunity lessen it.</param>
    /// <param name="isIgnoreImmunity">Nobody is asked before it counts.</param>
    protected void Deal(CharacterCom c, float damage, bool direct, Dictionary<string, object>? marks = null, bool isIgnoreImmunity = false) =>
        c.characterHealth.Damage(skillBase.Critial, damage, false, user.characterHealth, direct, marks, isIgnoreImmunity);

    protected void Heal(CharacterCom c, float life, bool critical = false) => c.characterHealth.Cure(life, user.characterHealth, critical);
}
