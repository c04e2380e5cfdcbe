namespace GameClient;

/// <summary>An emoji attached to a chat message.</summary>
/// <param name="link">[emoji id]</param>
public class EmojiInfo(JArray link)
{
    /// <summary>Null when this client does not know the emoji.</summary>
    public readonly EmojiData? Data = Client.Emoji[EmojiData.CodeOf(link[0].AsInt())];
}
