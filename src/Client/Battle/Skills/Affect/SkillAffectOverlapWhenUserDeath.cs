namespace Game;

/// <summary>
/// Affects the area once, some time after the user's death. The skill needs <see cref="SkillActiveOnUserDeath"/> to outlive its user.
/// </summary>
public class SkillAffectOverlapWhenUserDeath : SkillAffectOverlapAliveDelay
{
    Countdown wait;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += HandleOnSkillSpawned;
        skillBase.doSkillDespawn += () => user.characterHealth.doDeath -= OnCharacterDeath;
    }

    void HandleOnSkillSpawned()
    {
        wait = default;
        user.characterHealth.doDeath += OnCharacterDeath;
    }

    void OnCharacterDeath(CharacterCom murderer) => wait.Start(delay);

    protected override void OnFrame()
    {
        if (wait.Ends())
            OnSkillAffect();
    }
}
