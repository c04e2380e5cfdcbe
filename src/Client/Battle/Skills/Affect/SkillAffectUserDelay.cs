/*
 * Replaces the immediate effect with a countdown, started at each spawn and checked in each frame
 * until it ends.
 */
namespace Game;

/// <summary>Affects the user after a delay.</summary>
public class SkillAffectUserDelay : SkillAffectUserAtSpawned
{
    [TemplateName("delay")] public float _delay = 1;

    Countdown wait;

    protected override void HandleOnSkillSpawned() => wait.Start(_delay);

    protected override void OnFrame()
    {
        if (wait.Ends())
            AffectUser();
    }
}
