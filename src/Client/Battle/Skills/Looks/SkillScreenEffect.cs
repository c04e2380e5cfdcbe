namespace Game;

/// <summary>Starts an effect of the whole screen when the skill begins, or whenever the object is shown; it needs no skill then.</summary>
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
