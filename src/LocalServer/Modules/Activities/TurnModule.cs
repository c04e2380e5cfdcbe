using Server.Game;

namespace Server.Modules;

/// <summary>The turntable. The table IAP has no type for it, so a spin for real money takes the activity shops' order of its price.</summary>
sealed class TurnModule : Module
{
    const string Folder = "Turn";
    const string Counter = "Turn";
    const int Daily = 1;

    Round? Wheel => World.Schedule.Of(Folder, Me).FirstOrDefault();

    /// <summary>[the description, empty when the client's is current and null when there is no turntable; spins used]</summary>
    /// <param name="held">[id, version] of the client's turntable, or empty.</param>
    public object?[] GetTurn(JsonArray held)
    {
        MailUncollected();
        if (Wheel is not { } round)
            return [null, 0];
        if (held.At(0).Int() == round.ID && held.At(1).Int() == round.Version)
            return [Nothing, Spins(round)];
        var json = round.Describe();
        foreach (var slot in json.List("Items"))
            slot!.AsArray().RemoveAt(2);
        return [json, Spins(round)];
    }

    /// <summary>[the currency's new state, prize, changes, nothing, spins used]</summary>
    public object?[] Turn(int id)
    {
        var round = World.Schedule.Running(Folder, Me, id);
        var (item, amount) = NextPrice(round, forMoney: false);
        Pay(item, amount);
        object left = item == Tables.ItemOf(ItemKind.Gold) ? Me.Gold.Now : new Pair(item, Amount(item));
        var prize = Chance.Prize(round.File["Items"]);
        Give([prize]);
        return [left, prize, Changes(), null, Counts(round).Count(Counter)];
    }

    /// <summary>[row of the table IAP, number of the order, price, extra data for the platform]</summary>
    public object?[] RequestOrder(int id)
    {
        var round = World.Schedule.Running(Folder, Me, id);
        var row = OrderRow(OrderType.ActivityShop, NextPrice(round, forMoney: true).Amount);
        // Each spin has a price of its own, so only the next one can be ordered.
        var (number, price) = PlaceOrder(row, goods: new() { ["Wheel"] = round.File["Items"]!.DeepClone() }, left: 1);
        return [row.ID, number, price, Nothing];
    }

    /// <summary>[prize, changes, spins used]</summary>
    public object?[] GetReward()
    {
        var prizes = TakePaidSpins().ConvertAll(order => Give(SpinFor(order)).First());
        if (prizes.Count == 0)
            Fail(PaidActivityCode.NotPaid);
        return [prizes[^1], Changes(), Wheel is { } round ? Spins(round) : 0];
    }

    /// <summary>A client claims a spin only right after paying, so one that ended in between gets the prize by letter.</summary>
    void MailUncollected()
    {
        foreach (var order in TakePaidSpins())
            SendLetter(Me, "大转盘的奖品", "小钟", "侠士付了钱却没等转盘停下，小钟替你把奖品收好啦。", SpinFor(order));
    }

    List<PaidOrder> TakePaidSpins() => TakePaidOrders(order => order.Goods.ContainsKey("Wheel"));

    /// <summary>Counts a paid spin and returns its prize and its VIP experience.</summary>
    Pair[] SpinFor(PaidOrder order)
    {
        if (Wheel is { } round)
            Counts(round).Count(Counter);
        return [Chance.Prize(order.Goods["Wheel"]), new(Tables.ItemOf(ItemKind.VipExp), order.VipExp)];
    }

    Pair NextPrice(Round round, bool forMoney)
    {
        var limits = round.File["VipLimit"].Text().Split(',');
        var cost = round.File["Cost"].At(Spins(round));
        if (cost is null || Spins(round) >= int.Parse(limits[Math.Min(Me.VipLevel, limits.Length - 1)]))
            Fail(PaidActivityCode.NoDrawsLeft);
        var price = new Pair(cost);
        if (price.Item == Tables.ItemOf(ItemKind.Money) != forMoney)
            Fail(Code.BadRequest);
        return price;
    }

    int Spins(Round round) => Counts(round)[Counter].Int();

    JsonObject Counts(Round round) => round.File["LimitType"].Int() == Daily ? Me.Today : round.Progress;
}
