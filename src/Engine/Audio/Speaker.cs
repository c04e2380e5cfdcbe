using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Plays the voices of all sound sources. A thread of its own feeds the device, so sounds go on while the game loads.</summary>
public static unsafe class Speaker
{
    /// <summary>Equal one-shots that start within these seconds are heard as one.</summary>
    const double SameMoment = .06;

    /// <summary>What the loudest samples of all voices may add up to. Each is turned down by 3 dB, so that the device could play 1.45.</summary>
    internal const float Ceiling = 1.3f, Headroom = .69f;

    /// <summary>A one-shot that could only keep a smaller share of its volume is left out.</summary>
    const float LeastShare = .25f;

    const int FeedingPause = 15;

    /// <summary>Seconds between two tries to find the sound server again.</summary>
    const double RetryPause = 2;

    /// <summary>Also guards the voices, which two threads use.</summary>
    static readonly List<Voice> voices = [];
    static bool tried, isFed, isLost;
    static double triedAt;

    public static float Volume { get; set; } = 1;

    /// <summary>The system's default device. SDL moves on with it, for example to headphones.</summary>
    internal static SDL_AudioDeviceID Device { get; private set; }

    /// <summary>Seconds that have been played, for what lasts a while.</summary>
    internal static double Now { get; private set; }

    /// <summary>What the loudest samples to come add up to.</summary>
    internal static float Peak
    {
        get
        {
            var sum = 0f;
            lock (voices)
                foreach (var voice in voices)
                    sum += voice.Peak;
            return sum;
        }
    }

    /// <summary>Sound is audible only with a sound device and a visible window.</summary>
    public static bool Works
    {
        get
        {
            if (!tried && Window.IsShown)
            {
                tried = true;
                if (OperatingSystem.IsLinux())
                    SDL_SetHint(SDL_HINT_AUDIO_DRIVER, Directory.Exists("/dev/snd") ? "pulseaudio,alsa" : "pulseaudio"); // ALSA complains without a card.
                SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"); // The usual 1024 let sounds break off where the processor also draws.
                isFed = Open();
                if (isFed)
                    new Thread(Feed) { Name = "Sound", IsBackground = true }.Start();
            }
            return isFed;
        }
    }

    internal static void Play(SoundSource source, Sound sound, float factor, bool isOnce)
    {
        lock (voices)
        {
            if (isOnce ? Joins(sound, factor) : ComesBack(source, sound))
                return;
            if (isOnce && !FitsUnderCeiling(source, sound, ref factor))
                return;
            if (!sound.Resting.TryPop(out var voice))
                voice = new(sound);
            voice.Begin(source, factor, isOnce);
            voices.Add(voice);
        }
    }

    /// <summary>Returns whether an equal sound of this moment stands for the new one.</summary>
    static bool Joins(Sound sound, float factor)
    {
        foreach (var voice in voices)
            if (ReferenceEquals(voice.Sound, sound) && voice is { IsOnce: true, IsLeaving: false } && voice.Age < SameMoment)
            {
                voice.Join(factor);
                return true;
            }
        return false;
    }

    /// <summary>Turns a one-shot down as far as needed, and returns false if little would be left of it.</summary>
    static bool FitsUnderCeiling(SoundSource source, Sound sound, ref float factor)
    {
        var share = (Ceiling - Peak) / (sound.PeakAfter(0) * source.Volume * factor * Volume);
        if (share < 1)
            factor *= share;
        return !(share < LeastShare);
    }

    /// <summary>Returns whether the sound was still fading away and has been kept.</summary>
    static bool ComesBack(SoundSource source, Sound sound)
    {
        foreach (var voice in voices)
            if (voice.IsLeaving && source.GoesOn && ReferenceEquals(voice.Source, source) && ReferenceEquals(voice.Sound, sound))
            {
                voice.IsLeaving = voice.Paused = false;
                return true;
            }
        return false;
    }

    /// <summary>Finds the voice that plays the source's own sound, ignoring one-shot voices.</summary>
    internal static Voice? Find(SoundSource source)
    {
        lock (voices)
            return Find(source, isLeaving: false);
    }

    static Voice? Find(SoundSource source, bool isLeaving)
    {
        foreach (var voice in voices)
            if (ReferenceEquals(voice.Source, source) && !voice.IsOnce && voice.IsLeaving == isLeaving)
                return voice;
        return null;
    }

    internal static void Pause(SoundSource source, bool paused)
    {
        lock (voices)
            foreach (var voice in voices)
                if (ReferenceEquals(voice.Source, source))
                    voice.Paused = paused;
    }

    internal static void Stop(SoundSource source, bool withSingle)
    {
        lock (voices)
            foreach (var voice in voices)
                if (ReferenceEquals(voice.Source, source) && (withSingle || !voice.IsOnce))
                    voice.IsLeaving = true;
    }

    /// <summary>Moves the clocks of all voices on in the game's real time.</summary>
    internal static void Update()
    {
        lock (voices)
            for (var i = voices.Count - 1; i >= 0; i--)
                if (!voices[i].Count(Time.RealDelta))
                    End(i);
        if (!isFed)
            Advance(Time.RealDelta);
        if (isLost && Time.RealNow > triedAt + RetryPause)
            Reopen();
    }

    static void Advance(float seconds)
    {
        lock (voices)
        {
            Now += seconds;
            for (var i = voices.Count - 1; i >= 0; i--)
                if (!voices[i].Advance(seconds, mayStart: voices[i].IsOnce || Find(voices[i].Source, isLeaving: true) == null))
                    End(i);
        }
    }

    static void Feed()
    {
        for (var last = Stopwatch.GetTimestamp(); ; Thread.Sleep(FeedingPause))
        {
            var now = Stopwatch.GetTimestamp();
            Advance((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
        }
    }

    internal static void Reset()
    {
        lock (voices)
            while (voices.Count > 0)
                End(voices.Count - 1);
        Volume = 1;
    }

    static void End(int index)
    {
        voices[index].End();
        voices[index].Sound.Resting.Push(voices[index]);
        voices.RemoveAt(index);
    }

    static bool Open()
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            Device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        return Device != 0;
    }

    /// <summary>A device is gone. If its sound server has ended, SDL would stay silent also when that has started again.</summary>
    internal static void Lose() => isLost = isFed;

    static void Reopen()
    {
        triedAt = Time.RealNow;
        if (SDL_GetCurrentAudioDriver() is { } driver)
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, driver); // Another one would take the card from the server.
        lock (voices)
        {
            foreach (var voice in voices)
                voice.End();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            Device = 0;
            isLost = !Open();
        }
    }
}
