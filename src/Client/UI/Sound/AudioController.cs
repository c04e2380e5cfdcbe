using System.Collections;

namespace GameClient;

/// <summary>
/// All sound of the game, on five channels, and the player's switches for sound and for music. Music, guide and hero voices
/// play one at a time; the sounds of the interface and of fights overlap.
/// </summary>
public class AudioController : Component
{
    const string Folder = "Audio/", SoundKey = "IsAudioOn", MusicKey = "IsMusicOn";
    const float MusicVolume = .8f, GuideVolume = 1;

    static AudioController? instance;

    public SoundSource asBGM;
    public SoundSource asGuideVoice;
    public SoundSource asUISfx;
    public SoundSource asGameSfx;
    public SoundSource asCharacterVioce;
    public AudioName defautBGM = AudioName.Music_Menu;

    /// <summary>Called when the player switches the music on or off.</summary>
    public Action<bool>? OnMusicChange;

    Action<bool>? sfxListeners;
    Routine? musicFade;
    bool isAudioOn, isMusicOn;

    /// <summary>A screen has silenced the music, and a return from the background does not end that.</summary>
    bool isSilenced;

    /// <summary>Null when no loaded scene has a controller.</summary>
    public static AudioController Instance => instance ? instance : (instance = Scenes.Find<AudioController>())!;

    /// <summary>Raised when the player switches the sound. A new listener is called at once with the current state.</summary>
    public event Action<bool> OnSfxChange
    {
        add
        {
            sfxListeners += value;
            value(isAudioOn);
        }
        remove => sfxListeners -= value;
    }

    public bool IsAudioOn
    {
        get => isAudioOn;
        set
        {
            Save(SoundKey, value);
            if (value != isAudioOn)
                sfxListeners?.Invoke(value);
            isAudioOn = value;
            SwitchSounds(value);
        }
    }

    public bool IsMusicOn
    {
        get => isMusicOn;
        set
        {
            Save(MusicKey, value);
            if (value != isMusicOn)
                OnMusicChange?.Invoke(value);
            isMusicOn = value;
            SwitchMusic(value);
        }
    }

    protected override void OnCreated()
    {
        instance = this;
        IsAudioOn = Preferences.GetInt(SoundKey, 1) == 1;
        IsMusicOn = Preferences.GetInt(MusicKey, 1) == 1;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    protected override void OnPaused(bool paused)
    {
        if (paused)
            asBGM.Pause();
        else if (!isSilenced)
            asBGM.Resume();
    }

    /// <summary>Silences everything for a while, whatever the player has switched on.</summary>
    public void AllMute(bool isMute)
    {
        SwitchSounds(!isMute);
        SwitchMusic(!isMute);
    }

    /// <summary>Stops all channels and starts the default music.</summary>
    public void Reset()
    {
        asBGM.Stop();
        asGuideVoice.Stop();
        asUISfx.Stop();
        asGameSfx.Stop();
        asCharacterVioce.Stop();
        PlayBGM(defautBGM, true);
    }

    public void PlayBGM(AudioName name, bool loop) => PlayBGM(name.ToString(), loop);
    public void PlayBGM(string name, bool loop) => PlayBGM(Load(Folder + name), loop);

    /// <summary>Music that is already playing is not restarted. A fade ends, so that it doesn't silence what comes after it.</summary>
    /// <exception cref="ArgumentException">There is no such music.</exception>
    public void PlayBGM(Sound? clip, bool loop)
    {
        if (!clip)
            throw new ArgumentException("Clip Is Null");
        if (!isMusicOn)
            return;
        StopRoutine(musicFade);
        asBGM.Volume = MusicVolume;
        asBGM.Loop = loop;
        asBGM.Sound = clip;
        if (asBGM.Playing)
            return;
        isSilenced = false;
        asBGM.Play();
    }

    /// <summary>Plays the default music where the tables of another server name music that isn't here, because the last may be a demon's.</summary>
    internal void PlayMusicOf(MapData map)
    {
        if (Load(Folder + map.BgMusic) is var music && music)
            PlayBGM(music, true);
        else
            PlayBGM(defautBGM, true);
    }

    public void PauseBGM()
    {
        isSilenced = true;
        asBGM.Pause();
    }

    public void ResumeBGM()
    {
        isSilenced = false;
        asBGM.Resume();
    }

    public void StopBGM() => asBGM.Stop();

    /// <summary>Keeps the music in the background for some seconds.</summary>
    public void LowerBGM(float seconds) => asBGM.Lower(seconds);

    /// <summary>Lets the music fade away within some real seconds; <see cref="ResumeBGM"/> brings it back.</summary>
    public void FadeOutBGM(float seconds) => musicFade = StartRoutine(FadeOut(asBGM, seconds, MusicVolume));

    public void PlayUISfx(AudioName name) => PlayUISfx(name.ToString());
    public void PlayUISfx(string name) => PlayUISfx(Load(Folder + name));
    public void PlayUISfx(Sound? clip) => PlayOnce(asUISfx, clip);
    public void StopUISfx() => asUISfx.Stop();

    public void PlayUISfxWithPauseBgm(AudioName name) => PlayUISfxWithPauseBgm(Load(Folder + name));

    /// <summary>Keeps the music in the background while the sound plays.</summary>
    public void PlayUISfxWithPauseBgm(Sound? clip)
    {
        if (clip && isAudioOn)
            LowerBGM(clip.Length);
        PlayUISfx(clip);
    }

    /// <summary>Ends the music of a fight: over its fanfare comes the city's.</summary>
    public void PlayFanfare(AudioName name)
    {
        PlayBGM(AudioName.Music_Menu, true);
        PlayUISfxWithPauseBgm(name);
    }

    public void PlayGameSfx(AudioName name) => PlayGameSfx(Folder + name);

    /// <param name="path">The full resource path.</param>
    public void PlayGameSfx(string path) => PlayGameSfx(Load(path));

    /// <param name="loudness">A share of the usual one.</param>
    public void PlayGameSfx(Sound? clip, float loudness = 1) => PlayOnce(asGameSfx, clip, loudness);
    public void CloseGameSfx() => asGameSfx.Mute = true;
    public void OpenGameSfx() => asGameSfx.Mute = false;

    public void PlayGuideAudio(string name)
    {
        StopGuideAudio();
        if (isAudioOn)
            Play(asGuideVoice, Load(Folder + name));
    }

    public void StopGuideAudio() => asGuideVoice.Stop();

    /// <summary>Lets the guide's voice fade away within some real seconds.</summary>
    public void FadeOutGudie(float seconds) => StartRoutine(FadeOut(asGuideVoice, seconds, GuideVolume));

    public void PlayCharacterAudio(AudioName name) => PlayCharacterAudio(Folder + name);

    /// <param name="path">The full resource path.</param>
    public void PlayCharacterAudio(string path) => PlayCharacterAudio(Load(path));

    /// <summary>Interrupts the previous voice line.</summary>
    public void PlayCharacterAudio(Sound? clip)
    {
        if (isAudioOn)
            Play(asCharacterVioce, clip);
    }

    public void StopCharacterAudio() => asCharacterVioce.Stop();
    public void CloseCharacterAudio() => asCharacterVioce.Mute = true;
    public void OpenCharacterAudio() => asCharacterVioce.Mute = false;

    static Sound? Load(string path) => UResources.Load<Sound>(path);

    static void Save(string key, bool on)
    {
        Preferences.Set(key, on ? 1 : 0);
        Preferences.Save();
    }

    void SwitchSounds(bool on) => asGuideVoice.Active = asGameSfx.Active = asUISfx.Active = asCharacterVioce.Active = on;

    void SwitchMusic(bool on)
    {
        asBGM.Active = on;
        if (on && isMusicOn)
            asBGM.Play();
    }

    void PlayOnce(SoundSource channel, Sound? clip, float loudness = 1)
    {
        if (isAudioOn)
            channel.PlayOnce(clip, channel.Volume * loudness);
    }

    static void Play(SoundSource channel, Sound? clip)
    {
        channel.Sound = clip;
        channel.Play();
    }

    static IEnumerator FadeOut(SoundSource channel, float seconds, float volume)
    {
        for (var left = seconds; left > 0;)
        {
            left -= Time.RealDelta;
            channel.Volume = Math.Max(0, left / seconds * volume);
            yield return Wait.Frame;
        }
        channel.Pause();
        channel.Volume = volume;
    }
}
