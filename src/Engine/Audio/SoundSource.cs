namespace Engine;

/// <summary>Plays sounds. Switched off it plays nothing, muted it runs on silently.</summary>
public sealed class SoundSource : Component
{
    /// <summary>Another sound stops the old one.</summary>
    public Sound? Sound
    {
        get;
        set
        {
            if (!ReferenceEquals(field, value))
                Speaker.Stop(this, withSingle: false);
            field = value;
        }
    }

    public float Volume { get; set; } = 1;
    public bool Loop { get; set; }
    public bool Mute { get; set; }
    public bool PlaysWhenShown { get; set; }
    public bool Playing => Speaker.Find(this) is { Playing: true };

    /// <summary>From the beginning.</summary>
    public void Play()
    {
        Speaker.Stop(this, withSingle: false);
        if (Sound && IsEnabled)
            Speaker.Play(this, Sound, 1, isOnce: false);
    }

    public void Pause() => Speaker.Pause(this, true);
    public void Resume() => Speaker.Pause(this, false);
    public void Stop() => Speaker.Stop(this, withSingle: true);

    /// <summary>Overlaps with what plays; a missing sound is ignored.</summary>
    public void PlayOnce(Sound? sound, float volume = 1)
    {
        if (sound && IsEnabled)
            Speaker.Play(this, sound, volume, isOnce: true);
    }

    internal override void OnSwitched(bool on)
    {
        if (!on)
            Stop();
        else if (PlaysWhenShown)
            Play();
    }
}
