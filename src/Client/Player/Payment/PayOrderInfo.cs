namespace GameClient;

/// <summary>An order of the catalogue and how often the player has paid it.</summary>
public class PayOrderInfo(PayOrderData data)
{
    public readonly PayOrderData Data = data;
    public int PaiedTimes;

    /// <summary>The number of units that a request asks for.</summary>
    public int Count = 1;

    public bool IsShow => Data.ParentOrder is not { MyInfo.IsShow: true } && (Data.BuyLimit == 0 || PaiedTimes < Data.BuyLimit);

    public PayState GetPayState() => IsShow ? Client.IAP.GetPayState(Data.Price) : PayState.NotAvaliable;

    /// <param name="onDone">The request is null when the server gave no order.</param>
    public void RequestOrder(Action<bool, PayOrderReq?> onDone)
    {
        PayOrderReq? request = null;
        Client.DataPack.Request("Pay", "RequestOrder", [Data.ID, Count], reply =>
        {
            var number = reply[0].AsString();
            var price = reply[1].AsFloat();
            var extra = reply[2].GetObject();
            var count = reply[3].OptInt(1);
            request = new(Data, number, count, price, extra);
        }, success => onDone(success, request));
    }

    /// <summary>Orders, pays and collects the goods.</summary>
    /// <param name="onDone">Whether the order was paid, and whether its goods have arrived.</param>
    public void Pay(Action<bool, bool> onDone)
    {
        if (GetPayState() != PayState.CanPay)
        {
            onDone(false, false);
            return;
        }
        Client.IAP.Pay(RequestOrder, paid =>
        {
            if (paid)
                Client.IAP.GetReward((_, getReward) => onDone(true, getReward));
            else
                onDone(false, false);
        });
    }
}
