/*
 * Spawning only starts the countdown; the frame check runs the inherited draw when it ends, so the
 * enemy is chosen then.
 */
namespace Game;

/// <summary>Affects a random enemy after a delay.</summary>
public class SkillAffectRandomEnemyDelay : SkillAffectRandomEnemyAtSpawned
{
    [TemplateName("delay")] public float DelayTime;

    Countdown wait;

    protected override void skillBase_doSkillSpawned() => wait.Start(DelayTime);

    protected override void OnFrame()
    {
        if (wait.Ends())
            AffectRandom();
    }
}
