namespace Game;

/// <summary>What a fighter says and how its steps sound.</summary>
public class CharacterVoice : CharacterCom
{
    public CharacterVoiceInfo[] clipInfos = [];
    public float TimeInterval = .3f;

    /// <param name="inGame">Among the fight's sounds; else alone, in place of the voice before.</param>
    public void PlayVoice(CharacterVoiceType type, bool inGame) { }
    public void PlayRunAudio() { }
    public void StopRunAudio() { }
}
