namespace Game;

/// <summary>Lets everybody enter the skill's volume once more after a while.</summary>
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
