/*
 * Adds to RenewedShop what the game's own shops need: the row of the table, the list of goods and
 * a price that follows the day's count of renewals. The base class does the requests and calls
 * SetGoods and the action from CountRenewals with the server's answer.
 */
namespace GameClient;

/// <summary>One of the game's own shops. Its renewals on demand grow dearer in the course of a day.</summary>
public class ShopInfo(ShopData data) : RenewedShop("Shop", data.ID, data.RefreshTime, EventEnum.Shop_RefreshItem)
{
    public readonly ShopData Data = data;
    List<ShopItemInfo>? goods;

    public override List<ShopItemInfo>? OnSaleItems => goods;

    public int TodayManualRefresh
    {
        get => Client.System.DailyValue[RefreshKey].OptInt(0);
        set => Client.System.DailyValue[RefreshKey] = value;
    }

    string RefreshKey => $"Shop_{ID}_ManualRefresh";

    /// <summary>
    /// Integer division makes the price rise in steps: with a cost of 50 and a step of 2, renewals
    /// 0 and 1 cost 50, 2 and 3 cost 100, and 4 costs 200. Too large a price stops at int.MaxValue.
    /// </summary>
    public int RefreshCost => int.CreateSaturating(Data.RefreshCost_a * Math.Pow(2, TodayManualRefresh / Data.RefreshCost_b));
    internal override ItemAmount Price => new(Data.RefreshCurrency, RefreshCost);

    public override SystemFunc? GetFunc() => Client.Shop.GetFunc(Data.ShopType);
    public ShopRefreshState GetRefreshState() => CanRefresh ? ShopRefreshState.CanRefresh : ShopRefreshState.NoCurrency;
    protected override Action<int> CountRenewals() => Client.System.OnlyToday<int>(times => TodayManualRefresh = times);

    /// <summary>Unknown wares are left out, but their positions still count.</summary>
    protected override void SetGoods(JArray slots)
    {
        // A new list each time, since StoreBoard recognises new stock by the changed reference.
        goods = [];
        for (var i = 0; i < slots.Count; i++)
        {
            var slot = slots[i].AsArray();
            if (Client.Shop.GetShopItem(slot[0].AsInt()) is not { Item: not null } ware)
                continue;
            goods.Add(new(this, ware)
            {
                Index = i,
                IsSoldOut = slot[1].AsBool(),
                Discount = slot.Count > 2 ? slot[2].OptFloat(0) : 0,
            });
        }
    }

    public override void ResetInfo()
    {
        base.ResetInfo();
        // With null goods the next GetShopItem has to ask the server.
        goods = null;
    }
}
