/*
 * Builds the table of emoji codes from the "Emoji" rows and keeps the packs that the player's data
 * unlocks. InitData fills the table with emoji taken from atlases, which LoadAtlas caches by name.
 * InitInfo adds packs and ResetInfo drops them, while the table stays. The indexer ignores packs;
 * MatchEmoji and AllHaveEmojis go through CanUse.
 */
namespace GameClient;

/// <summary>All emoji by their codes, and the packs that the player may use.</summary>
public class ModEmoji : ClientModule
{
    const int FreePack = 1;

    public const string AtlasName = "UI_Atlas_Emoji";

    public readonly OrderedDictionary<string, EmojiData> emojiDic = [];

    readonly Dictionary<string, EmojiAtlas> emojiAtlas = [];
    readonly HashSet<int> canUsePackID = [];

    /// <summary>The emoji of a code, whatever its pack.</summary>
    public EmojiData? this[string matchValue] => emojiDic.GetValueOrDefault(matchValue);

    public List<EmojiData> AllHaveEmojis => [.. emojiDic.Values.Where(CanUse)];

    /// <summary>Returns the emoji of a code when the player may use it.</summary>
    public EmojiData? MatchEmoji(string matchValue) => this[matchValue] is { } emoji && CanUse(emoji) ? emoji : null;

    /// <summary>
    /// An emoji of pack 1 passes for everyone; one of pack 3 passes only after InitInfo has read a
    /// 3.
    /// </summary>
    bool CanUse(EmojiData emoji) => emoji.PackID == FreePack || canUsePackID.Contains(emoji.PackID);

    public override void InitData(DbAccess db)
    {
        foreach (var row in db.Rows("Emoji"))
        {
            var id = row.GetValue<int>("ID");
            var atlasName = row.GetValue<string>("Atlas_Name");
            var atlas = LoadAtlas(atlasName);
            // A row whose atlas or emoji is missing is logged and skipped, so the other rows still
            // load.
            if (!atlas)
                Log.Error("Error Null EmojiAtlas :" + atlasName);
            else if (atlas.GetEmojiData(id) is { } emoji)
                emojiDic.TryAdd(emoji.MatchValue, emoji);
            else
                Log.Error($"Error Null Emoji AtlasName:{atlasName}   ID:{id}");
        }
    }

    EmojiAtlas? LoadAtlas(string name)
    {
        if (emojiAtlas.TryGetValue(name, out var known))
            return known;
        var atlas = UResources.Load<EmojiAtlas>("Emoji/Atlas/" + name);
        // A failed load is not cached, so the next row that names this atlas tries again.
        if (atlas)
            emojiAtlas[name] = atlas;
        return atlas;
    }

    public override void InitInfo(JObject json)
    {
        foreach (var pack in json["EmojiPack"].OptObject()["Packs"].OptArray())
            canUsePackID.Add(pack.AsInt());
    }

    public override void ResetInfo() => canUsePackID.Clear();
}
