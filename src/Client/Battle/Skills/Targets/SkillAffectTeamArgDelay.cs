namespace Game;

/// <summary>Affects the user's allies after a delay taken from a parameter.</summary>
public class SkillAffectTeamArgDelay : SkillAffectTeamAtSpawned
{
    public SkillArg DelayTime;

    Countdown wait;

    protected override void OnCreated() => skillBase.doSkillSpawned += () => wait.Start(DelayTime.Value(skillBase));

    protected override void OnFrame()
    {
        if (wait.Ends())
            TrueHandle();
    }
}
