namespace Game;

/// <summary>Changes armour.</summary>
public class SkillBuffPhysicsArmor : SkillBuffAssist
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillArg time, value;
    [TemplateName("percent")] public SkillArg pct;
    public bool add;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    protected virtual void HandleOnSkillAffect(CharacterCom c) =>
        BuffChangeDefense.ChangeDefense(c, Change(c.characterHealth.originArmor, add, pct, value), Lasting(c, add, time), buffEffect, IconId);
}
