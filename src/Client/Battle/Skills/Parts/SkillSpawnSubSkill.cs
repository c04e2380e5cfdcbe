namespace Game;

/// <summary>Casts another skill for everybody whom this one affects, as a copy of the same use.</summary>
public class SkillSpawnSubSkill : SkillBaseAssist
{
    public SkillAffectIndex AcceptIndex;
    public SkillBase SubSkill;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AcceptIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var use = skillBase.skillInfo;
        Change(ref use, character);
        SkillBase.SpawnSkill(SubSkill, use, true);
    }

    /// <summary>What is different for the other skill.</summary>
    protected virtual void Change(ref SkillInfo use, CharacterCom character) { }
}
