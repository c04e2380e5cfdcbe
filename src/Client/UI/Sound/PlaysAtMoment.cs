namespace GameUI;

/// <summary>Plays a sound at one moment of its object's life.</summary>
public abstract class PlaysAtMoment : Component
{
    public AudioName audioName;
    public PlayOn playOn;

    protected abstract void Play();

    protected override void OnCreated() => PlayAt(PlayOn.OnAwake);
    protected override void OnEnabled() => PlayAt(PlayOn.OnEnable);
    protected override void OnStarted() => PlayAt(PlayOn.OnStart);

    void PlayAt(PlayOn moment)
    {
        if (playOn == moment)
            Play();
    }
}
