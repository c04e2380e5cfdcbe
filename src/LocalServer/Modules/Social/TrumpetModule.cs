using Server.Game;

namespace Server.Modules;

/// <summary>Type 0 is the golden trumpet, 1 the silver one.</summary>
sealed class TrumpetModule : Module
{
    const int Interval = 60;
    const int PlayTime = 10;
    const int Kept = 30;
    const int MostPlays = 100;

    JsonArray All
    {
        get
        {
            var all = World.Shared(Me.ID, "Trumpets").List("List");
            foreach (var trumpet in all)
                FollowClock(trumpet!, Now);
            return all;
        }
    }

    /// <summary>Lets a trumpet that was blown by a clock that was ahead begin now.</summary>
    static void FollowClock(JsonNode trumpet, long now)
    {
        if (trumpet["StartTime"].Long() - now is not (> 0 and var ahead))
            return;
        trumpet["StartTime"] = now;
        trumpet["EndTime"] = trumpet["EndTime"].Long() - ahead;
    }

    public object?[] GetNowMsg() => [All.Where(trumpet => trumpet!["EndTime"].Long() > Now)];

    /// <summary>The newest first. The client picks the plays that are over.</summary>
    public object?[] GetHistoryMsg() => [All.Reverse()];

    /// <summary>Returns [changes, gems] or [changes, gold, gold's start time], depending on the currency.</summary>
    public object?[] Buy(int type, int amount)
    {
        if (amount < 1)
            Fail(Code.BadRequest);
        if (type == 0)
            Pay(ItemKind.Gem, amount * Tables.Misc("Trumpet.BuyGoldCostGem"));
        else
            Pay(ItemKind.Gold, amount * Tables.Misc("Trumpet.BuySilveryCostGold"));
        Give(Kind(type), amount);
        return type == 0 ? [Changes(), Amount(ItemKind.Gem)] : [Changes(), .. Me.Gold.Now];
    }

    public object?[] AddMsg(string text, int type, int times)
    {
        Chat.Check(text);
        if (times is < 1 or > MostPlays)
            Fail(Code.BadRequest);
        Pay(Kind(type), times);
        var all = All;
        all.Append(new JsonObject
        {
            ["PlayerName"] = Me.Profile["Nickname"].Text(), ["Type"] = type, ["Msg"] = text, ["Interval"] = Interval, ["PlayTimes"] = times,
            ["StartTime"] = Now, ["EndTime"] = Now + times * (Interval + PlayTime), ["Player"] = People.Profile(Me.ID),
        }, Kept);
        Push(Me.ID, "Trumpet.OnMsg", all[^1]);
        PushOthers("Trumpet.OnMsg", all[^1]);
        return [Amount(Kind(type))];
    }

    static ItemKind Kind(int type) => type switch
    {
        0 => ItemKind.GoldTrumpet,
        1 => ItemKind.SilverTrumpet,
        _ => throw new Refusal(Code.BadRequest),
    };
}
