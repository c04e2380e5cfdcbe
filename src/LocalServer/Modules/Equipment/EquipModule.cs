using Server.Game;

namespace Server.Modules;

/// <summary>
/// Intensifying, gems, smelting and forging. A request names a piece by its equipment id and its index in the bag, or, when it is
/// worn, by its equipment id and its wearer. Several replies leave out items that the client takes off its bag by itself.
/// </summary>
sealed class EquipModule : Module
{
    const int MostSymbols = 2;
    const int GemsForOne = 3;

    /// <summary>A forged piece can be this many levels above its recipe.</summary>
    const int LevelSpan = 9;
    const double LowestForgedRoll = .8;

    /// <summary>How often forging gives each grade, from grade 1.</summary>
    static readonly int[] gradeWeights = [10, 25, 32, 21, 9, 3];

    Wardrobe Wardrobe => new(Me, Tables);

    protected internal override void OnGrown()
    {
        List<Pair> supplies =
        [
            .. Tables["EquipBuild"].Where(recipe => recipe.Int("Level") is 41 or 61).SelectMany(Materials).Distinct()
                .Select(material => material with { Amount = material.Amount * 3 }),
            .. Items(ItemKind.IntensifySymbol, ItemKind.ForgeSymbol, ItemKind.Iron, ItemKind.Trepan).Select(item => new Pair(item.ID, 5)),
            .. Tables["Gem"].Where((_, row) => row % 9 is 0 or 3).Select(gem => new Pair(gem.Int("ItemID"), 7)),
        ];

        // Each new stack comes with a room for it, so that the bags stay as free as they were.
        foreach (var (item, amount) in supplies)
        {
            var bag = Tables["Bag"].First(bag => bag.Int("ItemClass") == Tables["Item"].Find(item)!.Int("ItemClass"));
            if (Amount(item) == 0)
                Other<BagModule>().AddRoom(bag);
            Give(item, amount - Amount(item));
        }
        Give(ItemKind.SmeltingValue, 4000);
    }

    /// <returns>[level, gold, its start, item changes, stamina, its start]</returns>
    public object?[] Intensify(int id, int index, Pair[] materials, int? hero)
    {
        RequireFunction("Equip.Intensity");
        var piece = Wardrobe.Find(id, index, hero);
        var level = piece["IntensifyLevel"].Int();
        if (Tables["EquipIntensify"].Find(level + 1) is not { } step)
            throw new Refusal(EquipCode.AtHighestLevel);
        var symbols = materials.Where(material => material.Item != Tables.ItemOf(ItemKind.IntensifyStone)).ToList();
        if (symbols.Count > MostSymbols || symbols.Exists(symbol => symbol.Amount != 1))
            Fail(Code.BadRequest);

        Pay(ItemKind.IntensifyStone, step.Int("MatAmount"));
        var chance = step.Int("SucProbability") + symbols.Sum(symbol => Use(symbol.Item, ItemKind.IntensifySymbol).Int("ItemParam"));
        var spent = Changes();
        Pay(ItemKind.Gold, step.Int("CoinCost"));
        Pay(ItemKind.Stamina, step.Int("EnergyCost"));

        var loss = Math.Max(0, step.Int("Level") - step.Int("FailLevel"));
        piece["IntensifyLevel"] = Chance.Next(100) < chance ? level + 1 : Math.Max(0, level - loss);
        return [piece["IntensifyLevel"], .. Me.Gold.Now, spent, .. Me.Stamina.Now];
    }

    public object?[] Trepan(int id, int index, int socket, int tool, int? hero)
    {
        var piece = Wardrobe.Find(id, index, hero);
        var sockets = Sockets(piece, socket, value => value == Equipment.LockedSocket);
        var levels = Tables.MiscText("Gem.Trepan" + Use(tool, ItemKind.Trepan).Text("ItemParam")).Split('|');
        if (piece["HeroLevel"].Int() < int.Parse(levels[0]) || piece["HeroLevel"].Int() > int.Parse(levels[1]))
            Fail(EquipCode.WrongItem);
        sockets[socket] = Equipment.EmptySocket;
        return [sockets];
    }

    public object?[] Inlay(int id, int index, int socket, int gem, int? hero)
    {
        var sockets = Sockets(Wardrobe.Find(id, index, hero), socket, value => value == Equipment.EmptySocket);
        Use(gem, ItemKind.EquipGem);
        Pay(ItemKind.Stamina, Tables["Gem"].Find(gem)!.Int("Up_Cost"));
        sockets[socket] = gem;
        return [sockets, .. Me.Stamina.Now];
    }

    public object?[] UnInlay(int id, int index, int socket, int? hero)
    {
        var sockets = Sockets(Wardrobe.Find(id, index, hero), socket, value => value > Equipment.EmptySocket);
        Give(sockets[socket].Int(), 1);
        sockets[socket] = Equipment.EmptySocket;
        return [sockets];
    }

    /// <summary>The gem in the socket is one of the three that make the next one.</summary>
    public object?[] GemUpdate(int id, int index, int socket, int gem, int? hero)
    {
        var sockets = Sockets(Wardrobe.Find(id, index, hero), socket, value => value == gem);
        sockets[socket] = Compound(gem, GemsForOne - 1);
        return [sockets, .. Me.Gold.Now, .. Me.Stamina.Now];
    }

    /// <returns>[gold, its start, stamina, its start, the new gem's total]</returns>
    public object?[] GemCompound(int gem)
    {
        RequireFunction("Equip.Inlay");
        var next = Compound(gem, GemsForOne);
        DropChanges();
        Give(next, 1);
        return [.. Me.Gold.Now, .. Me.Stamina.Now, Changes()];
    }

    /// <summary>Takes what the next gem costs and returns its item id.</summary>
    int Compound(int gem, int fromBag)
    {
        if (Tables["CompoundGem"].Find(gem) is not { } row || row.Int("NextItem") == 0)
            throw new Refusal(EquipCode.WrongItem);
        Pay(gem, fromBag);
        Pay(ItemKind.Gold, row.Int("CoinCost"));
        Pay(ItemKind.Stamina, row.Int("Stamina"));
        return row.Int("NextItem");
    }

    JsonArray Sockets(JsonObject piece, int socket, Func<int, bool> isExpected)
    {
        RequireFunction("Equip.Inlay");
        var sockets = piece.List("Gems");
        if (socket < 0 || socket >= sockets.Count || !isExpected(sockets[socket].Int()))
            Fail(EquipCode.WrongSocket);
        return sockets;
    }

    /// <summary>Smelts pieces; their gems go back to the bag.</summary>
    /// <param name="pieces">[equipment id, index, wearer or 0] for each.</param>
    public object?[] Defuse(JsonArray pieces)
    {
        if (pieces.Count == 0)
            Fail(Code.BadRequest);
        var smelted = pieces.Select(named => Wardrobe.Take(named.At(0).Int(), named.At(1).Int(), named.At(2).Int())).ToList();
        var gems = Give([.. smelted.SelectMany(Equipment.TakeGems).CountBy(gem => gem.Item).Select(gem => new Pair(gem.Key, gem.Value))]);
        var returned = Changes();
        var value = new Pair(Tables.ItemOf(ItemKind.SmeltingValue), smelted.Sum(SmeltingValue));
        Give(value.Item, value.Amount);
        Pay(ItemKind.Stamina, smelted.Sum(piece => Tables["EquipGrade"].Find(piece["Grade"].Int())!.Int("UseStamin")));
        return
        [
            gems.Prepend(value),
            returned,
            new JsonArray(),
            .. Me.Stamina.Now,
            Amount(ItemKind.SmeltingValue),
        ];
    }

    /// <summary>A quarter of what forging the piece costs at grade 4; about half at the highest grade.</summary>
    long SmeltingValue(JsonObject piece)
    {
        var recipe = Tables["EquipBuild"].Find(piece["ID"].Int())!;
        var grade = Tables["EquipGrade"].Find(piece["Grade"].Int())!.Number("GenerateFac");
        return (long)Math.Ceiling(recipe.Int("Smelt") * Tables["EquipType"].Find(recipe.Int("Type"))!.Number("Defuse") * grade * grade / 4);
    }

    public object?[] UseEquipIron(int iron, int amount)
    {
        if (amount < 1)
            Fail(Code.BadRequest);
        Give(ItemKind.SmeltingValue, Use(iron, ItemKind.Iron, amount).Long("ItemParam") * amount);
        return [Amount(ItemKind.SmeltingValue)];
    }

    /// <param name="symbols">At most one forging symbol; its grade is the lowest that the piece can have.</param>
    /// <returns>[stamina, its start, smelting value, new pieces]</returns>
    public object?[] Build(int id, Pair[] symbols)
    {
        RequireFunction("Equip.Build");
        if (Tables["EquipBuild"].Find(id) is not { } recipe || symbols is not ([] or [{ Amount: 1 }]))
            throw new Refusal(Code.BadRequest);
        Wardrobe.RequireRooms(1);
        foreach (var (item, amount) in Materials(recipe))
            Pay(item, amount);
        Pay(ItemKind.SmeltingValue, recipe.Int("Smelt"));
        Pay(ItemKind.Stamina, recipe.Int("Stamina"));
        var lowestGrade = symbols is [var symbol] ? Use(symbol.Item, ItemKind.ForgeSymbol).Int("Grade") : 1;
        return [.. Me.Stamina.Now, Amount(ItemKind.SmeltingValue), new[] { Keep(Forge(recipe, Math.Max(lowestGrade, RollGrade()))) }];
    }

    static IEnumerable<Pair> Materials(Row recipe) => Enumerable.Range(1, 3).Select(i => new Pair(recipe.Int($"MatID_{i}"), recipe.Int($"Amount_{i}")));

    int RollGrade() => 1 + Chance.PickIndex(gradeWeights);

    /// <summary>The piece's level never passes the player's unless the recipe's does. Grades from 4 may bring a skill and a suit.</summary>
    JsonObject Forge(Row recipe, int grade)
    {
        var piece = Equipment.Make(Tables, recipe.ID, grade, Chance, LowestForgedRoll);
        var level = recipe.Int("Level");
        piece["HeroLevel"] = Chance.Next(level, Math.Clamp(Me.Level, level, level + LevelSpan) + 1);
        for (var socket = Chance.Next(recipe.Int("MaxGem") + 1) - 1; socket >= 0; socket--)
            piece.List("Gems")[socket] = Equipment.EmptySocket;

        var luck = (grade - 3) * .2;
        if (Chance.NextDouble() < luck)
            piece.List("Skill").Add(Pick(Tables["EquipSkill"]).ID);
        var suits = Tables["EquipSuit"].Where(suit => Me.State.Object("Hero").Any(hero => Heroes.KindOf(hero.Value!["ID"].Int()) == suit.Int("HeroID"))).ToList();
        if (suits.Count > 0 && Chance.NextDouble() < luck)
            piece.List("Suit").Add(Pick(suits).ID);
        return piece;

        Row Pick(IReadOnlyList<Row> rows) => rows[Chance.Next(rows.Count)];
    }

    /// <summary>For developers: a set of six pieces, one of each grade.</summary>
    public object?[] GM_GenerateEquip(int level)
    {
        RequireDeveloper();
        Wardrobe.RequireRooms(Heroes.Slots);
        return [Equipment.Set(Tables, level, slot => slot, Chance).Select(piece => Keep(piece!.DeepClone().AsObject())).ToList()];
    }

    /// <summary>For developers: each ratio is kept as its position with a tenth of the ratio added.</summary>
    public void GM_SetEquipAttribute(int id, int index, double[] ratios)
    {
        RequireDeveloper();
        Wardrobe.Find(id, index, null)["FloatAttr"] = new JsonArray([.. ratios.Select((ratio, i) => (JsonNode)((ratio < 0 ? -i : i) + ratio / 10))]);
    }

    object?[] Keep(JsonObject piece) => Equipment.Array(piece, Wardrobe.Keep(piece));

    IEnumerable<Row> Items(params ItemKind[] kinds) => Tables["Item"].Where(item => kinds.Contains((ItemKind)item.Int("ItemType")));

    /// <summary>Takes an item that must be of a certain kind, and returns its row.</summary>
    Row Use(int item, ItemKind kind, int amount = 1)
    {
        if (Tables["Item"].Find(item) is not { } row || row.Int("ItemType") != (int)kind)
            throw new Refusal(EquipCode.WrongItem);
        Pay(item, amount);
        return row;
    }
}
