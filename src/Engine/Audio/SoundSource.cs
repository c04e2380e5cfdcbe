namespace Engine;

/// <summary>Plays sounds. Switched off it plays nothing, muted it runs on silently.</summary>
public sealed class SoundSource : Component
{
    /// <summary>Another sound stops the old one.</summary>
    public Sound? Sound { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float Volume { get; set; } = 1;
    public bool Loop { get; set; }
    public bool Mute { get; set; }
    public bool PlaysWhenShown { get; set; }
    public bool Playing => throw new NotImplementedException();

    /// <summary>From the beginning.</summary>
    public void Play() => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Resume() => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();

    /// <summary>Overlaps with what plays; a missing sound is ignored.</summary>
    public void PlayOnce(Sound? sound, float volume = 1) => throw new NotImplementedException();
}
