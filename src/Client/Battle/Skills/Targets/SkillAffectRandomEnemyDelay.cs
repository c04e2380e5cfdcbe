namespace Game;

/// <summary>Affects an enemy by chance some time after the skill has come.</summary>
public class SkillAffectRandomEnemyDelay : SkillAffectRandomEnemyAtSpawned
{
    public float DelayTime;

    Countdown wait;

    protected override void skillBase_doSkillSpawned() => wait.Start(DelayTime);

    protected override void OnFrame()
    {
        if (wait.Ends())
            AffectRandom();
    }
}
