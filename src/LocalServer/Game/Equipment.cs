namespace Server.Game;

/// <summary>Creates pieces of equipment in their wire formats.</summary>
static class Equipment
{
    public const int LockedSocket = -1;
    public const int EmptySocket = 0;

    static readonly string[] main = ["LifeFac", "AttackFac", "ArmorFac"];

    public static JsonObject Make(Tables tables, int id, int grade, Random random, double lowestRoll = .5)
    {
        // The id's digits are 9, the slot, the tier (two digits) and 1.
        var level = (id / 10 % 100 - 1) * 10 + 1;
        var type = tables["EquipType"].Find(id / 1000 % 10);
        var codes = Enumerable.Range(1, main.Length).Where(code => type?.Number(main[code - 1]) > 0).ToList();
        var others = Enumerable.Range(4, 8).ToArray();
        random.Shuffle(others);
        codes.AddRange(others.Take(grade < 4 ? 1 : grade < 6 ? 2 : 3));
        return new()
        {
            ["ID"] = id, ["Grade"] = grade, ["IntensifyLevel"] = 0, ["HeroLevel"] = level,
            ["Gems"] = new JsonArray(LockedSocket, LockedSocket, LockedSocket),
            ["Attr"] = new JsonArray([.. codes.Select(code => (JsonNode)Math.Round(code + lowestRoll + random.NextDouble() * (.99 - lowestRoll), 2))]),
            ["Suit"] = new JsonArray(), ["Skill"] = new JsonArray(),
        };
    }

    /// <summary>All six pieces that a hero of this level can wear.</summary>
    public static JsonArray Set(Tables tables, int level, Func<int, int> grade, Random random)
    {
        var tier = TierFor(level);
        return new([.. Enumerable.Range(1, Heroes.Slots).Select(slot => Make(tables, 90001 + slot * 1000 + tier * 10, grade(slot), random))]);
    }

    /// <summary>Returns the item for the same slot and grade in the highest tier that a hero of this level can wear.</summary>
    public static int ItemFor(int level, int item) => item / 10000 * 10000 + TierFor(level) * 100 + item % 100;

    static int TierFor(int level) => (Math.Clamp(level, 1, 100) - 1) / 10 + 1;

    /// <summary>Empties the sockets of a piece and returns the gems that were in them.</summary>
    public static List<Pair> TakeGems(JsonObject piece)
    {
        var sockets = piece.List("Gems");
        List<Pair> gems = [];
        for (var i = 0; i < sockets.Count; i++)
        {
            if (sockets[i].Int() <= EmptySocket)
                continue;
            gems.Add(new(sockets[i].Int(), 1));
            sockets[i] = EmptySocket;
        }
        return gems;
    }

    /// <summary>The short form of replies and links.</summary>
    public static object?[] Array(JsonObject piece, int index) =>
    [
        piece["ID"].Int(), index, piece["Grade"].Int(), piece["IntensifyLevel"].Int(), piece["HeroLevel"].Int(),
        piece["FloatAttr"] ?? new JsonArray(), piece["Attr"] ?? new JsonArray(), piece["Gems"], piece["Suit"] ?? new JsonArray(), piece["Skill"],
    ];
}
