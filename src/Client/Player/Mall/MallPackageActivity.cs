namespace GameClient;

/// <summary>The mall's shelf of packages. It is cached for each account, so that a query fetches only what has changed.</summary>
public class MallPackageActivity
{
    static readonly DescriptionCache cache = new("MallPackage", "MallPackage");

    public readonly OrderedDictionary<int, MallPackageItemInfo> PackageInfos = [];

    public MallPackageItemInfo? this[int id] => PackageInfos.GetValueOrDefault(id);

    /// <summary>Also true for an empty shelf.</summary>
    public bool IsAllSoldOut => PackageInfos.Values.All(package => package.IsSoldOut);

    /// <summary>Returns the packages on show, the sold-out ones last.</summary>
    public List<MallPackageItemInfo> GetPackageItemList() =>
        [.. PackageInfos.Values.Where(package => package.IsShow).OrderBy(package => package.IsSoldOut).ThenBy(package => package.Sort)];

    /// <summary>Returns [[ID, version] …].</summary>
    public JArray GetIDArray() => JArray.From(PackageInfos.Values, package => new JArray { package.ID, package.Version });

    /// <param name="list">Descriptions by package ID; null removes a package.</param>
    public void UpdatePackageList(JObject list)
    {
        if (DescriptionCache.Update(list, AddPackage, RemovePackage))
            SaveIndex();
    }

    public void UpdateBuyTimes(JObject list)
    {
        foreach (var key in list.Keys)
            if (this[int.Parse(key)] is { } package)
                package.HasBuyTimes = list[key].AsInt();
    }

    public bool AddPackage(int id, JObject json, bool save)
    {
        if (PackageInfos.ContainsKey(id))
            RemovePackage(id);
        if (PackageInfos.Count >= DescriptionCache.Most)
            return false;
        var package = new MallPackageItemInfo(json);
        PackageInfos[package.ID] = package;
        package.CheckNotify();
        if (save)
            cache.Save(id, package.ToJson());
        return true;
    }

    public bool RemovePackage(int id)
    {
        if (!PackageInfos.Remove(id, out var package))
        {
            Log.Warning($"RemoveMallPackage id={id} not exists!");
            return false;
        }
        package.NotifyMark.Reset();
        cache.Delete(id);
        return true;
    }

    public void SaveIndex() =>
        cache.SaveIndex(JArray.From(PackageInfos.Values, package => new JObject { ["ID"] = package.ID, ["IsRead"] = package.IsRead }));

    /// <summary>Collects the packages that were paid with real money.</summary>
    /// <param name="onDone">Success without rewards means that the server has not seen the payment yet.</param>
    public void GetPackageReward(Action<bool, List<RewardItemInfo>?> onDone)
    {
        Client.IAP.VerifyOrder(null);
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request("Mall", "GetPackageReward", null, reply =>
        {
            if (reply[0].GetArray() is not { Count: > 0 } paidPackages)
                return;
            rewards = [];
            foreach (var paid in paidPackages)
            {
                if (this[paid[0].AsInt()] is not { } package)
                    continue;
                package.HasBuyTimes = paid[1].AsInt();
                rewards.AddRange(package.GetRewards());
                if (package.OrderData != null)
                    Client.EventMgr.SendEvent(EventEnum.System_ActivityPaied, package.OrderData.ID, 1);
            }
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
        }, success => onDone(success, rewards));
    }

    /// <summary>Fills the shelf from the cache. What can't be read is deleted, and the next query fetches it again.</summary>
    public void InitInfo()
    {
        if (!cache.Load(AddPackage))
            ResetInfo();
    }

    public void ResetInfo()
    {
        foreach (var package in PackageInfos.Values)
            package.NotifyMark.Reset();
        PackageInfos.Clear();
    }
}
