namespace Game;

/// <summary>Spawns another skill for each affected character, with a copy of this skill's use.</summary>
public class SkillSpawnSubSkill : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AcceptIndex;
    public SkillBase SubSkill;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AcceptIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var use = skillBase.skillInfo;
        Change(ref use, character);
        SkillBase.SpawnSkill(SubSkill, use, true);
    }

    /// <summary>Lets subclasses adjust the copied use.</summary>
    protected virtual void Change(ref SkillInfo use, CharacterCom character) { }
}
