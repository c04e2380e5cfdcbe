/*
 * Keeps chests in numbered fields until their unlock time has run. Fields maps a field's number to
 * the kind of chest and the moment it was put in. PutIn writes such an entry after checks and
 * payment; Open and OpenNow both draw the loot through TakeOut, which removes the entry and works
 * out the seconds left.
 */
using Server.Game;

namespace Server.Modules;

/// <summary>The chest fields. Only those that hold a chest are noted.</summary>
sealed class ChestModule : Module
{
    JsonObject Fields => Me.Notes.Object("ChestField");

    protected internal override void OnGrown()
    {
        Give(ItemKind.ChestKey, 10);
        // The start is set back by GameDay.Length, so the chest is ready at once if its UnlockTime
        // is no longer than that.
        Fields["1"] = Holding(2, Now - GameDay.Length);
    }

    public object?[] Refresh(int field) => [Fields[field.Key()] ?? Holding(0, 0)];

    public object?[] PutIn(int field, int kind)
    {
        RequireFunction("Chest");
        var place = Tables["ChestField"].Find(field) ?? throw new Refusal(Code.BadRequest);
        var item = Tables["Chest"].Find(kind)?.Int("ItemID") ?? throw new Refusal(Code.BadRequest);
        // Either requirement is enough, and a blank type counts as met.
        if (!Meets(place, 1) && !Meets(place, 2))
            Fail(ChestCode.Locked);
        if (Fields.ContainsKey(field.Key()))
            Fail(ChestCode.Taken);
        Pay(item, 1);
        Fields[field.Key()] = Holding(kind, Now);
        return [Amount(item), Now];
    }

    public object?[] Open(int field)
    {
        var (chest, left) = TakeOut(field);
        if (left > 0)
            Fail(ChestCode.Waiting);
        return GiveLoot(Chests.Draw(Tables, Chance, chest));
    }

    public object?[] OpenNow(int field)
    {
        var (chest, left) = TakeOut(field);
        var currency = chest.Int("CurrencyID");
        Pay(currency, Chests.Cost(chest, left));
        return [Amount(currency), .. GiveLoot(Chests.Draw(Tables, Chance, chest))];
    }

    (Row Chest, long LeftSeconds) TakeOut(int field)
    {
        if (!Fields.Remove(field.Key(), out var held))
            Fail(ChestCode.Empty);
        var chest = Tables["Chest"].Find(held!["ChestID"].Int())!;
        // Put in at 1000 with an UnlockTime of 3600, a chest has 2600 seconds left at 2000; zero
        // or less means ready.
        return (chest, held["StartTime"].Long() + chest.Long("UnlockTime") - Now);
    }

    bool Meets(Row field, int slot) => field.Text($"RequireType_{slot}") switch
    {
        "" => true,
        "PlayerLevel" => Me.Level >= field.Int($"RequireGoal_{slot}"),
        "VIPLevel" => Me.VipLevel >= field.Int($"RequireGoal_{slot}"),
        _ => false,
    };

    static JsonObject Holding(int kind, long since) => new() { ["ChestID"] = kind, ["StartTime"] = since };
}
