namespace Game;

/// <summary>Spawns another skill when the user dies, even if this skill has ended by then.</summary>
public class SkillBlew : SkillBaseAssist
{
    public SkillBase subSkill;

    CharacterHealth? watched;

    protected override void OnCreated() => skillBase.doSkillSpawned += HandleOnSkillSpawned;

    void HandleOnSkillSpawned()
    {
        if (watched)
            watched.doDeath -= HandleOnDeath;
        watched = user.characterHealth;
        watched.doDeath += HandleOnDeath;
    }

    void HandleOnDeath(CharacterCom murderer) => SkillBase.SpawnSkill(subSkill, skillBase.skillInfo, true);
}
