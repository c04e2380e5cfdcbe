namespace Game;

/// <summary>Affects the user some time after the skill has come.</summary>
public class SkillAffectUserDelay : SkillAffectUserAtSpawned
{
    public float _delay = 1;

    Countdown wait;

    protected override void HandleOnSkillSpawned() => wait.Start(_delay);

    protected override void OnFrame()
    {
        if (wait.Ends())
            AffectUser();
    }
}
