namespace Game;

/// <summary>Spawns another skill when the user dies, once for each character that this skill has affected.</summary>
public class SkillSpawnedSkillOnDeath : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    [TemplateName("subSkill")] public SkillBase Skill;

    int affected;

    protected override void OnCreated()
    {
        skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;
        skillBase.doSkillDespawn += HandleOnSkillDespawn;
    }

    void HandleOnSkillAffect(CharacterCom character)
    {
        affected++;
        user.characterHealth.doDeath += HandleOnDeath;
    }

    /// <summary>The user's death also ends this skill, but the handlers of that death still run.</summary>
    void HandleOnSkillDespawn()
    {
        for (; affected > 0; affected--)
            user.characterHealth.doDeath -= HandleOnDeath;
    }

    void HandleOnDeath(CharacterCom murderer) => SkillBase.SpawnSkill(Skill, skillBase.skillInfo, true);
}
