namespace Game;

public class CharacterVoiceInfo
{
    public CharacterVoiceType type;

    /// <summary>The path of the sound below audio/.</summary>
    public string autoClipName = "";

    /// <summary>Null when the sound does not exist.</summary>
    internal Sound? Clip => field ? field : field = UResources.Load<Sound>("audio/" + autoClipName);
}
