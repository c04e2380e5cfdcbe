using Raylib_cs;

namespace Engine;

/// <summary>
/// A reusable playback of a sound. It ends by its own clock, so the game behaves the same with and without a sound device.
/// </summary>
sealed class Voice(Sound sound)
{
    /// <summary>The samples per device buffer. Two are queued, which bridges half a second of a busy machine.</summary>
    public const int Portion = 16384;

    /// <summary>Seconds that the device may keep playing after the clock has run out.</summary>
    const float Echo = .5f;

    static readonly short[] samples = new short[Portion * 8];

    SoundReader? reader;
    AudioStream stream;
    bool isHeard, isRunning;
    float factor, left, level, volume;

    /// <param name="factor">Multiplies the source's volume.</param>
    /// <param name="isOnce">Whether this is a one-shot, independent of the source's own sound.</param>
    public void Begin(SoundSource source, float factor, bool isOnce)
    {
        Source = source;
        this.factor = factor;
        IsOnce = isOnce;
        IsLeaving = Paused = false;
        level = isOnce ? 1 : 0;
        var goesOn = source.GoesOn && !isOnce && left > 0;
        if (!goesOn)
            left = sound.Length;

        isHeard = Speaker.Works;
        if (!isHeard)
            return;
        reader ??= new(sound.File);
        if (!goesOn)
            reader.Rewind();
        stream = Raylib.LoadAudioStream((uint)reader.Rate, 16, (uint)reader.Channels);
        if (isOnce && source.PitchSpread > 0)
            Raylib.SetAudioStreamPitch(stream, 1 + RandomStream.Looks.Range(-source.PitchSpread, source.PitchSpread));
        volume = 1;
        Supply();
        Raylib.PlayAudioStream(stream);
        isRunning = isOnce;
        if (!isRunning)
            Raylib.PauseAudioStream(stream);
    }

    public Sound Sound => sound;
    public SoundSource Source { get; private set; } = null!;
    public bool IsOnce { get; private set; }

    public bool Paused
    {
        get;
        set
        {
            field = value;
            // What is silent already has nothing to fade, although its source may be loud again the next moment.
            if (value && Volume == 0)
                level = 0;
        }
    }

    /// <summary>It has been stopped and fades away.</summary>
    public bool IsLeaving { get; set; }

    public bool Playing => left > 0 && !Paused;
    public float Age => sound.Length - left;

    /// <summary>The loudest sample that is still to come, as it is mixed.</summary>
    public float Peak => Volume * (Loops ? Sound.MusicPeak : sound.PeakAfter(Age));

    float Volume => Source.Mute ? 0 : Source.Volume * factor * level * Speaker.Volume;
    bool Loops => Source.Loop && !IsOnce;

    /// <summary>Stands for an equal one-shot of the same moment, too.</summary>
    public void Join(float otherFactor) => factor = Math.Max(factor, otherFactor);

    /// <summary>Moves the clock on. Returns false when the sound has ended.</summary>
    public bool Count(float seconds)
    {
        if (Paused || IsLeaving)
            return true;
        left -= seconds;
        if (left <= 0 && Loops)
            left = sound.Length;
        return left > (isHeard ? -Echo : 0);
    }

    /// <summary>Fades and feeds the device. Returns false when a stopped sound has faded away.</summary>
    /// <param name="mayStart">False while the source's last sound fades away.</param>
    public bool Advance(float seconds, bool mayStart)
    {
        var isWanted = !Paused && !IsLeaving;
        if (isWanted && !mayStart)
            return true;
        var goal = !isWanted ? 0 : Source.IsLowered && !IsOnce ? SoundSource.Background : 1;
        var step = seconds / Math.Max(Source.FadeTime, .001f);
        level = level > goal ? Math.Max(goal, level - step) : Math.Min(goal, level + step / 2);
        if (isHeard)
        {
            if (isRunning != (isWanted || level > 0))
                Run(!isRunning);
            Supply();
        }
        return !IsLeaving || level > 0;
    }

    void Run(bool on)
    {
        isRunning = on;
        if (on)
            Raylib.ResumeAudioStream(stream);
        else
            Raylib.PauseAudioStream(stream);
    }

    unsafe void Supply()
    {
        if (Volume is var now && now != volume)
            Raylib.SetAudioStreamVolume(stream, volume = now);
        for (var portion = 0; portion < 2 && Raylib.IsAudioStreamProcessed(stream); portion++)
        {
            reader!.Read(samples.AsSpan(0, Portion * reader.Channels), Loops);
            fixed (short* first = samples)
                Raylib.UpdateAudioStream(stream, first, Portion);
        }
    }

    public void End()
    {
        if (isHeard)
            Raylib.UnloadAudioStream(stream);
    }
}
