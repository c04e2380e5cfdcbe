using Server.Game;

namespace Server.Modules;

/// <summary>Sells gems and cards for real money, and takes cash tickets for the orders of every seller.</summary>
sealed class PayModule : Module
{
    const int MostUnits = 1000;

    static readonly OrderType[] sold = [OrderType.Gem, OrderType.MonthCard, OrderType.FakeMonthCard];

    /// <summary>[number of the order, price, extra data for the platform, count]</summary>
    public object?[] RequestOrder(int id, int count = 1)
    {
        if (Tables["IAP"].Find(id) is not { } row || !sold.Contains((OrderType)row.Int("OrderType")) || count is < 1 or > MostUnits)
            throw new Refusal(Code.BadRequest, $"{count} of order {id}");
        if (!IsOffered(row, count))
            Fail(Code.AtLimit);
        var (number, price) = PlaceOrder(row, count, left: Left(row));
        return [number, price, Nothing, count];
    }

    /// <summary>A follow-up order is offered once its parent is used up.</summary>
    bool IsOffered(Row row, int count) =>
        (!row.Has("ParentOrder") || !IsOffered(Tables["IAP"].Find(row.Int("ParentOrder"))!, 1))
        && (Left(row) is not { } left || count <= left);

    /// <summary>Returns null for an order without a limit.</summary>
    long? Left(Row row) => row.Int("BuyLimit") == 0 ? null : row.Int("BuyLimit") - Times(row)["Ticket"].Long();

    public object?[] ConsumeCashTicket(string number)
    {
        if (!OpenOrders.Any(order => order.Text() == number) || FindOrder(number) is not { } order)
            throw new Refusal(Code.BadRequest, $"no order {number}");
        if (!order["Paid"].Is())
            Pay(ItemKind.CashTicket, order["Price"].Number());
        order["Paid"] = true;
        return [Amount(ItemKind.CashTicket)];
    }

    /// <summary>The test platform issues no receipts, so none is accepted.</summary>
    public object?[] VerifyOrder() => [Array.Empty<object>()];

    /// <summary>[[[order, times paid] …], VIP level, paid gems, changes], with one pair for each payment since the last call.</summary>
    public object?[] GetReward()
    {
        List<long[]> delivered = [];
        foreach (var order in TakePaidOrders(sold))
        {
            var row = order.Row;
            Give(row.Int("Item"), row.Long("Amount") * order.Count);
            if (row.Has("ExItem"))
                Give(row.Int("ExItem"), row.Long("ExAmount") * order.Count);
            Give(ItemKind.VipExp, order.VipExp);
            delivered.Add([row.ID, Times(row).Count("Ticket", order.Count)]);
        }
        return [delivered, Me.VipLevel, Me.Profile["VipPaidGem"].Long(), Changes()];
    }

    /// <summary>Whether the player has ever bought what this row sells.</summary>
    internal bool HasSold(Row row) => Me.State["IAP"]?[row.Key]?["Ticket"].Long() > 0;

    JsonObject Times(Row row) => Me.State.Object("IAP").Object(row.Key);
}
