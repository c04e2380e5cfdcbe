using Server.Game;

namespace Server.Modules;

sealed partial class BagModule : Module
{
    /// <summary>Leaves free rooms in every bag, also for what other features add.</summary>
    protected internal override void OnGrown()
    {
        const int spareRooms = 18;
        Me.CheckRooms();
        foreach (var bag in Tables["Bag"])
            Rooms(bag)["ExtendRoom"] = Math.Max(0, Rooms(bag)["UseRoom"].Int() + spareRooms - bag.Int("BaseRoom"));
    }

    internal void AddRoom(Row bag) => Rooms(bag).Count("ExtendRoom");

    JsonObject Rooms(Row bag) => Me.State.Object("BagRoom").Object(bag.Key);

    /// <summary>Takes units of an item from the player and returns its row. The item must be of the kind that the request is for.</summary>
    Row Spend(int item, long amount, ItemKind? kind)
    {
        var row = Tables["Item"].Find(item);
        if (row == null || amount < 1 || !row.Is("InBag") || kind != null && row.Int("ItemType") != (int)kind)
            Fail(Code.BadRequest);
        Pay(item, amount);
        return row;
    }

    /// <summary>Removes expired items. The list names an item once for each unit.</summary>
    public object?[] CheckItem(int[] items)
    {
        foreach (var item in items.Distinct())
            if (Me.State.Object("Bag")[item.Key()]?["EndTime"] is JsonArray ends)
                Pay(item, Math.Min(Amount(item), ends.Count(end => end.Long() <= Now)));
        return [Changes()];
    }

    public object?[] SellItem(int item, int amount, int[]? copies)
    {
        Sell(item, amount);
        return [.. Me.Gold.Now, Amount(item)];
    }

    public object?[] SellItems(Pair[] items)
    {
        var price = items.Sum(pair => Sell(pair.Item, pair.Amount));
        return [.. Me.Gold.Now, price, Changes()];
    }

    long Sell(int item, long amount)
    {
        var price = Spend(item, amount, null).Int("SellingPrice") * amount;
        Give(ItemKind.Gold, price);
        return price;
    }

    /// <summary>Each slot costs a little more than the one before.</summary>
    /// <param name="order">Pairs of a bag and a number of slots.</param>
    public object?[] ExtendBags(Pair[] order, int currency)
    {
        foreach (var (bag, rooms) in order)
        {
            var row = Tables["Bag"].Find(bag);
            if (row == null || rooms < 1)
                Fail(Code.BadRequest);
            var state = Rooms(row);
            var left = Math.Max(0, row.Int("MaxRoom") - row.Int("BaseRoom") - state["ExtendRoom"].Int());

            // Rooms are also ordered for what waits in the overflow, which may take free ones in a bag that can't grow.
            if (rooms > left && (Overflow.Count == 0 || Me.FreeRooms(row.Int("ItemClass")) < rooms))
                Fail(BagCode.Largest);
            for (var i = 0; i < Math.Min(rooms, left); i++)
                Pay(ItemKind.Gem, Math.Floor((state.Count("ExtendRoom") - 1) / 20f * row.Int("Value_A") + row.Int("Value_B")));
        }
        Me.CheckRooms();
        return [Changes(), Me.State.Object("BagRoom").Select(bag => new[] { long.Parse(bag.Key), bag.Value!["ExtendRoom"].Long(), bag.Value["UseRoom"].Long() })];
    }

    /// <summary>Claims the items that did not fit into the bags.</summary>
    public object?[] GetCacheItem(Pair[] items)
    {
        foreach (var item in items)
        {
            if (!Overflow.Remove(Overflow.FirstOrDefault(waiting => new Pair(waiting) == item)))
                Fail(Code.BadRequest);
        }
        return [Give(items), Changes(), Overflow];
    }

    public void AbandonCacheItem() => Overflow.Clear();

    public object?[] UseStaPotion(int item)
    {
        if (Me.Stamina.Value >= Tables.Misc("Stamina.LimitValue"))
            Fail(Code.AtLimit);
        Me.Stamina.Add(Spend(item, 1, ItemKind.StaminaPotion).Int("ItemParam"));
        return [Amount(item), .. Me.Stamina.Now];
    }

    /// <summary>Points beyond the player's limit are lost. Returns [skill points, their start, potions left].</summary>
    public object?[] UseSkillPotion(int item)
    {
        if (Tables["Item"].Find(item) is not { } potion || potion.Int("ItemType") != (int)ItemKind.SkillPotion)
            throw new Refusal(Code.BadRequest, $"no skill potion {item}");
        var room = Me.Vip.Int("SkillPointMax") - Me.SkillPoint.Value;
        if (room < 1)
            Fail(Code.AtLimit);
        Pay(item, 1);
        Me.SkillPoint.Add(Math.Min(room, potion.Int("ItemParam")));
        return [.. Me.SkillPoint.Now, Amount(item)];
    }

    /// <summary>Each potion lasts an hour, after what is left of its buff. The server goes by its own table, not by the effect that it is told.</summary>
    public object?[] UseAgentia(int item, int amount, long effect)
    {
        const int duration = 3600;
        var name = Spend(item, amount, ItemKind.Potion).Text("ItemParam");
        var buffs = Me.State.List("LimitTimeBuff");
        if (buffs.FirstOrDefault(known => known!["Buff"].Text() == name) is not { } buff)
            buffs.Add(buff = new JsonObject { ["Buff"] = name });
        var end = Math.Max(Now, buff["EndTime"].Long()) + (long)amount * duration;
        buff["EndTime"] = end;
        return [end];
    }

    public object?[] UseExpPotion(int item, int hero, int amount)
    {
        Spend(item, amount, ItemKind.ExpPotion);
        var state = Me.Hero(hero);
        Heroes.AddExp(Tables, state, (long)amount * Tables["Item"].Find(item)!.Int("ItemParam"), Me.Level);
        return [state["Exp"], Amount(item), state["Level"]];
    }
}
