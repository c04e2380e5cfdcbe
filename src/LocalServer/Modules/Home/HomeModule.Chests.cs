/*
 * Keeps chests that open by waiting: one is put into a slot in exchange for its item, then opened
 * free once its time is up, or at once for a price. Both ways of opening go through TakeChest,
 * which empties the slot and tells the seconds left. Accelerate shortens the wait by adding to a
 * counter, and leaves the start time alone.
 */
using Server.Game;

namespace Server.Modules;

// Only the slots that hold a chest are stored.
sealed partial class HomeModule
{
    public object?[] PutInChest(int slot, int kind)
    {
        var item = Tables["Chest"].Find(kind)?.Int("ItemID") ?? throw new Refusal(Code.BadRequest);
        // Slots count from 0, so a ChestNum of 3 opens 0 to 2.
        if (slot < 0 || slot >= LevelRow("AdmireStar").Int("ChestNum"))
            Fail(HomeCode.Locked);
        if (Slots(Home)[slot.Key()]?["ChestID"].Int() > 0)
            Fail(HomeCode.Taken);
        Pay(item, 1);
        Slots(Home)[slot.Key()] = Slot(kind, Now);
        return [Amount(item), Now];
    }

    public object?[] OpenChest(int slot)
    {
        var (chest, left) = TakeChest(slot);
        if (left > 0)
            Fail(HomeCode.Waiting);
        return GiveLoot(Chests.Draw(Tables, Chance, chest));
    }

    public object?[] OpenChestNow(int slot)
    {
        var (chest, left) = TakeChest(slot);
        var currency = chest.Int("CurrencyID");
        Pay(currency, Chests.Cost(chest, left));
        return [Amount(currency), .. GiveLoot(Chests.Draw(Tables, Chance, chest))];
    }

    (Row Chest, long LeftSeconds) TakeChest(int slot)
    {
        Slots(Home).Remove(slot.Key(), out var held);
        return (ChestIn(held) ?? throw new Refusal(HomeCode.Empty), LeftSeconds(held));
    }

    /// <summary>Returns false when no chest waits in the slot.</summary>
    bool Accelerate(JsonNode? slot)
    {
        if (LeftSeconds(slot) <= 0)
            return false;
        slot!.AsObject().Count("Accelerate", (long)Tables.Misc("Home.AdmireStarAddTime"));
        return true;
    }

    Row? ChestIn(JsonNode? slot) => Tables["Chest"].Find(slot?["ChestID"].Int() ?? 0);

    /// <summary>
    /// With an UnlockTime of 3600, a start 1000 seconds ago and 600 accelerated, 2000 seconds are
    /// left. A finished chest gives zero or less, and an empty slot 0.
    /// </summary>
    long LeftSeconds(JsonNode? slot) =>
        ChestIn(slot) is { } chest ? slot!["StartTime"].Long() + chest.Long("UnlockTime") - slot["Accelerate"].Long() - Now : 0;

    static JsonObject Slots(JsonObject home) => home.Object("AdmireStar").Object("Chest");
    static JsonObject Slot(int kind, long since) => new() { ["ChestID"] = kind, ["StartTime"] = since, ["Accelerate"] = 0 };
}
