namespace Game;

/// <summary>Applies nothing. It only registers a handler, so that its affect index counts as used.</summary>
public class SkillBuffGod : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AcceptAffectIndex;
    public SkillArg Time;
    public bool Add;
    [TemplateName("percent")] public SkillArg Pct;
    public SkillArg Value;
    public string BuffEffect = "";
    public int IconId;
    public bool ShowHud = true;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AcceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character) { }
}
