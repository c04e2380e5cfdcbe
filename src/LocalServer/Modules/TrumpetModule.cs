/*
 * Sells trumpets and shows the messages blown with them, which all lie in one shared list. Buy
 * gives trumpets for gems or gold, and AddMsg spends them, one for each play. An entry's EndTime
 * alone decides whether GetNowMsg or GetHistoryMsg returns it, so nothing has to be moved when its
 * plays are over.
 */
using Server.Game;

namespace Server.Modules;

/// <summary>Type 0 is the golden trumpet, 1 the silver one.</summary>
sealed class TrumpetModule : Module
{
    const int Interval = 60;
    const int PlayTime = 10;
    const int Kept = 30;

    JsonArray All => World.Shared(Me.ID, "Trumpets").List("List");

    public object?[] GetNowMsg() => [All.Where(trumpet => trumpet!["EndTime"].Long() > Now)];
    public object?[] GetHistoryMsg() => [All.Where(trumpet => trumpet!["EndTime"].Long() <= Now)];

    /// <summary>For gems or gold: [changes, gems] or [changes, gold, since when it grows].</summary>
    public object?[] Buy(int type, int amount)
    {
        if (amount < 1)
            Fail(Code.BadRequest);
        // Any type but 0 is silver, here as in Kind, so the price always fits the trumpet given.
        if (type == 0)
            Pay(ItemKind.Gem, amount * Tables.Misc("Trumpet.BuyGoldCostGem"));
        else
            Pay(ItemKind.Gold, amount * Tables.Misc("Trumpet.BuySilveryCostGold"));
        Give(Kind(type), amount);
        return type == 0 ? [Changes(), Amount(ItemKind.Gem)] : [Changes(), .. Me.Gold.Now];
    }

    public object?[] AddMsg(string text, int type, int times)
    {
        if (times < 1)
            Fail(Code.BadRequest);
        // Paid before the list is touched, so a refused payment leaves no message behind.
        Pay(Kind(type), times);
        var all = All;
        // EndTime counts a pause and a play for each time: 3 plays last 3 * (60 + 10) = 210
        // seconds.
        all.Add(new JsonObject
        {
            ["PlayerName"] = Me.Profile["Nickname"].Text(), ["Type"] = type, ["Msg"] = text, ["Interval"] = Interval, ["PlayTimes"] = times,
            ["StartTime"] = Now, ["EndTime"] = Now + times * (Interval + PlayTime), ["Player"] = People.Profile(Me.ID),
        });
        // New entries go to the end, so index 0 is the oldest; the 31st message drops it, and the
        // last one is still the new one.
        if (all.Count > Kept)
            all.RemoveAt(0);
        Push(Me.ID, "Trumpet.OnMsg", all[^1]);
        PushOthers("Trumpet.OnMsg", all[^1]);
        return [Amount(Kind(type))];
    }

    static ItemKind Kind(int type) => type == 0 ? ItemKind.GoldTrumpet : ItemKind.SilverTrumpet;
}
