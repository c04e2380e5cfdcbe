namespace Server.Game;

/// <summary>The rules of chests, for the chest fields and for the slots of the home.</summary>
static class Chests
{
    const int Prizes = 5;

    /// <summary>The price of opening a chest early. It uses the client's precision, so that both round alike.</summary>
    public static int Cost(Row chest, long leftSeconds) =>
        (int)MathF.Ceiling((float)Math.Max(0, leftSeconds) / chest.Int("UnlockTime") * chest.Int("Cost"));

    /// <summary>Draws different rows of the chest's contents. Heroes are rare.</summary>
    public static List<Pair> Draw(Tables tables, Random chance, Row chest) =>
    [
        .. tables["ChestItem"].Where(row => row.Int("ChestID") == chest.ID)
            .OrderBy(row => chance.NextDouble() * (IsHero(tables, row.Int("ItemID")) ? 10 : 1))
            .Take(Prizes)
            .Select(row => new Pair(row.Int("ItemID"), row.Long("ItemAmount"))),
    ];

    static bool IsHero(Tables tables, int item) => (ItemKind)tables["Item"].Find(item)!.Int("ItemType") == ItemKind.Hero;
}
