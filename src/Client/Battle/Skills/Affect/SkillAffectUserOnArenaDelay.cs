namespace Game;

/// <summary>Like its base, but ignores spawns until a delay has passed since the pooled copy was created.</summary>
public class SkillAffectUserOnArenaDelay : SkillAffectUserOnArenaAtSpawned
{
    public float _delay = 1;

    Countdown wait;

    protected override void OnCreated() => wait.Start(_delay);

    protected override void OnFrame()
    {
        if (wait.Ends())
            base.OnCreated();
    }
}
