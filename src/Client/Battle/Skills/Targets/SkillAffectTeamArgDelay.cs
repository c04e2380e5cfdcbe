namespace Game;

/// <summary>The same after a time that the use says.</summary>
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
