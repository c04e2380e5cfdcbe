namespace GameUI;

/// <summary>The store's entry of the city.</summary>
public sealed class StoreName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.Shop.GetFunc(ShopType.Normal);
    public override NotifyMark GetNotifyMark() => Client.Shop.NotifyMark;

    public void Show() => StoreBoard.Show();
}
