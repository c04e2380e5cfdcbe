namespace Game;

/// <summary>The same once, some time after the skill has come.</summary>
public class SkillAffectOverlapAliveDelay : SkillAffectOverlapAlive
{
    public float delay;

    protected SkillTicks ticks;

    protected override void OnCreated() { }
    protected override void OnEnabled() => ticks = default;

    protected override void OnFrame()
    {
        if (ticks.FiresOnce(delay))
            OnSkillAffect();
    }
}
