namespace Game;

/// <summary>Reduces the damage of every hit taken, if the user's side has an artifact.</summary>
public class SkillBuffArtifactImmunity : SkillArtifact
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public bool immunityAll;
    public SkillArg time;

    /// <summary>The reduction in per cent, and a factor on the artifact's attack that gives a flat reduction.</summary>
    [TemplateName("percent")] public SkillArg damageBasic;
    public SkillArg damageGrowth;
    public string buffEffect = "";

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += OnSkillAffect;

    void OnSkillAffect(CharacterCom character)
    {
        var (level, reduce) = ArtifactAttr is { } attr ? (damageBasic.Value(skillBase), attr.Attack * damageGrowth.Value(skillBase)) : (0, 0);
        BuffImmunity.Immunity(character, time.Value(skillBase), level, reduce, buffEffect, 0);
        HUDText.SpawnBuff(character, level >= 100 ? "完全免疫" : "减少伤害");
    }
}
