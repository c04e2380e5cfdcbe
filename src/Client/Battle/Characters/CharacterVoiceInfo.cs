namespace Game;

public class CharacterVoiceInfo
{
    public CharacterVoiceType type;

    /// <summary>Below audio/.</summary>
    public string autoClipName = "";

    /// <summary>None when there is no such sound.</summary>
    internal Sound? Clip => field ? field : field = UResources.Load<Sound>("audio/" + autoClipName);
}
