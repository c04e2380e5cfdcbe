namespace Game;

/// <summary>Changes the critical chance.</summary>
public class SkillBuffCritical : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillArg time, value;
    [TemplateName("percent")] public SkillArg pct;
    public bool add;
    public string buffEffect = "";
    public int IconId;
    public bool ShowHud = true;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c)
    {
        BuffCritical.ChangeCritical(c, Lasting(c, add, time), Change(c.characterAttack.originCritical, add, pct, value), buffEffect, IconId);
        if (ShowHud)
            ShowChange(c, add, "暴击提升", "暴击下降");
    }
}
