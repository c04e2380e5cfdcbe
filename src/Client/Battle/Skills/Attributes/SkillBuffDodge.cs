namespace Game;

/// <summary>Changes the dodge rating.</summary>
public class SkillBuffDodge : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillArg time, value;
    [TemplateName("percent")] public SkillArg pct;
    public bool add;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c) =>
        BuffDodge.ChangeDodge(c, Lasting(c, add, time), Change(c.characterHealth.originDodge, add, pct, value), buffEffect, IconId);
}
