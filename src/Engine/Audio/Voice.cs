using Raylib_cs;

namespace Engine;

/// <summary>
/// One playing of a sound. Its own clock tells when it ends, so that the game runs the same with and without a sound device.
/// </summary>
sealed class Voice
{
    /// <summary>Samples handed to the device at a time, two times ahead: enough to bridge a frame that comes late.</summary>
    public const int Portion = 4096;

    /// <summary>Seconds that the device may still have to play when the clock has run out.</summary>
    const float Echo = .5f;

    static readonly short[] samples = new short[Portion * 8];

    readonly Sound sound;
    readonly float factor;
    readonly SoundReader? reader;
    readonly AudioStream stream;
    float left, volume;

    /// <param name="factor">Of the source's volume.</param>
    /// <param name="isOnce">Ends by itself, whatever the source does later.</param>
    public Voice(SoundSource source, Sound sound, float factor, bool isOnce)
    {
        (Source, this.sound, this.factor, IsOnce, left) = (source, sound, factor, isOnce, sound.Length);
        if (!Speaker.Works)
            return;
        reader = new(sound.File);
        stream = Raylib.LoadAudioStream((uint)reader.Rate, 16, (uint)reader.Channels);
        volume = 1;
        Supply();
        Raylib.PlayAudioStream(stream);
    }

    public SoundSource Source { get; }
    public bool IsOnce { get; }
    public bool Paused { get; private set; }
    public bool Playing => left > 0 && !Paused;
    bool Loops => Source.Loop && !IsOnce;

    /// <summary>False when it is over.</summary>
    public bool Update(float seconds)
    {
        if (Paused)
            return true;
        left -= seconds;
        if (left <= 0 && Loops)
            left = sound.Length;
        if (reader is null)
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
        if (reader is null)
            return;
        if (paused)
            Raylib.PauseAudioStream(stream);
        else
            Raylib.ResumeAudioStream(stream);
    }

    public void End()
    {
        if (reader is not null)
            Raylib.UnloadAudioStream(stream);
    }
}
