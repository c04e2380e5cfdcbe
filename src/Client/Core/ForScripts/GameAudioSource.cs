namespace GameClient;

/// <summary>Plays an interface sound once, or in a loop while the component is enabled.</summary>
public sealed class GameAudioSource : Component
{
    DelayedCall? next;

    public Sound? clip;
    public bool IsStartPlay = true;
    public bool isLoop;

    protected override void OnStarted()
    {
        if (IsStartPlay)
            Play();
    }

    public void Play()
    {
        next?.Cancel();
        if (!clip)
            return;
        AudioController.Instance.PlayUISfx(clip);
        if (isLoop)
            next = CallLater(Play, clip.Length);
    }

    protected override void OnDisabled() => next?.Cancel();
}
