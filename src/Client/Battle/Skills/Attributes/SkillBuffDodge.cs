namespace Game;

/// <summary>Changes the dodge rating.</summary>
public class SkillBuffDodge : SkillBuffAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg time, pct, value;
    public bool add;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c) =>
        BuffDodge.ChangeDodge(c, Lasting(c, add, time), Change(c.characterHealth.originDodge, add, pct, value), buffEffect, IconId);
}
