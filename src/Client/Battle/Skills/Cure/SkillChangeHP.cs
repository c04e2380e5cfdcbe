namespace Game;

/// <summary>Sets the character's life directly, without a hit or a heal. At 0 life the character dies only at the next hit.</summary>
public class SkillChangeHP : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;

    /// <summary>
    /// When set, life becomes <see cref="Pct"/> of the current life (with <see cref="ChangeByPct"/>) or else <see cref="HP"/>.
    /// </summary>
    public bool IsChange;
    [TemplateName("changeByPercent")] public bool ChangeByPct;

    /// <summary>A flat amount, and a percentage of the current life.</summary>
    [TemplateName("value")] public SkillArg HP;
    [TemplateName("percent")] public SkillArg Pct;

    /// <summary>Whether both amounts are added or subtracted.</summary>
    public bool Add;

    protected override void OnStarted() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var health = character.characterHealth;
        float part = health.HP * Pct.Value(skillBase) * .01f, amount = HP.Value(skillBase);
        if (IsChange)
            health.HP = ChangeByPct ? part : amount;
        else
            health.HP = Add ? health.HP + amount + part : health.HP - amount - part;
    }
}
