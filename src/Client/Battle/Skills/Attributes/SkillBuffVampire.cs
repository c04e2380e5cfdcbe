namespace Game;

/// <summary>Changes life steal. Toughness does not shorten a reduction.</summary>
public class SkillBuffVampire : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillArg time, value;
    [TemplateName("percent")] public SkillArg pct;
    public bool add;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c) =>
        BuffVampire.ChangeVampire(c, time.Value(skillBase), Change(c.characterHealth.originVampire, add, pct, value), buffEffect, IconId);
}
