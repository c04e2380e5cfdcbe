namespace GameUI;

/// <summary>Renews the stock of the shown shop for a price, after asking.</summary>
public sealed class StoreRefreshButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        var shop = Client.Shop.GetShop(StoreBoard.ShowShopType)!;
        StorePurchase.Renew(shop, $"（今日已刷新{shop.TodayManualRefresh}次）", () =>
        {
            if (StoreBoard.instance)
                StoreBoard.instance.UpdateInfo();
        });
    }
}
