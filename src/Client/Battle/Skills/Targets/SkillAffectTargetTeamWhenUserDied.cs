namespace Game;

/// <summary>Affects all enemies of the user when he dies.</summary>
public class SkillAffectTargetTeamWhenUserDied : SkillAffectTargetTeamDelay
{
    protected override void OnCreated()
    {
        base.OnCreated();
        skillBase.doSkillDespawn += () => user.characterHealth.doDeath -= OnCharacterDeath;
    }

    protected override void skillBase_doSkillSpawned() => user.characterHealth.doDeath += OnCharacterDeath;

    /// <summary>The death has ended the skill itself already, so the fight has to wait.</summary>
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
