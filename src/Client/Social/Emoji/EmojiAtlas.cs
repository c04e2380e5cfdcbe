/*
 * Indexes its emoji by ID once they are read, so that GetEmojiData is a plain lookup that gives
 * null for an unknown ID.
 */
namespace ZorvPlugin.UI;

/// <summary>A set of emoji, loaded from "Emoji/Atlas/".</summary>
public sealed class EmojiAtlas : Record
{
    readonly Dictionary<int, EmojiData> emojiDic = [];

    public string atlasName = "";
    public List<EmojiData> emojis = [];

    protected override void OnRead()
    {
        // Of two emoji with the same ID the first stays and the later one is only logged.
        foreach (var emoji in emojis)
            if (!emojiDic.TryAdd(emoji.ID, emoji))
                Log.Error("Error Have Same ID In Emoji");
    }

    public EmojiData? GetEmojiData(int id) => emojiDic.GetValueOrDefault(id);
}
