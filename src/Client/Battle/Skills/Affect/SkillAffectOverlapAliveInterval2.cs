namespace Game;

/// <summary>Affects the characters in an area at intervals; by default in every frame.</summary>
public class SkillAffectOverlapAliveInterval2 : SkillAffectOverlapAliveDelay
{
    /// <summary>If its fixed value is above 0, it replaces <see cref="interval"/>.</summary>
    public SkillArg IntervalByArg;
    public float interval;
    [TemplateName("time")] public float during = 1;

    protected override void OnFrame()
    {
        if (ticks.Fires(delay, during, IntervalByArg.manualValue > 0 ? IntervalByArg.manualValue : interval))
            OnSkillAffect();
    }
}
