namespace Game;

/// <summary>Changes life steal. Toughness does not shorten a reduction.</summary>
public class SkillBuffVampire : SkillBuffAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg time, pct, value;
    public bool add;
    public string buffEffect = "";
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom c) =>
        BuffVampire.ChangeVampire(c, time.Value(skillBase), Change(c.characterHealth.originVampire, add, pct, value), buffEffect, IconId);
}
