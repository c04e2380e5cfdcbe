/*
 * Gathers the group anew at each tick, so newcomers are reached without the base's spawn listener.
 */
namespace Game;

/// <summary>Affects every character of the skill's sides at intervals.</summary>
public class SkillAffectAllCharacterInterval : SkillAffectAllCharacterDelay
{
    public SkillArg Interval;
    [TemplateName("time")] public SkillArg During;

    float interval, during;

    protected override void skillBase_doSkillSpawned()
    {
        base.skillBase_doSkillSpawned();
        (interval, during) = (Interval.Value(skillBase), During.Value(skillBase));
    }

    protected override void OnLateFrame()
    {
        // Delay 1 and interval 0.5 give a first tick about 1.5 seconds in.
        if (ticks.Fires(delay, during, interval))
            AffectAll();
    }
}
