using ZorvPlugin.Security;

namespace GameClient;

/// <summary>The shops that the server describes. They are cached between runs, so the server sends only what has changed.</summary>
public class ModActivityShop : ClientModule
{
    public const string CacheDir = "ActivityShop";
    const string IndexFile = CacheDir + "/Index";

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
        var changed = false;
        foreach (var name in json.Keys)
        {
            var id = int.Parse(name);
            if (json[name].GetObject() is { } description)
                changed |= AddShop(id, description, save: true);
            else if (shopList.ContainsKey(id)) // The answer to an earlier question may have removed it.
                changed |= RemoveShop(id);
        }
        if (changed)
            SaveIndex();
    }

    public bool AddShop(int id, JObject json, bool save)
    {
        if (shopList.ContainsKey(id))
            RemoveShop(id);
        if (shopList.Count >= CacheIndex.Most)
            return false;
        var shop = new ActivityShopInfo(json);
        shopList[shop.ID] = shop;
        if (save)
            CacheFile.Save(FileOf(id), DESUtil.DefaultEncrypt(shop.ToJson().ToString()));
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
        CacheFile.DeleteFile(FileOf(id));
        return true;
    }

    public void SaveIndex() => CacheIndex.Save(IndexFile, shopList.Values.Select(shop => (shop.ID, shop.IsRead)));

    static string FileOf(int id) => $"{CacheDir}/{id}";

    public override void InitInfo(JObject json)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        CacheIndex.Load(CacheDir, "activityshop", (id, description) => AddShop(id, description, save: false));
    }

    public override void ResetInfo()
    {
        foreach (var shop in shopList.Values)
            shop.Release();
        shopList.Clear();
        NotifyMark.Reset();
    }
}
