namespace Game;

/// <summary>Leaves another skill behind when the user dies: one for everybody whom this one has affected.</summary>
public class SkillSpawnedSkillOnDeath : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public SkillBase Skill;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        // By then this copy may serve somebody else.
        var use = skillBase.skillInfo;
        user.characterHealth.doDeath += _ => SkillBase.SpawnSkill(Skill, use, true);
    }
}
