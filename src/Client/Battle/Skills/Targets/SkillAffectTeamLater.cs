namespace Game;

/// <summary>The base of components that affect the user's allies after a delay, even if the skill has ended by then.</summary>
public abstract class SkillAffectTeamLater : SkillAffectTeamAtSpawned
{
    Countdown wait;

    protected abstract float Delay { get; }

    protected override void OnCreated() => skillBase.doSkillSpawned += () => wait.Start(Delay);

    protected override void OnFrame()
    {
        if (wait.Ends())
            TrueHandle();
    }

    protected override void OnDisabled()
    {
        if (wait.Left > 0)
            HandleLater(wait);
    }

    void HandleLater(Countdown ended) => CallLater(() =>
    {
        if (wait == ended && user) // Otherwise the pooled copy already serves another use.
            TrueHandle();
    }, ended.Left);
}
