namespace Game;

/// <summary>After a delay, lets characters trigger the skill's volume a second time.</summary>
public class SkillClearAffecedRigidbodyDelay : SkillBaseAssist
{
    public float delay;

    Countdown end;

    protected override void OnCreated() => skillBase.doSkillSpawned += () => end.Start(delay);

    protected override void OnFrame()
    {
        if (end.Ends())
            skillBase.rigidbodyIgnored.Clear();
    }
}
