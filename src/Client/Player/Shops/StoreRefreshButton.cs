namespace GameUI;

/// <summary>Renews the stock of the shown shop for a price, after asking.</summary>
public sealed class StoreRefreshButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        var shop = Client.Shop.GetShop(StoreBoard.ShowShopType)!;
        var price = $"{shop.RefreshCost}{shop.Data.RefreshCurrency.Name}";
        var goods = shop.OnSaleItems;
        NoticeTip.Warn($"显示一批新货物需要消耗{price}\n是否继续？（今日已刷新{shop.TodayManualRefresh}次）", () =>
        {
            if (shop.OnSaleItems == goods) // Otherwise new ones have come by themselves meanwhile.
                Refresh(shop);
        });
    }

    static void Refresh(ShopInfo shop)
    {
        var currency = shop.Data.RefreshCurrency;
        if (!shop.CanRefresh)
        {
            StorePurchase.ShowShortage(currency, $"您的{currency.Name}数目不足，无法刷新");
            return;
        }
        shop.RefreshShopItem(success =>
        {
            if (success && StoreBoard.instance)
                StoreBoard.instance.UpdateInfo();
        });
    }
}
