namespace GameClient;

/// <summary>The shops that the server describes. They are cached between runs, so the server sends only what has changed.</summary>
public class ModActivityShop : ClientModule
{
    public const string CacheDir = "ActivityShop";

    static readonly DescriptionCache cache = new(CacheDir, "activityshop");

    public readonly NotifyMark NotifyMark = new();

    readonly OrderedDictionary<int, ActivityShopInfo> shopList = [];

    public ActivityShopInfo? this[int shopID] => shopList.GetValueOrDefault(shopID);

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Activity.Shop");
    public List<ActivityShopInfo> GetShopList() => [.. shopList.Values.OrderBy(shop => shop.Sort)];

    public void QueryShop(Action<bool>? onDone)
    {
        var held = JArray.From(shopList.Values, shop => new JArray { shop.ID, shop.Version });
        Client.DataPack.Request("ActivityShop", "QueryShop", [held], reply => UpdateShopList(reply[0].AsObject()), onDone);
    }

    public void CheckAllShopsAutoRefresh(Action<bool>? onDone)
    {
        foreach (var shop in shopList.Values)
            shop.GetLastRefreshTime(null);
        Client.DataPack.AddCallBack(onDone);
    }

    /// <summary>Collects the goods of all paid orders.</summary>
    /// <param name="onDone">The goods are null when there was nothing to collect.</param>
    public void GetReward(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        Client.IAP.VerifyOrder(null);
        List<RewardItemInfo>? goods = null;
        Client.DataPack.Request("ActivityShop", "GetReward", null, reply =>
        {
            if (reply[0].GetArray() is not { Count: > 0 } pairs)
                return;
            goods = RewardItemInfo.ReadRewards(pairs);
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), goods);
        }, success => onDone?.Invoke(success, goods));
    }

    /// <param name="json">New descriptions by id; null for a shop that is gone.</param>
    public void UpdateShopList(JObject json)
    {
        // The answer to an earlier question may have removed a shop already.
        if (DescriptionCache.Update(json, AddShop, id => shopList.ContainsKey(id) && RemoveShop(id)))
            SaveIndex();
    }

    public bool AddShop(int id, JObject json, bool save)
    {
        if (shopList.ContainsKey(id))
            RemoveShop(id);
        if (shopList.Count >= DescriptionCache.Most)
            return false;
        var shop = new ActivityShopInfo(json);
        shopList[shop.ID] = shop;
        if (save)
            cache.Save(id, shop.ToJson());
        return true;
    }

    public bool RemoveShop(int id)
    {
        if (!shopList.Remove(id, out var shop))
        {
            Log.Error($"RemoveActivityShop id={id} not exists!");
            return false;
        }
        shop.Release();
        cache.Delete(id);
        return true;
    }

    public void SaveIndex() =>
        cache.SaveIndex(JArray.From(shopList.Values, shop => new JObject { ["ID"] = shop.ID, ["IsRead"] = shop.IsRead }));

    public override void InitInfo(JObject json)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        cache.Load(AddShop);
    }

    public override void ResetInfo()
    {
        foreach (var shop in shopList.Values)
            shop.Release();
        shopList.Clear();
        NotifyMark.Reset();
    }
}
