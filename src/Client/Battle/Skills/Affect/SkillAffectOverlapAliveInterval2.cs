namespace Game;

/// <summary>The same again and again, at first in every frame.</summary>
public class SkillAffectOverlapAliveInterval2 : SkillAffectOverlapAliveDelay
{
    /// <summary>Its fixed value goes before <see cref="interval"/>.</summary>
    public SkillArg IntervalByArg;
    public float interval, during = 1;

    protected override void OnFrame()
    {
        if (ticks.Fires(delay, during, IntervalByArg.manualValue > 0 ? IntervalByArg.manualValue : interval))
            OnSkillAffect();
    }
}
