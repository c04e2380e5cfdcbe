namespace Server.Game;

abstract partial class Module
{
    /// <summary>The numbers of the player's orders whose goods are not delivered yet.</summary>
    protected JsonArray OpenOrders => Me.Notes.List("Orders");

    protected JsonObject? FindOrder(string number) => World.Storage.Find($"order/{number}");

    /// <summary>The row of the table IAP with this type and price.</summary>
    protected Row OrderRow(OrderType type, long price) =>
        Tables["IAP"].FirstOrDefault(row => row.Int("OrderType") == (int)type && row.Long("Price") == price)
        ?? throw new Refusal(Code.BadRequest, $"no order of type {type} for {price}");

    /// <summary>Opens an order for real money. The order service or cash tickets mark it as paid.</summary>
    /// <param name="goods">What the seller needs to know at delivery, such as the id of a package.</param>
    /// <param name="left">For limited goods, how many the player may still buy.</param>
    protected (string Number, double Price) PlaceOrder(Row row, int count = 1, JsonObject? goods = null, long? left = null)
    {
        if (left is not null && count + SettleEarlierOrders(row, goods) > left)
            Fail(Code.AtLimit);
        var number = $"{Me.ID}_{Me.Notes.Count("OrderCount")}";
        var price = row.Number("Price") * count;
        World.Storage.Put($"order/{number}", new() { ["ID"] = row.ID, ["Count"] = count, ["Price"] = price, ["Goods"] = goods });
        OpenOrders.Add(number);
        return (number, price);
    }

    /// <summary>
    /// Withdraws the player's unpaid orders for these goods and returns the units that are paid but not delivered. Otherwise a limit
    /// could be passed by placing several orders before paying any.
    /// </summary>
    long SettleEarlierOrders(Row row, JsonObject? goods)
    {
        var paid = 0L;
        foreach (var number in OpenOrders.ToArray())
        {
            if (FindOrder(number.Text()) is not { } order || order["ID"].Int() != row.ID || !JsonNode.DeepEquals(order["Goods"], goods))
                continue;
            if (order["Paid"].Is())
                paid += order["Count"].Long();
            else
            {
                World.Storage.Put($"order/{number.Text()}", null);
                OpenOrders.Remove(number);
            }
        }
        return paid;
    }

    /// <summary>
    /// Closes the paid orders of these types and returns them. Give their goods and <see cref="PaidOrder.VipExp"/> in the same
    /// request: it is saved as a whole or not at all, so each order is delivered exactly once.
    /// </summary>
    protected List<PaidOrder> TakePaidOrders(params OrderType[] types) => TakePaidOrders(order => types.Contains((OrderType)order.Row.Int("OrderType")));

    /// <summary>For sellers that share a type of order and know their own by the goods.</summary>
    protected List<PaidOrder> TakePaidOrders(Func<PaidOrder, bool> isOwn)
    {
        List<PaidOrder> taken = [];
        foreach (var number in OpenOrders.ToArray())
        {
            if (FindOrder(number.Text()) is not { } order || !order["Paid"].Is())
                continue;
            var paid = new PaidOrder(Tables["IAP"].Find(order["ID"].Int())!, order["Count"].Int(), order["Goods"] as JsonObject ?? []);
            if (!isOwn(paid))
                continue;
            OpenOrders.Remove(number);
            taken.Add(paid);
        }
        return taken;
    }
}
