namespace GameClient;

/// <summary>
/// The catalogue of orders for real money and the way to pay them. After a <see cref="Pay"/>ment the seller calls
/// <see cref="VerifyOrder"/> and sends its own request for the goods.
/// </summary>
public class ModIAP : ClientModule
{
    /// <summary>Dearer gem orders are offered only once month cards are unlocked.</summary>
    const int HighestEarlyPrice = 648;

    readonly OrderedDictionary<int, PayOrderInfo> orderList = [];

    public readonly NotifyMark FirstRechargeNotifyMark = new();

    /// <summary>Set at the first login.</summary>
    public IPayPlugin PayPlugin { get; private set; }

    public PayOrderInfo? this[int id] => orderList.GetValueOrDefault(id);

    public SystemFunc? GetRechargeFunc() => Client.FuncMgr.GetFunc("Recharge");

    public IPayPlugin SetPayPlugin<T>() where T : Component, IPayPlugin
    {
        if (PayPlugin is T)
            return PayPlugin;
        if (PayPlugin is Component old)
            old.Object.Destroy();
        var holder = new SceneObject(typeof(T).Name);
        holder.Place.Parent = Place;
        return PayPlugin = holder.Add<T>();
    }

    /// <summary>Whether this price can be paid through the platform or with cash tickets.</summary>
    internal bool IsPayable(int price) => Client.Config.IsOrderEnable || Client.Bag.CheckCashTicket(price);

    public PayState GetPayState(int price) =>
        PayPlugin.IsPaying ? PayState.IsPaying
        : IsPayable(price) ? PayState.CanPay
        : PayState.NotEnabled;

    /// <summary>Returns the gem order or card that is offered at this price.</summary>
    public PayOrderInfo? GetOrderByPrice(int price) => orderList.Values
        .FirstOrDefault(order => order is { IsShow: true, Data.OrderType: OrderType.Gem or OrderType.MonthCard } && order.Data.Price == price);

    public PayOrderInfo? GetOrderByType(OrderType type) => orderList.Values.FirstOrDefault(order => order.Data.OrderType == type);

    public PayOrderInfo? GetOrderByTypeAndPrice(OrderType type, int price) =>
        orderList.Values.FirstOrDefault(order => order.Data.OrderType == type && order.Data.Price == price);

    /// <summary>Returns the orders of the recharge screen in their order.</summary>
    public List<PayOrderInfo> GetOrderList()
    {
        var hasCards = Client.FuncMgr.GetFunc("MonthCard") is { Unlocked: true };
        var orders = orderList.Values.Where(order => order.IsShow && IsListed(order.Data)).OrderBy(order => order.Data.OrderIndex).ToList();
        if (!Client.Config.IsOrderDesc)
            return orders;

        // The gem orders swap places among themselves; the cards stay where they are.
        var gems = new Stack<PayOrderInfo>(orders.Where(order => order.Data.OrderType == OrderType.Gem));
        return orders.ConvertAll(order => order.Data.OrderType == OrderType.Gem ? gems.Pop() : order);

        bool IsListed(PayOrderData order) => order.OrderType switch
        {
            OrderType.Gem => (hasCards || order.Price <= HighestEarlyPrice) && !Client.Config.IsOrderRemoved(order.Price),
            OrderType.MonthCard => hasCards,
            OrderType.FakeMonthCard => !hasCards,
            _ => false,
        };
    }

    /// <summary>Asks a seller for an order. The reply is [row of the table IAP, number, price], optionally with extra data and a count.</summary>
    /// <param name="notFound">The log line for a row that the table lacks; {0} stands for its ID.</param>
    public void RequestOrder(string module, string action, JArray arguments, string notFound, Action<bool, PayOrderReq?> onDone)
    {
        PayOrderReq? request = null;
        Client.DataPack.Request(module, action, arguments, reply =>
        {
            var orderID = reply[0].AsInt();
            var extra = reply[3].GetObject();
            var count = reply[4].OptInt(1);
            if (this[orderID] is { } order)
                request = new(order.Data, cpOrderID: reply[1].AsString(), count, price: reply[2].AsFloat(), extra);
            else
                Log.Error(string.Format(notFound, orderID));
        }, success => onDone(success, request));
    }

    /// <param name="requestOrder">Asks the server for the order, which is null when it refuses.</param>
    /// <param name="onDone">Whether the order was paid.</param>
    internal void Pay(Action<Action<bool, PayOrderReq?>> requestOrder, Action<bool> onDone) => requestOrder((_, order) =>
    {
        if (order == null)
            onDone(false);
        else
            PayPlugin.Pay(order, onDone);
    });

    /// <summary>Shows the server the receipts that the platform still holds. Without any it succeeds at once.</summary>
    public void VerifyOrder(Action<bool>? onDone)
    {
        var paid = JArray.OptParse(PayPlugin.GetPaidOrder() ?? "");
        var held = paid.Count > 1 ? paid[1].OptObject() : new();
        var receipts = JArray.From(held.Keys.Where(key => held[key] is JString), key => new JArray { key, held[key].AsString() });
        if (receipts.Count == 0)
        {
            onDone?.Invoke(true);
            return;
        }
        paid[1] = receipts;
        Client.DataPack.Request("Pay", "VerifyOrder", paid, reply =>
        {
            var accepted = new JObject();
            foreach (var receipt in reply[0].AsArray())
                accepted[receipt[0].AsString()] = receipt[1].AsString();
            PayPlugin.ConsumeOrder(accepted);
        }, onDone);
    }

    /// <summary>Collects the goods of all paid gem orders and cards.</summary>
    /// <param name="onDone">Whether the server has answered, and whether there were any goods.</param>
    public void GetReward(Action<bool, bool>? onDone)
    {
        VerifyOrder(null);
        var getReward = false;
        Client.DataPack.Request("Pay", "GetReward", null, reply =>
        {
            if (reply[0].GetArray() is not { Count: > 0 } paidOrders)
                return;
            getReward = true;
            Client.Me.VIPLevel.SetValue(level: reply[1].AsInt(), exp: reply[2].AsInt());
            Client.Bag.ApplyItemAmount(reply[3].GetArray(), null);
            foreach (var paid in paidOrders)
            {
                if (this[paid[0].AsInt()] is not { } order)
                    continue;
                order.PaiedTimes = paid[1].AsInt();
                Client.EventMgr.SendEvent(EventEnum.System_OrderPaied, order.Data.ID);
            }
        }, success => onDone?.Invoke(success, getReward));
    }

    public void ConsumeCashTicket(string cpOrderID, Action<bool>? onDone) => Client.DataPack.Request("Pay", "ConsumeCashTicket", [cpOrderID],
        reply => Client.Bag.FindItemByType(ItemType.CashTicket)?.SetAmount(reply[0].AsInt(), null), onDone);

    public override void InitData(DbAccess db) => db.Read("IAP", orderList, row => new(new(row)));

    public override void InitInfo(JObject json)
    {
        var paid = json["IAP"].OptObject();
        foreach (var (id, order) in orderList)
            order.PaiedTimes = paid[$"{id}"].OptObject()["Ticket"].OptInt(0);
        if (PayPlugin == null)
            SetPayPlugin<SDKPay>();
    }

    public override void ResetInfo()
    {
        foreach (var order in orderList.Values)
            order.PaiedTimes = 0;
    }

    public override void ResetData()
    {
        base.ResetData();
        PayPlugin?.ResetState();
    }
}
