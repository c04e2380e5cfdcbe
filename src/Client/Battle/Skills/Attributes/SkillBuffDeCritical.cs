namespace Game;

/// <summary>Changes the resistance to critical hits. The percentage applies to the character's own critical chance.</summary>
public class SkillBuffDeCritical : SkillBuffAssist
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
        BuffDeCritical.ChangeDeCritical(c, Lasting(c, add, time), Change(c.characterAttack.originCritical, add, pct, value), buffEffect, IconId);
        if (ShowHud)
            ShowChange(c, add, "免暴提升", "免暴下降");
    }
}
