namespace Game;

/// <summary>What a fighter says and how its steps sound.</summary>
[EvenSteps(false)]
public class CharacterVoice : CharacterCom
{
    public CharacterVoiceInfo[] clipInfos = [];

    /// <summary>Seconds from one step to the next.</summary>
    public float TimeInterval = .3f;

    bool _playRunAudio;
    float _timer;

    /// <summary>Also works on a template. If several clips have the type, the last one is played.</summary>
    /// <param name="inGame">True plays it as a sound of the fight; false plays it on the voice channel, replacing the previous voice.</param>
    public void PlayVoice(CharacterVoiceType type, bool inGame)
    {
        if (clipInfos.Length == 0 || !AudioController.Instance || !AudioController.Instance.IsAudioOn)
            return;
        CharacterVoiceInfo? voice = null;
        foreach (var info in clipInfos)
            if (info.type == type)
                voice = info;
        if (voice is null || voice.autoClipName == "")
            Log.Warning($"没有{type}音效", Object);
        else if (inGame)
            AudioController.Instance.PlayGameSfx(voice.Clip);
        else if (voice.Clip is var clip && clip)
            AudioController.Instance.PlayCharacterAudio(clip);
    }

    public void PlayRunAudio() => _playRunAudio = true;
    public void StopRunAudio() => _playRunAudio = false;

    protected override void OnFrame()
    {
        if (!_playRunAudio)
        {
            _timer = 0;
            return;
        }
        _timer += Time.Delta;
        if (_timer < TimeInterval)
            return;
        PlayVoice(CharacterVoiceType.run, true);
        _timer = 0;
    }
}
