namespace Server.Game;

/// <summary>A player's letters, kept as the client's mail objects.</summary>
static class Letters
{
    /// <summary>In seconds.</summary>
    public const long Validity = 30 * GameDay.Length;

    /// <summary>Many more than come in that time. No date decides which ones go, because the machine's clock may be wrong.</summary>
    const int Most = 500;

    public static JsonObject All(Player player) => player.Notes.Object("Letters");

    public static void Send(Player player, string title, string sender, string text, params IEnumerable<Pair> gifts)
    {
        var id = (int)player.Notes.Count("LastLetter");
        All(player)[id.Key()] = new JsonObject
        {
            ["ID"] = id, ["Title"] = title, ["Sender"] = sender, ["Text"] = text,
            ["SendTime"] = player.Now, ["ValidTime"] = player.Now + Validity, ["AutoDestroy"] = false, ["IsRead"] = false, ["IsGetReward"] = false,
            ["Attachment"] = new JsonArray([.. gifts.Select(gift => new JsonArray(gift.Item, gift.Amount))]),
        };
        if (All(player).Count > Most)
            All(player).RemoveAt(0);
    }
}
