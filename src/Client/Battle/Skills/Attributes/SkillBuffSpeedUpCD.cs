namespace Game;

/// <summary>Changes the speed of cool-downs.</summary>
public class SkillBuffSpeedUpCD : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;

    /// <summary>The time is in seconds and the value in per cent.</summary>
    public SkillArg time, value;
    public bool add;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += OnSkillAffect;

    void OnSkillAffect(CharacterCom c) =>
        BuffSpeedUpCD.SpeedUpCD(c, Lasting(c, add, time), buffEffect, Change(0, add, 0, value) / 100, IconId);
}
