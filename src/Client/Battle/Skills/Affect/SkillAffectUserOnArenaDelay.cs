namespace Game;

/// <summary>The same from some time after the copy was made: uses that begin earlier go without.</summary>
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
