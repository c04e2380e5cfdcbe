namespace Game;

/// <summary>Affects the user's allies after a delay.</summary>
public class SkillAffectTeamDelay : SkillAffectTeamAtSpawned
{
    public float DelayTime;

    Countdown wait;

    protected override void OnCreated() => skillBase.doSkillSpawned += () => wait.Start(DelayTime);

    protected override void OnFrame()
    {
        if (wait.Ends())
            TrueHandle();
    }
}
