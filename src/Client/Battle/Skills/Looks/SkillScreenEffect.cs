namespace Game;

/// <summary>Starts a full-screen effect at spawn or whenever the object is enabled. The latter also works without a skill.</summary>
public abstract class SkillScreenEffect : SkillBaseAssist
{
    public bool atEnable, atSpawned;

    protected override void OnCreated()
    {
        if (skillBase)
            skillBase.doSkillSpawned += HandleOnSkillSpawned;
    }

    void HandleOnSkillSpawned()
    {
        if (atSpawned)
            Play();
    }

    protected override void OnEnabled()
    {
        if (atEnable)
            Play();
    }

    protected abstract void Play();
}
