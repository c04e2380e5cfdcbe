namespace Game;

/// <summary>Knocks the character back, along the ground or through the air. A high level or much life may let it resist.</summary>
public class SkillBuffRepel : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;

    /// <summary>Whether the character is pushed away from the user or from the skill.</summary>
    public RepelDirType repelDirType;
    [TemplateName("time")] public SkillArg repelTime;

    /// <summary>In units per second.</summary>
    public float repelSpeed = 10;
    public bool Fly = true;
    public float MaxHeight = 2;
    public bool EnableLevelControl = true;
    public SkillArg HitLevel;
    [TemplateName("hitRate")] public SkillArg HitLevelRate;
    public bool EnableLifeControl = true;
    public SkillArg HitLifePercent, HitLifeRate;

    /// <summary>When set, the user drops its attack target after the knock-back.</summary>
    public bool MakeAttackTargetNull = true;
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (CantBeStopped(character, "无击退效果")
            || EnableLevelControl && !IsInReach(character, HitLevel, HitLevelRate)
            || EnableLifeControl && !GameFormula.CalcControlSkillLifeHit(character, HitLifePercent.Value(skillBase), HitLifeRate.Value(skillBase)))
            return;
        ExplainDelay(character);
        var from = repelDirType == RepelDirType.FromUser ? user.transform : skillBase.Place;
        var time = repelTime.Value(skillBase);
        if (Fly)
            BuffRepel.Init(character, true, MaxHeight, time);
        BuffRepel.Repel(character, time, repelSpeed, character.transform.Position - from.Position, IconId);
        if (MakeAttackTargetNull)
            user.characterAttack.MakeAttackTargetNull();
    }
}
