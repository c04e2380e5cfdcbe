namespace GameClient;

/// <summary>A shop that the server describes.</summary>
public class ActivityShopInfo : RenewedShop
{
    const float CheckInterval = 2;

    public readonly int Version;
    public readonly int Sort;
    public readonly string Name;
    public readonly string Detail;

    /// <summary>The price of a renewal on demand.</summary>
    public readonly ItemAmount RefreshCurrency;
    public readonly DownloadTexture DetailPic;

    /// <summary>The items that name this shop among their sources.</summary>
    readonly HashSet<ItemData> wares = [];
    List<ActivityShopItemInfo>? goods;

    public ActivityShopInfo(JObject json)
        : base("ActivityShop", json["ID"].AsInt(), [.. json["RefreshTime"].AsString().Split('|').Select(int.Parse)], EventEnum.ActivityShop_RefreshItem)
    {
        Version = json["Version"].AsInt();
        Name = json["Name"].AsString();
        Detail = json["Description"].OptString();
        Sort = json["Sort"].AsInt();
        RefreshCurrency = new(json["CurrencyID"].AsInt(), json["CurrencyAmount"].AsInt());
        DetailPic = new($"{CacheFile.RootDir}{ModActivityShop.CacheDir}/", json["Url"].OptString(), Client.Config.GateURL);
        IsRead = json["IsRead"].OptBool(false);
        Client.Timer.AddUpdateTimer(CheckInterval, Update);
        NotifyMark.SetParentNotify(Client.ActivityShop.NotifyMark);
    }

    public override List<ActivityShopItemInfo>? OnSaleItems => goods;
    public bool IsRead { get; private set; }
    internal override ItemAmount Price => RefreshCurrency;

    public override SystemFunc? GetFunc() => Client.ActivityShop.GetFunc();
    public ActivityShopRefreshState GetRefreshState() => CanRefresh ? ActivityShopRefreshState.CanRefresh : ActivityShopRefreshState.NoCurrency;

    /// <summary>Lines with unknown items are left out, but their positions still count.</summary>
    protected override void SetGoods(JArray lines)
    {
        goods = [.. lines.Select((line, slot) => new ActivityShopItemInfo(this, slot, line.AsArray())).Where(slot => slot.IsKnown)];
        foreach (var slot in goods)
            if (wares.Add(slot.Item.Data))
                slot.Item.Data.GetWayInfo.DroppedActivityShops.Add(this);
    }

    public void Read()
    {
        if (IsRead)
            return;
        IsRead = true;
        Client.ActivityShop.SaveIndex();
    }

    /// <summary>Ends the checks, the red dot and the sale, and takes the shop out of the items' sources.</summary>
    public void Release()
    {
        goods = null; // A purchase that still waits for the player's word must not buy what the next round has in that slot.
        Client.Timer.RemoveUpdateTimer(CheckInterval, Update);
        NotifyMark.Reset();
        foreach (var ware in wares)
            ware.GetWayInfo.DroppedActivityShops.Remove(this);
    }

    public JObject ToJson() => new()
    {
        ["ID"] = ID,
        ["Version"] = Version,
        ["Name"] = Name,
        ["Description"] = Detail,
        ["Sort"] = Sort,
        ["CurrencyID"] = RefreshCurrency.Data.ID,
        ["CurrencyAmount"] = RefreshCurrency.Amount,
        ["RefreshTime"] = string.Join('|', RefreshTime),
        ["Url"] = DetailPic.URL,
    };
}
