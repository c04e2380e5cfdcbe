using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// A reusable playback of a sound. It ends by its own clock, so the game behaves the same with and without a sound device.
/// </summary>
sealed unsafe class Voice(Sound sound)
{
    /// <summary>Samples that are queued at a time. At least as many always wait, which bridges the pauses of a busy machine.</summary>
    const int Portion = 16384;

    /// <summary>Seconds that the device may keep playing after the clock has run out.</summary>
    const float Echo = .5f;

    static readonly short[] samples = new short[Portion * 8];

    SoundReader? reader;
    SDL_AudioStream* stream;
    bool isHeard, isRunning;
    float factor, left, level, pitch;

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
        pitch = isOnce && source.PitchSpread > 0 ? 1 + RandomStream.Looks.Range(-source.PitchSpread, source.PitchSpread) : 1;
        if (isOnce)
            Run(true);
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
            if (isRunning)
                Supply();
        }
        return !IsLeaving || level > 0;
    }

    void Run(bool on)
    {
        isRunning = on;
        if (!on)
        {
            SDL_UnbindAudioStream(stream);
            return;
        }
        if (stream == null)
        {
            var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = reader!.Channels, freq = reader.Rate };
            stream = SDL_CreateAudioStream(&format, &format);
            SDL_SetAudioStreamFrequencyRatio(stream, pitch);
        }
        Supply();
        SDL_BindAudioStream(Speaker.Device, stream);
    }

    void Supply()
    {
        SDL_SetAudioStreamGain(stream, Volume * Speaker.Headroom);
        var length = Portion * reader!.Channels;
        if (SDL_GetAudioStreamQueued(stream) >= length * sizeof(short))
            return;
        reader.Read(samples.AsSpan(0, length), Loops);
        fixed (short* first = samples)
            SDL_PutAudioStreamData(stream, (nint)first, length * sizeof(short));
    }

    /// <summary>Leaves the device. If the sound has not ended, it goes on with the next one.</summary>
    public void End()
    {
        SDL_DestroyAudioStream(stream);
        stream = null;
        isRunning = false;
    }
}
