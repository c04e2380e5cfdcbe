using Server.Game;

namespace Server.Modules;

sealed partial class MallModule
{
    const string LuckyOneFolder = "LuckyOne";

    Round? LuckyOne => World.Schedule.Of(LuckyOneFolder, Me).FirstOrDefault();

    /// <summary>The round whose winner is still to be drawn, and the name of the last winner.</summary>
    JsonObject LuckyDraw => World.Shared(Me.ID, "LuckyOne");

    /// <summary>[the description with its counts, or null]</summary>
    public object?[] InitLuckyOne()
    {
        DrawLuckyOne();
        if (LuckyOne is not { } round)
            return [null];
        AwaitDraw(round);
        var json = round.Describe();
        json["LuckyName"] = LuckyDraw["Winner"]?.DeepClone() ?? People.Profile(Resident(2))!["Nickname"].Text();
        json["NowCount"] = SharesSold(round);
        json["MyCount"] = Shares(round.Start, round.End).Mine;
        return [json];
    }

    public object?[] GetLuckyOneRank() => [LuckyOne is { } round ? Shares(round.Start, round.End).Board("BuyCount") : []];

    /// <summary>[row of the table IAP, number of the order, price, extra data for the platform, count]</summary>
    public object?[] RequestLuckyOneOrder(int activity, int count)
    {
        var round = World.Schedule.Running(LuckyOneFolder, Me, activity);
        if (count < 1)
            Fail(Code.BadRequest);
        var left = round.File["TotalCount"].Long() - SharesSold(round);
        if (count > left)
            Fail(PaidActivityCode.TooFewShares);
        var row = OrderRow(OrderType.LuckyOne, price: 1);
        var (number, price) = PlaceOrder(row, count, left: left);
        return [row.ID, number, price, Nothing, count];
    }

    /// <summary>[the player's shares, shares sold, the player's score, changes], or three zeros. Shares paid too late wait for the next round.</summary>
    public object?[] GetLuckyOneReward()
    {
        if (LuckyOne is not { IsRunning: true } round || TakePaidOrders(OrderType.LuckyOne) is not { Count: > 0 } orders)
            return [0, 0, 0];
        DrawLuckyOne();
        AwaitDraw(round);
        var count = orders.Sum(order => order.Count);
        Give(ItemKind.Score, count);
        Give(ItemKind.VipExp, orders.Sum(order => order.VipExp));
        Report(News.LuckyOne, round, count);
        return [Shares(round.Start, round.End).Add(count), SharesSold(round), Amount(ItemKind.Score), Changes()];
    }

    void AwaitDraw(Round round)
    {
        if (round.IsRunning && round.End != 0)
            LuckyDraw["Round"] = round.Describe();
    }

    /// <summary>Once a round is over, each share is one lot for its prize, which arrives by letter.</summary>
    void DrawLuckyOne()
    {
        if (LuckyDraw["Round"] is not { } round || Now < round["EndTime"].Long())
            return;
        LuckyDraw.Remove("Round");
        var winner = Chance.Pick(Shares(round["StartTime"].Long(), round["EndTime"].Long()).Standings(), entry => entry.Score).Profile;
        LuckyDraw["Winner"] = winner["Nickname"].Text();
        if (World.FindPlayer(winner["ID"].Text()) is { } player)
            SendLetter(player, "一元夺宝中奖啦", "万里金", "签筒摇了三摇，掉出来的正是客官那一支。宝物奉上！", Pair.List(round["Reward"]));
    }

    long SharesSold(Round round) => Math.Min(round.File["TotalCount"].Long(), Shares(round.Start, round.End).Total);

    Contest Shares(long start, long end) => new(World, Me, LuckyOneFolder, start, end, finalScore: level => level / 6);
}
