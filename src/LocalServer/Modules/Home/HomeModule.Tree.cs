/*
 * Grows wishes into fruit: GrowItem plants one for a price, and waterings by the owner or by
 * friends raise its WaterNum until it reaches NeedNum. Harvest then mails the ripe fruit and frees
 * the slot, so it has to run after a player's fruit is watered. WaterMyItem calls it itself, and
 * help from friends reaches it through TellOfHelp.
 */
using Server.Game;

namespace Server.Modules;

// There is no request for picking: a fruit is sent by mail as soon as it is ripe.
sealed partial class HomeModule
{
    public object?[] GrowItem(int slot, int item, int seedLevel)
    {
        if (slot < 0 || slot >= LevelRow("FateTree").Int("GridAmount") || seedLevel < 1 || seedLevel > Level("FateTree"))
            Fail(HomeCode.Locked);
        if (Tables["FateItemData"].Find(item) is not { } wish || wish.Int($"Amout_{seedLevel}") < 1)
            throw new Refusal(Code.BadRequest);
        // TryAdd leaves a growing fruit as it is and reports the slot as taken.
        if (!Fruits(Home).TryAdd(slot.Key(), Fruit(wish, seedLevel, watered: 0)))
            Fail(HomeCode.Taken);
        PayFor(Tables["FateTree"].Find(seedLevel)!, "SeedItem", "SeedAmount");
        return [Changes()];
    }

    public object?[] WaterMyItem(int slot)
    {
        var waterings = Tables["WaterData"];
        // The row of the last watering sets the wait before the next. After two today, row 2 gives
        // the CD, while row 3 gives the price below; when there is no such row, the day's
        // waterings are used up.
        if (waterings.Find(Today["WaterNum"].Long()) is { } last && Now < Today["LastWaterTime"].Long() + last.Long("CD"))
            Fail(HomeCode.Waiting);
        PayFor(waterings.Find(Today.Count("WaterNum")) ?? throw new Refusal(Code.NoTimesLeft), "Item_ID", "Item_Amout");
        if (!Water(Fruits(Home)[slot.Key()]))
            Fail(HomeCode.Empty);
        Today["LastWaterTime"] = Now;
        if (Harvest(Me))
            PushHome(Me, Me.ID, Deed.Water);
        return [Changes(), Now];
    }

    /// <summary>Returns false when nothing grows in the slot.</summary>
    static bool Water(JsonNode? fruit)
    {
        if (fruit == null || IsRipe(fruit))
            return false;
        fruit.AsObject().Count("WaterNum");
        return true;
    }

    /// <summary>Mails the ripe fruit to the owner, and returns whether there was any.</summary>
    bool Harvest(Player owner)
    {
        var fruits = Fruits(owner.State.Object("Home"));
        // The list is a copy, because removing from fruits while enumerating it would break the
        // loop.
        var ripe = fruits.Where(slot => IsRipe(slot.Value!)).ToList();
        foreach (var (slot, fruit) in ripe)
        {
            SendLetter(owner, "结缘树结果了", "小钟", "果子熟了，我替你摘下来啦。枝头空着，再许一个愿吧。", new Pair(fruit!["ItemID"].Int(), fruit["Amount"].Long()));
            fruits.Remove(slot);
        }
        return ripe.Count > 0;
    }

    static bool IsRipe(JsonNode fruit) => fruit["WaterNum"].Int() >= fruit["NeedNum"].Int();
    static JsonObject Fruits(JsonObject home) => home.Object("FateTree").Object("GrowItems");

    JsonObject Fruit(Row wish, int seedLevel, int watered) => new()
    {
        ["ItemID"] = wish.Int("ItemID"),
        ["Amount"] = wish.Int($"Amout_{seedLevel}"),
        ["NeedNum"] = Tables["FateTree"].Find(seedLevel)!.Int("GrowValue"),
        ["WaterNum"] = watered,
    };
}
