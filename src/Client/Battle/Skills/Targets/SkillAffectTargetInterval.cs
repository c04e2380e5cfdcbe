/*
 * Replaces the single delayed hit with repeated ones, using the tick state that the base class
 * resets at spawn.
 */
namespace Game;

/// <summary>Affects the target at intervals.</summary>
public class SkillAffectTargetInterval : SkillAffectTargetDelay
{
    public float interval = .5f;
    [TemplateName("time")] public float during = 1;

    protected override void OnFrame()
    {
        if (ticks.Fires(delayTime, during, interval))
            AffectTarget();
    }
}
