using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Plays the voices of all sound sources.</summary>
public static class Speaker
{
    static readonly List<Voice> voices = [];
    static bool tried;

    public static float Volume { get; set; } = 1;

    /// <summary>Sound is audible only with a sound device and a visible window.</summary>
    public static bool Works
    {
        get
        {
            if (!tried && Window.IsOpen && !Raylib.IsWindowHidden())
            {
                tried = true;
                Open();
            }
            return tried && Raylib.IsAudioDeviceReady();
        }
    }

    internal static void Play(SoundSource source, Sound sound, float factor, bool isOnce)
    {
        if (!sound.Resting.TryPop(out var voice))
            voice = new(sound);
        voice.Begin(source, factor, isOnce);
        voices.Add(voice);
    }

    /// <summary>Finds the voice that plays the source's own sound, ignoring one-shot voices.</summary>
    internal static Voice? Find(SoundSource source)
    {
        foreach (var voice in voices)
            if (ReferenceEquals(voice.Source, source) && !voice.IsOnce)
                return voice;
        return null;
    }

    internal static void Pause(SoundSource source, bool paused)
    {
        foreach (var voice in voices)
            if (ReferenceEquals(voice.Source, source))
                voice.Pause(paused);
    }

    internal static void Stop(SoundSource source, bool withSingle)
    {
        for (var i = voices.Count - 1; i >= 0; i--)
            if (ReferenceEquals(voices[i].Source, source) && (withSingle || !voices[i].IsOnce))
                End(i);
    }

    /// <summary>Updates all voices in real time.</summary>
    internal static void Update()
    {
        for (var i = voices.Count - 1; i >= 0; i--)
            if (!voices[i].Update(Time.RealDelta))
                End(i);
    }

    internal static void Reset()
    {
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

    /// <summary>Suppresses the error messages on a machine without a sound device.</summary>
    static unsafe void Open()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)set)(&SayNothing);
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.SetAudioStreamBufferSizeDefault(Voice.Portion);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void SayNothing(byte* file, int line, byte* function, int error, byte* text) { }
}
