namespace Game;

/// <summary>Affects the user at spawn, if the pooled copy was created in an arena fight.</summary>
public class SkillAffectUserOnArenaAtSpawned : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;

    protected override void OnCreated()
    {
        if (GameManager.ins.GameMode == GameMode.Arena)
            skillBase.doSkillSpawned += HandleOnSkillSpawned;
    }

    void HandleOnSkillSpawned() => skillBase.Affect(affectIndex, user);
}
