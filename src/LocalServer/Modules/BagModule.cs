/*
 * Handles what a player does with the bag: selling, dropping expired items, buying rooms, fetching
 * overflow and drinking potions. Pay takes items or currency, Give and the player's counters add
 * the gain, and the replies carry the new amounts or the collected Changes(). Items that found no
 * room wait in Cache until they are fetched or abandoned.
 */
using Server.Game;

namespace Server.Modules;

sealed class BagModule : Module
{
    JsonArray Cache => Me.State.Object("CacheData").Object("BagCache").List("Items");

    /// <summary>Throws away what is past its time; an item stands there once for each piece.</summary>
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

    /// <summary>
    /// Takes the items, gives the gold and returns the price, which SellItems adds up for its
    /// reply.
    /// </summary>
    long Sell(int item, long amount)
    {
        Pay(item, amount);
        var price = Tables["Item"].Find(item)!.Int("SellingPrice") * amount;
        Give(ItemKind.Gold, price);
        return price;
    }

    /// <summary>Each room costs a little more than the one before.</summary>
    /// <param name="order">Bags with the number of rooms.</param>
    public object?[] ExtendBags(Pair[] order, int currency)
    {
        foreach (var (bag, rooms) in order)
        {
            var (row, state) = (Tables["Bag"].Find(bag)!, Me.State.Object("BagRoom").Object(bag.Key()));
            // Count returns the number including the new room. With Value_A 10 and Value_B 5, the
            // first room costs 5, the third 6 and the 21st 15. Rounding down happens for each
            // room, so rooms must be paid one by one.
            for (var i = 0; i < rooms; i++)
                Pay(ItemKind.Gem, Math.Floor((state.Count("ExtendRoom") - 1) / 20f * row.Int("Value_A") + row.Int("Value_B")));
        }
        Me.CheckRooms();
        return [Changes(), Me.State.Object("BagRoom").Select(bag => new[] { long.Parse(bag.Key), bag.Value!["ExtendRoom"].Long(), bag.Value["UseRoom"].Long() })];
    }

    /// <summary>Takes what did not fit.</summary>
    public object?[] GetCacheItem(Pair[] items)
    {
        foreach (var item in items)
        {
            // Item and amount must both match a waiting entry; part of a stack is refused. A
            // matched entry leaves the list at once, so asking twice needs two entries.
            if (!Cache.Remove(Cache.FirstOrDefault(waiting => new Pair(waiting) == item)))
                Fail(Code.BadRequest);
        }
        return [Give(items), Changes(), Cache];
    }

    public void AbandonCacheItem() => Cache.Clear();

    public object?[] UseStaPotion(int item)
    {
        Pay(item, 1);
        Me.Stamina.Add(Tables["Item"].Find(item)!.Int("ItemParam"));
        return [Amount(item), .. Me.Stamina.Now];
    }

    /// <summary>Points beyond the player's limit are lost. Returns [skill points, their start, potions left].</summary>
    public object?[] UseSkillPotion(int item)
    {
        if (Tables["Item"].Find(item) is not { } potion || potion.Int("ItemType") != (int)ItemKind.SkillPotion)
            throw new Refusal(Code.BadRequest, $"no skill potion {item}");
        var room = Me.Vip.Int("SkillPointMax") - Me.SkillPoint.Value;
        // Checked before paying, so a player at the limit keeps the potion.
        if (room < 1)
            Fail(Code.AtLimit);
        Pay(item, 1);
        Me.SkillPoint.Add(Math.Min(room, potion.Int("ItemParam")));
        return [.. Me.SkillPoint.Now, Amount(item)];
    }

    /// <summary>Heroes don't rise above the player.</summary>
    public object?[] UseExpPotion(int item, int hero, int amount)
    {
        Pay(item, amount);
        // Heroes may reach level 10 even when the player is below it.
        var (levels, state, highest) = (Tables["HeroLevel"], Me.Hero(hero), Math.Max(Me.Level, 10));
        var exp = Math.Min(levels.Find(highest)!.Long("Exp"), state["Exp"].Long() + (long)amount * Tables["Item"].Find(item)!.Int("ItemParam"));
        state["Exp"] = exp;
        // A row's Exp is where its level ends, so reaching it counts as the next level: with rows
        // of 100 and 300, 100 points make level 2. At the cap this would give one level too many,
        // hence the Min.
        state["Level"] = Math.Min(highest, 1 + levels.TakeWhile(row => row.Long("Exp") <= exp).Count());
        return [exp, Amount(item), state["Level"]];
    }
}
