namespace Game;

/// <summary>Affects all enemies of the user when the user dies.</summary>
public class SkillAffectTargetTeamWhenUserDied : SkillAffectTargetTeamDelay
{
    protected override void OnCreated()
    {
        base.OnCreated();
        skillBase.doSkillDespawn += () => user.characterHealth.doDeath -= OnCharacterDeath;
    }

    protected override void skillBase_doSkillSpawned() => user.characterHealth.doDeath += OnCharacterDeath;

    /// <summary>The death has already despawned the skill, so the delay runs on the game manager.</summary>
    void OnCharacterDeath(CharacterCom murderer)
    {
        var dead = user;
        if (delayTime <= 0)
            AffectEnemies();
        else
            GameManager.ins.CallLater(() =>
            {
                if (user == dead)
                    AffectEnemies();
            }, delayTime);
    }
}
