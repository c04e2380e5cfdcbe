namespace Game;

/// <summary>Affects the characters in an area once, after a delay.</summary>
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
