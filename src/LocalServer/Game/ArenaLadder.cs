namespace Server.Game;

/// <summary>The arena's order on the game server of a player. It begins with the thirty, the highest level first.</summary>
sealed class ArenaLadder(World world, string player)
{
    JsonObject Shared => world.Shared(player, "Arena");

    JsonArray Order => (Shared["Order"] ??= new JsonArray([.. world.People(player).All()
        .Where(person => person["Robot"].Is())
        .OrderByDescending(person => person["Level"].Int())
        .Select(person => (JsonNode)person["ID"].Text())])).AsArray();

    public List<string> Players => [.. Order.Select(id => id.Text())];

    /// <summary>From 1; 0 for a player who is not on the ladder.</summary>
    public int RankOf(string id) => Players.IndexOf(id) + 1;

    /// <summary>The public counts of a player: "Wins" and "Hold".</summary>
    public JsonObject RecordOf(string id) => Shared.Object("Records").Object(id);

    /// <param name="rank">Those from this place on move down. Without it the player comes last.</param>
    public void Enter(string id, int? rank = null)
    {
        if (RankOf(id) == 0)
            Order.Insert(rank - 1 ?? Order.Count, id);
    }

    public void Remove(string id)
    {
        if (Shared["Order"] is JsonArray order && RankOf(id) is > 0 and var rank)
            order.RemoveAt(rank - 1);
        Shared.Object("Records").Remove(id);
    }

    public void Swap(string one, string other)
    {
        var first = RankOf(one) - 1;
        var second = RankOf(other) - 1;
        Order[first] = other;
        Order[second] = one;
    }
}
