namespace Game;

/// <summary>Changes move speed. Characters immune to control can't be slowed.</summary>
public class SkillBuffMoveSpeed : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillArg time, value;
    [TemplateName("percent")] public SkillArg pct;
    public bool add;
    public string buffEffect = "";
    public int IconId;

    /// <summary>Chooses the word that is shown when the speed drops to zero.</summary>
    public ZeroSpeedType ZeroSpeedType;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += OnSkillAffect;

    void OnSkillAffect(CharacterCom c)
    {
        if (!add && IsImmuneToControl(c, "不被减移速"))
            return;
        if (!add && pct.Value(skillBase) >= 100)
            HUDText.SpawnDeBuff(c, ZeroSpeedType == ZeroSpeedType.Imprisoned ? "禁锢" : "锁足");
        BuffMoveSpeed.ChangeMoveSpeed(c, Lasting(c, add, TimeFor(c)), Change(c.characterControl.FightSpeed, add, pct, value), buffEffect, IconId);
    }

    protected virtual float TimeFor(CharacterCom c) => time.Value(skillBase);
}
