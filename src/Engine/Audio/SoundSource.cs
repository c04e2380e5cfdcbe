namespace Engine;

/// <summary>Plays sounds. A disabled source plays nothing; a muted one keeps playing silently.</summary>
public sealed class SoundSource : Component
{
    /// <summary>The volume of a lowered sound: 10 dB less.</summary>
    internal const float Background = .32f;

    double loweredUntil;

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

    /// <summary>Seconds in which a stopped sound fades away. Only then the next one begins, and takes twice as long to rise.</summary>
    public float FadeTime { get; set; } = .01f;

    /// <summary>Whether each sound continues where it was left when another took its place.</summary>
    public bool GoesOn { get; set; }

    /// <summary>How much the pitch of one-shots varies, as a share of it, so that frequent ones don't sound alike.</summary>
    public float PitchSpread { get; set; }

    public bool Playing => Speaker.Find(this) is { Playing: true };
    public bool IsLowered => Speaker.Now < loweredUntil;

    /// <summary>Restarts the sound if it is already playing, unless it <see cref="GoesOn"/>.</summary>
    public void Play()
    {
        Speaker.Stop(this, withSingle: false);
        if (Sound && IsEnabled)
            Speaker.Play(this, Sound, 1, isOnce: false);
    }

    public void Pause() => Speaker.Pause(this, true);
    public void Resume() => Speaker.Pause(this, false);
    public void Stop() => Speaker.Stop(this, withSingle: true);

    /// <summary>Keeps the sound in the background for some seconds, so that others stand out.</summary>
    public void Lower(float seconds) => loweredUntil = Math.Max(loweredUntil, Speaker.Now + seconds);

    /// <summary>Overlaps with what plays; a missing sound is ignored, and so is one that would be muted.</summary>
    public void PlayOnce(Sound? sound, float volume = 1)
    {
        if (sound && IsEnabled && !Mute)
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
