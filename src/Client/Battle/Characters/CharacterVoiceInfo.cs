namespace Game;

public class CharacterVoiceInfo
{
    public CharacterVoiceType type;

    /// <summary>Below audio/.</summary>
    public string autoClipName = "";
}
