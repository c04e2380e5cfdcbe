namespace GameUI;

/// <summary>While it exists, switching the sound off silences the music as well.</summary>
public sealed class AudioListenerControl : Component
{
    protected override void OnCreated() => AudioController.Instance.OnSfxChange += OnAudioChange;

    protected override void OnDestroyed()
    {
        if (AudioController.Instance is var audio && audio)
            audio.OnSfxChange -= OnAudioChange;
        Speaker.Volume = 1;
    }

    void OnAudioChange(bool on) => Speaker.Volume = on ? 1 : 0;
}
