namespace GameClient;

/// <summary>One slot of a shop's stock. It can be bought once.</summary>
public class ShopItemInfo(ShopInfo shop, ShopItemData data)
{
    public readonly ShopInfo Shop = shop;
    public readonly ShopItemData Data = data;

    /// <summary>The position in the server's stock.</summary>
    public int Index = -1;
    public bool IsSoldOut;

    /// <summary>In tenths of the full price, 0 for none. It is only shown: the row's price already includes it.</summary>
    public float Discount;

    public ShopItemInfo(ShopInfo shop, int shopItemID) : this(shop, Client.Shop.GetShopItem(shopItemID)!) { }

    public bool CanBuy => GetBuyState() == ShopItemBuyState.CanBuy;

    public ShopItemBuyState GetBuyState() =>
        IsSoldOut ? ShopItemBuyState.SoldOut
        : Data.Currency.NowAmount < Data.CurrencyAmount ? ShopItemBuyState.NoCurrency
        : !Client.Bag.IsBagRoomEnough(new(Data.Item, Data.ItemAmount)) ? ShopItemBuyState.NeedBagRoom
        : ShopItemBuyState.CanBuy;

    public void Buy(Action<bool>? onDone)
    {
        if (!CanBuy)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Shop", "Buy", [Shop.Data.ID, Index], reply =>
        {
            var purse = reply[0].AsArray();
            if (Data.Currency.ItemType == ItemType.RewardGold)
                Client.Me.Gold.SetValue(purse[0].AsLong(), purse[1].AsLong());
            else
                Data.Currency.SetAmount(purse[1].AsInt(), null);
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), null);
            IsSoldOut = true;
            Client.EventMgr.SendEvent(EventEnum.Shop_BuyItem, Shop.Data.ID, Data.ID);
        }, onDone);
    }
}
