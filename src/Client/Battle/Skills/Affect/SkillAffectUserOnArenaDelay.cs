namespace Game;

/// <summary>In an arena fight, affects the user at spawn once a delay has passed since the pooled copy was created.</summary>
public class SkillAffectUserOnArenaDelay : SkillAffectUserOnArenaAtSpawned
{
    [TemplateName("delay")] public float _delay = 1;

    Countdown wait;

    protected override void OnCreated() => wait.Start(_delay);

    protected override void OnFrame()
    {
        if (wait.Ends())
            base.OnCreated();
    }
}
