namespace Game;

/// <summary>Affects the user as soon as the skill is there; only copies that were made for the arena do.</summary>
public class SkillAffectUserOnArenaAtSpawned : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;

    protected override void OnCreated()
    {
        if (GameManager.ins.GameMode == GameMode.Arena)
            skillBase.doSkillSpawned += HandleOnSkillSpawned;
    }

    void HandleOnSkillSpawned() => skillBase.Affect(affectIndex, user);
}
