namespace Game;

/// <summary>Writes another life into whom the skill affects. That is no hit and no cure, and kills nobody before his next hit.</summary>
public class SkillChangeHP : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;

    /// <summary>Sets the life: by <see cref="ChangeByPct"/> to a part of what is left, else to <see cref="HP"/>.</summary>
    public bool IsChange, ChangeByPct;

    /// <summary>An amount, and per cent of what is left.</summary>
    public SkillArg HP, Pct;

    /// <summary>Both are added; else taken off.</summary>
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
