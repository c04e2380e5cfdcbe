namespace Game;

/// <summary>Ends the skill when it touches a wall, except in its first moments.</summary>
public class SkillDespawnWhenHitWall : SkillBaseAssist
{
    [TemplateName("despawnWithHitEffect")] public bool despawnWithEffect;

    float timer;

    protected override void OnCreated() => skillBase.doSkillTriggerWall += HandleOnSkillTriggerWall;

    protected override void OnEnabled() => timer = 0;

    protected override void OnFrame() => timer += Time.Delta;

    void HandleOnSkillTriggerWall()
    {
        if (timer > .08f)
            Despawn(despawnWithEffect);
    }
}
