/*
 * Spawning resets the tick state instead of hitting, and the frame check calls the inherited
 * AffectTarget when the ticks report the delay.
 */
namespace Game;

/// <summary>Affects the target once, after a delay.</summary>
public class SkillAffectTargetDelay : SkillAffectTargetAtSpawn
{
    [TemplateName("delay")] public float delayTime;

    protected SkillTicks ticks;

    protected override void skillBase_doSkillSpawned() => ticks = default;

    protected override void OnFrame()
    {
        if (ticks.FiresOnce(delayTime))
            AffectTarget();
    }
}
