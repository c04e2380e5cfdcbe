/*
 * Books gains and payments for one player and gathers them by item until Changes reports them. Pay
 * and Give both lead to Add, which chooses by the item's ItemType where the amount goes: a
 * counter, the profile, a card, the guild, a stack, or newly made heroes, equipment and artifacts.
 * Add also notes the amount and the things made in a Gain. Changes turns each Gain into an entry
 * with the totals of that moment and starts afresh.
 */
namespace Server.Game;

/// <summary>Changes a player's possessions in the login state and records what has changed.</summary>
sealed class Bag(Player me, Tables tables, long now, Random chance)
{
    /// <summary>
    /// Keeps the order of the first change, which is the order of the entries. The indexer takes
    /// the item's ID, not a position.
    /// </summary>
    readonly OrderedDictionary<int, Gain> changed = [];

    JsonObject Stacks => me.State.Object("Bag");

    /// <summary>Where guild experience goes; without them it is dropped.</summary>
    public Guilds? Guilds { get; init; }

    /// <summary>
    /// Add makes no stack for kinds such as heroes or cards, so they count as 0 here and Pay
    /// refuses a positive amount of them.
    /// </summary>
    public long Amount(int item) => Kind(item) switch
    {
        ItemKind.Gold => me.Gold.Value,
        ItemKind.Stamina => me.Stamina.Value,
        ItemKind.Honour => me.Profile["Honour"].Long(),
        _ => Stacks[item.Key()]?["Amount"].Long() ?? 0,
    };

    public void Pay(int item, long amount)
    {
        // Tested before anything changes, so a refusal leaves the state as it was. A negative
        // amount would turn the payment into a gift.
        if (amount < 0 || Amount(item) < amount)
            throw new Refusal(Code.NotEnough, $"{amount} of {item}");
        Add(item, -amount);
    }

    public void Give(int item, long amount)
    {
        if (amount > 0)
            Add(item, amount);
    }

    /// <summary>Returns [item, new total, …] for each changed item; some kinds append more data.</summary>
    public object?[] Changes()
    {
        // The query is lazy; without ToArray it would run after Clear and find nothing.
        var entries = changed.Select(change => Entry(change.Key, change.Value)).ToArray<object?>();
        changed.Clear();
        return entries;
    }

    void Add(int item, long amount)
    {
        // Comes before the Gain is made, so an unknown item leaves no entry behind.
        if (tables["Item"].Find(item) is not { } row)
            throw new Refusal(Code.BadRequest, $"no item {item}");
        if (!changed.TryGetValue(item, out var gain))
            changed[item] = gain = new();
        gain.Amount += amount;

        switch ((ItemKind)row.Int("ItemType"))
        {
            case ItemKind.Gold: me.Gold.Add(amount); break;
            case ItemKind.Stamina: me.Stamina.Add(amount); break;
            // With 1000 in the last row and 990 held, a gift of 50 adds 10.
            case ItemKind.PlayerExp:
                me.Exp.Add(Math.Min(amount, tables["Player"][^1].Long("Exp") - me.Exp.Value)); // Beyond the highest level none is counted.
                me.CheckLevel();
                break;
            case ItemKind.Honour: me.Profile.Count("Honour", amount); break;
            case ItemKind.VipCard or ItemKind.VipExp: Paid(amount); break;
            case ItemKind.VipLevel:
                // Levels are given as the gems still missing for them, so that Paid arrives at the
                // same level. If the rows ask for 10, 50 and 100, a player at level 1 with 20 paid
                // who gains one level is booked 50 - 20 = 30; two rows are then within 50, which
                // makes level 2.
                var level = Math.Min(me.VipLevel + (int)amount, tables["VIP"].Count - 1);
                if (level > me.VipLevel)
                    Paid(tables["VIP"][level - 1].Long("PaidGem") - me.Profile["VipPaidGem"].Long());
                break;
            case ItemKind.MonthCard or ItemKind.ExtremeCard or ItemKind.StaminaCard:
                var card = me.State.Object(Card(row));
                // A running card is extended and an expired one starts from today: 10 days left
                // and one more month card make 40. The == compares references, so only the object
                // under "ExtremeCard" gets 3650 days.
                card["DeadLine"] = Math.Max(me.Day.Start, card["DeadLine"].Long()) + amount * GameDay.Length * (card == me.State["ExtremeCard"] ? 3650 : 30);
                break;
            case ItemKind.Hero:
                for (var i = 0; i < amount; i++)
                    AddHero(row.Int("ItemParam"), gain);
                break;
            case ItemKind.Equipment:
                // Item 12345 is split into 1234 and 5. Arguments are evaluated from left to right,
                // so Keep has set the index before Array receives it.
                for (var i = 0; i < amount; i++)
                    gain.Things.Add(Equipment.Array(Keep(Equipment.Make(tables, item / 10, item % 10, chance), out var index), index));
                break;
            case ItemKind.Artifact:
                for (var i = 0; i < amount; i++)
                    gain.Things.Add(AddArtifact(row.Int("ItemParam")));
                break;
            case ItemKind.GuildExp:
                // For a player without a guild the experience is dropped too, and the entry then
                // tells null and 0.
                if (Guilds?.Of(me.ID) is { } guild)
                    Guilds.AddExp(guild, amount);
                break;
            // A negative amount fails the guard and is taken off the stack by the default case.
            case ItemKind.HeadIcon or ItemKind.SpecialHeadIcon or ItemKind.HeadFrame or ItemKind.Title or ItemKind.RobbedTitle when amount > 0:
                // One is enough to wear.
                if (Amount(item) == 0)
                    AddStack(row, 1);
                break;
            default: AddStack(row, amount); break;
        }
    }

    /// <summary>
    /// Totals are read when the entry is made, not when the change was. A hero's entry also tells
    /// the total of soul stones, because AddHero adds them without a Gain of their own.
    /// </summary>
    object?[] Entry(int item, Gain gain) => Kind(item) switch
    {
        ItemKind.Gold => [item, .. me.Gold.Now],
        ItemKind.Stamina => [item, .. me.Stamina.Now],
        ItemKind.PlayerExp => [item, .. me.Exp.Now],
        ItemKind.Honour => [item, gain.Amount, me.Profile["Honour"].Long()],
        ItemKind.VipCard or ItemKind.VipLevel or ItemKind.VipExp => [item, me.Profile["VipPaidGem"].Long(), me.VipLevel],
        ItemKind.MonthCard or ItemKind.ExtremeCard or ItemKind.StaminaCard =>
            [item, gain.Amount, me.State.Object(Card(tables["Item"].Find(item)!))["DeadLine"].Long()],
        ItemKind.Hero => [item, gain.Amount, Amount(SoulStone(tables["Item"].Find(item)!.Int("ItemParam"))), gain.Things],
        ItemKind.Equipment or ItemKind.Artifact => [item, gain.Amount, gain.Things],
        ItemKind.GuildExp => Guilds?.Of(me.ID) is { } guild ? [item, guild["Exp"].Long(), guild["Level"].Int()] : [item, null, 0],
        _ when Stacks[item.Key()]?["EndTime"] is JsonArray ends => [item, Amount(item), ends],
        _ => [item, Amount(item)],
    };

    void Paid(long gems)
    {
        var paid = me.Profile.Count("VipPaidGem", gems);
        // TakeWhile stops at the first row that asks for more, so the table must be sorted by
        // PaidGem.
        me.Profile["VipLevel"] = Math.Min(tables["VIP"].Count - 1, tables["VIP"].TakeWhile(row => row.Long("PaidGem") <= paid).Count());
        me.RestartCounters();
    }

    /// <summary>The client can tell only so many heroes of one kind apart; beyond that the player gets soul stones.</summary>
    void AddHero(int kind, Gain gain)
    {
        const int most = 50;
        var heroes = me.State.Object("Hero");
        // Kind 12 uses the IDs 12001 to 12050, and the lowest free one is taken.
        for (var id = kind * 1000 + 1; id <= kind * 1000 + most; id++)
        {
            if (heroes.ContainsKey(id.Key()))
                continue;
            heroes[id.Key()] = Heroes.Make(tables, id);
            gain.Things.Add(heroes[id.Key()]);
            return;
        }
        // The number of stones depends on the rank with which this kind of hero starts.
        var rank = tables["HeroData"].Find(kind)!.Int("InitRank");
        AddStack(tables["Item"].Find(SoulStone(kind))!, tables["HeroRank"].Find(rank)!.Int("SoulStoneConvert"));
    }

    int SoulStone(int kind) => tables["HeroData"].Find(kind)?.Int("SoulStoneID") ?? 0;

    /// <summary>Puts a piece of equipment into the bag, under the smallest free number of its kind.</summary>
    public JsonObject Keep(JsonObject piece, out int index)
    {
        var pieces = me.State.Object("Equip").Object(piece["ID"].Int().Key());
        index = Free(pieces);
        pieces[index.Key()] = piece;
        return piece;
    }

    JsonObject AddArtifact(int artifact)
    {
        var made = Artifacts.Make(tables, artifact, chance, now);
        var all = me.State.Object("Artifact").Object(artifact.Key());
        var index = Free(all);
        all[index.Key()] = made;
        return Artifacts.Told(made, index);
    }

    void AddStack(Row item, long amount)
    {
        // The index is drawn from a running count when the stack is made. A stack that falls to 0
        // stays and keeps it.
        if (Stacks[item.Key] is not JsonObject stack)
            Stacks[item.Key] = stack = new() { ["ID"] = item.ID, ["Amount"] = 0, ["Index"] = me.Notes.Count("Stacks") };
        stack.Count("Amount", amount);
        if (item.Int("TimeType") == 0)
            return;
        // Holds one end time per piece, the oldest first. Only one of the loops runs: a gain
        // appends, a loss takes from the front, so losing 2 of [100, 200, 300] leaves [300].
        var ends = stack.List("EndTime");
        for (; amount > 0; amount--)
            ends.Add(now + item.Long("Time"));
        for (; amount < 0 && ends.Count > 0; amount++)
            ends.RemoveAt(0);
    }

    static int Free(JsonObject numbered)
    {
        // Gaps are filled first: with 1, 2 and 4 taken it returns 3.
        var index = 1;
        while (numbered.ContainsKey(index.Key()))
            index++;
        return index;
    }

    static string Card(Row item) => (ItemKind)item.Int("ItemType") switch
    {
        ItemKind.MonthCard => "MonthCard",
        ItemKind.ExtremeCard => "ExtremeCard",
        _ => "StaminaCard",
    };

    ItemKind Kind(int item) => (ItemKind)(tables["Item"].Find(item)?.Int("ItemType") ?? 0);

    /// <summary>
    /// What happened to one item since the last Changes: the sum of gains less payments, and the
    /// things made.
    /// </summary>
    sealed class Gain
    {
        public long Amount;
        public readonly List<object?> Things = [];
    }
}
