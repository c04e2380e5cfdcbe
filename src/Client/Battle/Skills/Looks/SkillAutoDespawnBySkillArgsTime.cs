namespace Game;

/// <summary>Ends the skill after a time that may depend on the skill's level.</summary>
public class SkillAutoDespawnBySkillArgsTime : SkillBaseAssist
{
    public SkillArg time;
    public bool despawnWithHitEffect;

    float timer;

    protected override void OnCreated() => skillBase.doSkillSpawned += () => timer = 0;

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < time.Value(skillBase))
            return;
        timer = 0;
        Despawn(despawnWithHitEffect);
    }
}
