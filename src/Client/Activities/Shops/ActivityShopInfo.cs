namespace GameClient;

/// <summary>A shop that the server describes. Its goods are renewed at set hours and on demand for a price.</summary>
public class ActivityShopInfo
{
    const float CheckInterval = 2;

    /// <summary>Lit while new goods are due.</summary>
    public readonly NotifyMark NotifyMark = new();
    public readonly int ID;
    public readonly int Version;
    public readonly int Sort;
    public readonly string Name;
    public readonly string Detail;
    public readonly List<int> RefreshTime;

    /// <summary>The price of a renewal on demand.</summary>
    public readonly ItemAmount RefreshCurrency;
    public readonly DownloadTexture DetailPic;

    /// <summary>The items that name this shop among their sources.</summary>
    readonly HashSet<ItemData> wares = [];

    /// <summary>When the goods were last renewed; 0 until the server has told.</summary>
    long lastTime;

    /// <summary>A fetch started by <see cref="Update"/> is under way.</summary>
    bool send;

    public ActivityShopInfo(JObject json)
    {
        ID = json["ID"].AsInt();
        Version = json["Version"].AsInt();
        Name = json["Name"].AsString();
        Detail = json["Description"].OptString();
        Sort = json["Sort"].AsInt();
        RefreshCurrency = new(json["CurrencyID"].AsInt(), json["CurrencyAmount"].AsInt());
        RefreshTime = [.. json["RefreshTime"].AsString().Split('|').Select(hour => int.Parse(hour))];
        DetailPic = new($"{CacheFile.RootDir}{ModActivityShop.CacheDir}/", json["Url"].OptString(), Client.Config.GateURL);
        IsRead = json["IsRead"].OptBool(false);
        Client.Timer.AddUpdateTimer(CheckInterval, Update);
        NotifyMark.SetParentNotify(Client.ActivityShop.NotifyMark);
    }

    /// <summary>While this event has a listener, the shop fetches new goods as soon as they are due and then raises it.</summary>
    public event Action? OnAutoRefresh;

    /// <summary>Null until the goods are fetched.</summary>
    public List<ActivityShopItemInfo>? OnSaleItems { get; private set; }
    public bool IsRead { get; private set; }
    public bool CanRefresh => GetRefreshState() == ActivityShopRefreshState.CanRefresh;

    public ActivityShopRefreshState GetRefreshState() =>
        RefreshCurrency.Data.NowAmount >= RefreshCurrency.Amount ? ActivityShopRefreshState.CanRefresh : ActivityShopRefreshState.NoCurrency;

    public bool IsAutoRefresh() => RenewalHours.IsDue(RefreshTime, lastTime);
    public int GetNextAutoRefreshTime() => RenewalHours.Next(RefreshTime);

    /// <summary>Keeps the red dot and, while somebody listens, the goods up to date.</summary>
    public void Update()
    {
        var due = Client.ActivityShop.GetFunc() is { Unlocked: true } && IsAutoRefresh();
        NotifyMark.ChangeNotify(due);
        if (!due || OnAutoRefresh == null || send)
            return;
        send = true;
        GetShopItem((success, changed) =>
        {
            send = false;
            if (success && changed)
                OnAutoRefresh?.Invoke();
        });
    }

    public void GetLastRefreshTime(Action<bool>? onDone) =>
        Client.DataPack.Request("ActivityShop", "GetLastRefreshTime", [ID], reply => SetLastTime(reply[0].AsLong()), onDone);

    /// <summary>Asks the server only when there are no goods yet or new ones are due.</summary>
    /// <param name="onDone">Whether it succeeded, and whether the goods were renewed.</param>
    public void GetShopItem(Action<bool, bool>? onDone)
    {
        if (OnSaleItems != null && !IsAutoRefresh())
        {
            onDone?.Invoke(true, false);
            return;
        }
        var isNew = false;
        Client.DataPack.Request("ActivityShop", "GetShopItem", [ID], reply =>
        {
            SetSlots(reply[0].AsArray());
            isNew = lastTime != reply[1].AsLong(); // Another fetch may have brought the same goods meanwhile.
            SetLastTime(reply[1].AsLong());
        }, success => onDone?.Invoke(success, isNew));
    }

    public void RefreshShopItem(Action<bool>? onDone)
    {
        if (!CanRefresh)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("ActivityShop", "RefreshShopItem", [ID], reply =>
        {
            RefreshCurrency.Data.SetAmount(reply[0].AsInt(), null);
            SetSlots(reply[1].AsArray());
            Client.EventMgr.SendEvent(EventEnum.ActivityShop_RefreshItem, ID);
        }, onDone);
    }

    void SetLastTime(long time)
    {
        lastTime = time;
        Update();
    }

    /// <summary>Lines with unknown items are left out, but their positions still count.</summary>
    void SetSlots(JArray lines)
    {
        OnSaleItems = [.. lines.Select((line, slot) => new ActivityShopItemInfo(this, slot, line.AsArray())).Where(slot => slot.IsKnown)];
        foreach (var slot in OnSaleItems)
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
        OnSaleItems = null; // A purchase that still waits for the player's word must not buy what the next round has in that slot.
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
