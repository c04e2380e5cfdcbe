namespace GameClient;

/// <summary>The six shops and the catalogue of their wares.</summary>
public class ModShop : ClientModule
{
    const float CheckInterval = 2;

    static readonly Dictionary<ShopType, string> funcNames = Enum.GetValues<ShopType>().ToDictionary(type => type, type => $"Shop.{type}");

    readonly OrderedDictionary<int, ShopInfo> shopList = [];
    readonly Dictionary<int, ShopItemData> shopItemList = [];

    /// <summary>Lit while any shop has new goods due.</summary>
    public readonly NotifyMark NotifyMark = new();

    public int ShopCount => shopList.Count;
    public ShopInfo? this[int shopID] => shopList.GetValueOrDefault(shopID);

    public SystemFunc? GetFunc(ShopType type) => Client.FuncMgr.GetFunc(funcNames.GetValueOrDefault(type, ""));
    public ShopInfo? GetShop(ShopType type) => shopList.Values.FirstOrDefault(shop => shop.Data.ShopType == type);
    public ShopItemData? GetShopItem(int shopItemID) => shopItemList.GetValueOrDefault(shopItemID);

    public List<ShopInfo> GetAllShops(bool unlockedOnly) =>
        [.. shopList.Values.Where(shop => !unlockedOnly || shop.GetFunc() is { Unlocked: true })];

    /// <summary>Asks each unlocked shop when it was last renewed, for its red dot.</summary>
    public void CheckAllShopsAutoRefresh(Action<bool>? onDone)
    {
        foreach (var shop in GetAllShops(unlockedOnly: true))
            shop.GetLastRefreshTime(null);
        Client.DataPack.AddCallBack(onDone);
    }

    void CheckShops()
    {
        foreach (var shop in shopList.Values)
            shop.Update();
    }

    public override void InitData(DbAccess db)
    {
        db.Read("Shop", shopList, row => new(new(row)));
        db.Read("ShopItem", shopItemList, row => new(row));
    }

    /// <summary>Timers and red dots end with the player's state, so they start here and not with the tables.</summary>
    public override void InitInfo(JObject json)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        foreach (var shop in shopList.Values)
            shop.NotifyMark.SetParentNotify(NotifyMark);
        Client.Timer.AddUpdateTimer(CheckInterval, CheckShops);
    }

    public override void ResetInfo()
    {
        foreach (var shop in shopList.Values)
            shop.ResetInfo();
        NotifyMark.Reset();
    }
}
