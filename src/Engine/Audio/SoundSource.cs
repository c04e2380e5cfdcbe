namespace Engine;

/// <summary>Plays sounds. A disabled source plays nothing; a muted one keeps playing silently.</summary>
public sealed class SoundSource : Component
{
    /// <summary>Setting a different sound stops the current one.</summary>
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

    /// <summary>Restarts the sound if it is already playing.</summary>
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
