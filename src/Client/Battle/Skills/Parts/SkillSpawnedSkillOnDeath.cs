namespace Game;

/// <summary>Spawns another skill when the user dies, once for each character that this skill has affected.</summary>
public class SkillSpawnedSkillOnDeath : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillBase Skill;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        // The use is copied because the pooled skill may serve another user by then.
        var use = skillBase.skillInfo;
        user.characterHealth.doDeath += _ => SkillBase.SpawnSkill(Skill, use, true);
    }
}
