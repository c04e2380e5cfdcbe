using Raylib_cs;

namespace Engine;

/// <summary>
/// A reusable playback of a sound. It ends by its own clock, so the game behaves the same with and without a sound device.
/// </summary>
sealed class Voice(Sound sound)
{
    /// <summary>The samples per device buffer. Two are queued, enough to bridge a late frame.</summary>
    public const int Portion = 4096;

    /// <summary>Seconds that the device may keep playing after the clock has run out.</summary>
    const float Echo = .5f;

    static readonly short[] samples = new short[Portion * 8];

    SoundReader? reader;
    AudioStream stream;
    bool isHeard;
    float factor, left, volume;

    /// <param name="factor">Multiplies the source's volume.</param>
    /// <param name="isOnce">Whether this is a one-shot, independent of the source's own sound.</param>
    public void Begin(SoundSource source, float factor, bool isOnce)
    {
        (Source, this.factor, IsOnce, Paused, left, isHeard) = (source, factor, isOnce, false, sound.Length, Speaker.Works);
        if (!isHeard)
            return;
        reader ??= new(sound.File);
        reader.Rewind();
        stream = Raylib.LoadAudioStream((uint)reader.Rate, 16, (uint)reader.Channels);
        volume = 1;
        Supply();
        Raylib.PlayAudioStream(stream);
    }

    public Sound Sound => sound;
    public SoundSource Source { get; private set; } = null!;
    public bool IsOnce { get; private set; }
    public bool Paused { get; private set; }
    public bool Playing => left > 0 && !Paused;
    bool Loops => Source.Loop && !IsOnce;

    /// <summary>Returns false when the playback has ended.</summary>
    public bool Update(float seconds)
    {
        if (Paused)
            return true;
        left -= seconds;
        if (left <= 0 && Loops)
            left = sound.Length;
        if (!isHeard)
            return left > 0;
        Supply();
        return left > -Echo;
    }

    unsafe void Supply()
    {
        var now = Source.Mute ? 0 : Source.Volume * factor * Speaker.Volume;
        if (now != volume)
            Raylib.SetAudioStreamVolume(stream, volume = now);
        for (var portion = 0; portion < 2 && Raylib.IsAudioStreamProcessed(stream); portion++)
        {
            reader!.Read(samples.AsSpan(0, Portion * reader.Channels), Loops);
            fixed (short* first = samples)
                Raylib.UpdateAudioStream(stream, first, Portion);
        }
    }

    public void Pause(bool paused)
    {
        if (Paused == paused)
            return;
        Paused = paused;
        if (!isHeard)
            return;
        if (paused)
            Raylib.PauseAudioStream(stream);
        else
            Raylib.ResumeAudioStream(stream);
    }

    public void End()
    {
        if (isHeard)
            Raylib.UnloadAudioStream(stream);
    }
}
