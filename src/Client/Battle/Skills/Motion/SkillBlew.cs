namespace Game;

/// <summary>Leaves another skill behind when the user dies, also after this one.</summary>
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
