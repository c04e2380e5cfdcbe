namespace GameClient;

/// <summary>A slot of an activity shop: one item, for a currency of the game or for real money.</summary>
public class ActivityShopItemInfo(ActivityShopInfo shop, int slot, JArray line)
{
    public readonly ActivityShopInfo Shop = shop;
    public readonly int Slot = slot;
    public readonly ItemAmount Item = new(line[0].AsInt(), line[1].AsInt());
    public readonly ActivityShopItemState State = (ActivityShopItemState)line[2].AsInt();

    /// <summary>In tenths of the full price, 0 for none. The price has it taken off already.</summary>
    public readonly int Discount = line[3].AsInt();

    /// <summary>0 means no limit.</summary>
    public readonly int TotalBuyTimes = line[4].AsInt();

    /// <summary>The price.</summary>
    public readonly ItemAmount Currency = new(line[5].AsInt(), line[6].AsInt());
    public readonly int NeedVip = line.Count > 8 ? line[8].AsInt() : 0;

    public int HasBuyTimes { get; private set; } = line[7].AsInt();

    /// <summary>The item and the currency are both in the game's tables.</summary>
    public bool IsKnown => Item.Data != null && Currency.Data != null;
    public bool IsRMB => Currency.Data.ItemType == ItemType.RMB;
    public bool IsNotLimited => TotalBuyTimes == 0;
    public bool IsSoldOut => !IsNotLimited && HasBuyTimes >= TotalBuyTimes;
    public bool IsFree => Currency.Amount == 0;
    public bool CanBuy => GetBuyState() == ActivityShopBuyState.CanBuy;

    public ActivityShopBuyState GetBuyState() =>
        IsSoldOut ? ActivityShopBuyState.SoldOut
        : !IsRMB && Currency.Data.NowAmount < Currency.Amount ? ActivityShopBuyState.NoCurrency
        : IsRMB && !Client.IAP.IsPayable(Currency.Amount) ? ActivityShopBuyState.PayNotEnabled
        : IsRMB && Client.IAP.PayPlugin.IsPaying ? ActivityShopBuyState.IsPaying
        : Client.Me.VIPLevel < NeedVip ? ActivityShopBuyState.NeedVipLevel
        : !Client.Bag.IsBagRoomEnough(Item) ? ActivityShopBuyState.NeedBagRoom
        : ActivityShopBuyState.CanBuy;

    /// <param name="onDone">Success without goods means that the server has not seen the payment yet. The callback is not called if
    /// the server refuses a purchase in a game currency.</param>
    public void Buy(Action<bool, List<RewardItemInfo>?> onDone)
    {
        if (!CanBuy)
            onDone(false, null);
        else if (IsRMB)
            BuyForMoney(onDone);
        else
            BuyForCurrency(onDone);
    }

    void BuyForCurrency(Action<bool, List<RewardItemInfo>?> onDone) => Client.DataPack.Request("ActivityShop", "Buy", [Shop.ID, Slot], reply =>
    {
        if (Currency.Data.ItemType == ItemType.RewardGold)
            Client.Me.Gold.SetValue(reply[0][0].AsLong(), reply[0][1].AsLong());
        else
            Currency.Data.SetAmount(reply[0].AsInt(), null);
        List<RewardItemInfo> goods = [new(Item)];
        Client.Bag.ApplyItemAmount(reply[1].GetArray(), goods);
        HasBuyTimes = reply[2].AsInt();
        onDone(true, goods);
        Client.EventMgr.SendEvent(EventEnum.ActivityShop_BuyItem, Shop.ID, Item.Data.ID);
    });

    void BuyForMoney(Action<bool, List<RewardItemInfo>?> onDone) => Client.IAP.Pay(RequestOrder, paid =>
    {
        if (paid)
            Collect(onDone);
        else
            onDone(false, null);
    });

    /// <summary>Claims the paid goods and then asks how often this slot was bought. Only the claim decides about success.</summary>
    public void Collect(Action<bool, List<RewardItemInfo>?> onDone) => Client.ActivityShop.GetReward((claimed, goods) =>
    {
        if (claimed)
            Client.DataPack.Request("ActivityShop", "SetBuyTimes", [Shop.ID, Slot], reply => HasBuyTimes = reply[0].AsInt(), _ => onDone(true, goods));
        else
            onDone(false, null);
    });

    public void RequestOrder(Action<bool, PayOrderReq?> onDone) =>
        Client.IAP.RequestOrder("ActivityShop", "RequestOrder", [Shop.ID, Slot], "[Client] ActivityShop OrderID={0} Not Found!", onDone);
}
