using Server.Game;

namespace Server.Modules;

/// <summary>Orders for real money: asked for, paid (the order service hears of it, or cash tickets pay), then delivered once.</summary>
sealed class PayModule : Module
{
    /// <summary>The orders that are delivered here, by their column <c>OrderType</c>: gems and cards. Others belong to their features.</summary>
    const int Gems = 1, Cards = 2, PlainCards = 3;

    JsonArray Open => Me.Notes.List("Orders");

    /// <summary>[number of the order, price, more for the platform, count]</summary>
    public object?[] RequestOrder(int id, int count = 1)
    {
        if (Tables["IAP"].Find(id) is not { } row || count < 1)
            throw new Refusal(Code.BadRequest, $"{count} of order {id}");
        if (row.Int("BuyLimit") is > 0 and var limit && Times(row)["Ticket"].Long() + count > limit)
            Fail(Code.AtLimit);
        var number = $"{Me.ID}_{Me.Notes.Count("OrderCount")}";
        var price = row.Number("Price") * count;
        World.Storage.Put($"order/{number}", new() { ["ID"] = id, ["Count"] = count, ["Price"] = price });
        Open.Add(number);
        return [number, price, Nothing, count];
    }

    public object?[] ConsumeCashTicket(string number)
    {
        if (!Open.Any(order => order.Text() == number) || Find(number) is not { } order)
            throw new Refusal(Code.BadRequest, $"no order {number}");
        if (!order["Paid"].Is())
            Pay(ItemKind.CashTicket, order["Price"].Number());
        order["Paid"] = true;
        return [Amount(ItemKind.CashTicket)];
    }

    /// <summary>[[[order, times paid] …], VIP level, paid gems, changes]; all is empty when nothing was paid since.</summary>
    public object?[] GetReward()
    {
        var delivered = new Dictionary<int, long>();
        foreach (var number in Open.ToArray())
        {
            if (Find(number.Text()) is not { } order || !order["Paid"].Is())
                continue;
            var row = Tables["IAP"].Find(order["ID"].Int())!;
            if (row.Int("OrderType") is not (Gems or Cards or PlainCards))
                continue;
            Open.Remove(number);
            for (var i = 0; i < order["Count"].Int(); i++)
                delivered[row.ID] = Deliver(row);
        }
        return [delivered.Select(order => new[] { order.Key, order.Value }), Me.VipLevel, Me.Profile["VipPaidGem"].Long(), Changes()];
    }

    /// <summary>The first of some orders is doubled; all later ones bring their extra item.</summary>
    long Deliver(Row row)
    {
        var times = Times(row).Count("Ticket");
        var isDoubled = times == 1 && row.Is("IsDouble");
        Give(row.Int("Item"), row.Long("Amount") * (isDoubled ? 2 : 1));
        if (!isDoubled && row.Has("ExItem"))
            Give(row.Int("ExItem"), row.Long("ExAmount"));
        Give(ItemKind.VipExp, row.Long("Amount"));
        return times;
    }

    JsonObject Times(Row row) => Me.State.Object("IAP").Object(row.Key);
    JsonObject? Find(string number) => World.Storage.Find($"order/{number}");
}
