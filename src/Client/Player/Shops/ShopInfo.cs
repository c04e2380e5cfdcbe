namespace GameClient;

/// <summary>A shop and its stock, which renews itself at set hours and on demand for a price.</summary>
public class ShopInfo(ShopData data)
{
    public readonly ShopData Data = data;

    /// <summary>Lit while new goods are due.</summary>
    public readonly NotifyMark NotifyMark = new();

    /// <summary>When the stock was last renewed; 0 until the server has told.</summary>
    long lastTime;

    /// <summary>A fetch started by <see cref="CheckAutoRefresh"/> is under way.</summary>
    bool send;

    /// <summary>Null until the stock is fetched.</summary>
    public List<ShopItemInfo>? OnSaleItems { get; private set; }

    /// <summary>While this event has a listener, the shop fetches new goods as soon as they are due and then raises it.</summary>
    public event Action? OnAutoRefresh;

    public SystemFunc? GetFunc() => Client.Shop.GetFunc(Data.ShopType);

    public int TodayManualRefresh
    {
        get => Client.System.DailyValue[RefreshKey].OptInt(0);
        set => Client.System.DailyValue[RefreshKey] = value;
    }

    string RefreshKey => $"Shop_{Data.ID}_ManualRefresh";

    public int RefreshCost => int.CreateSaturating(Data.RefreshCost_a * Math.Pow(2, TodayManualRefresh / Data.RefreshCost_b));
    public bool CanRefresh => GetRefreshState() == ShopRefreshState.CanRefresh;

    public ShopRefreshState GetRefreshState() =>
        Data.RefreshCurrency.NowAmount >= RefreshCost ? ShopRefreshState.CanRefresh : ShopRefreshState.NoCurrency;

    public bool IsAutoRefresh() => RenewalHours.IsDue(Data.RefreshTime, lastTime);
    public int GetNextAutoRefreshTime() => RenewalHours.Next(Data.RefreshTime);

    /// <summary>Keeps the red dot and, while somebody listens, the stock up to date.</summary>
    public void CheckAutoRefresh()
    {
        var isDue = GetFunc() is { Unlocked: true } && IsAutoRefresh();
        NotifyMark.ChangeNotify(isDue);
        if (!isDue || OnAutoRefresh == null || send)
            return;
        send = true;
        GetShopItem(OnFetched);
    }

    void OnFetched(bool success, bool isNew)
    {
        send = false;
        if (success && isNew)
            OnAutoRefresh?.Invoke();
    }

    public void GetLastRefreshTime(Action<bool>? onDone) => Client.DataPack.Request("Shop", "GetLastRefreshTime", [Data.ID], reply =>
    {
        lastTime = reply[0].AsLong();
        CheckAutoRefresh();
    }, onDone);

    /// <summary>Asks the server only when there is no stock yet or a new one is due.</summary>
    /// <param name="onDone">Whether it succeeded, and whether the stock was renewed.</param>
    public void GetShopItem(Action<bool, bool> onDone)
    {
        if (OnSaleItems != null && !IsAutoRefresh())
        {
            onDone(true, false);
            return;
        }
        var isNew = false;
        var count = Client.System.OnlyToday<int>(times => TodayManualRefresh = times);
        Client.DataPack.Request("Shop", "GetShopItem", [Data.ID], reply =>
        {
            SetStock(reply[0].AsArray());
            count(reply[1].AsInt());
            isNew = lastTime != reply[2].AsLong(); // Another fetch may have brought the same stock meanwhile.
            lastTime = reply[2].AsLong();
            CheckAutoRefresh();
        }, success => onDone(success, isNew));
    }

    public void RefreshShopItem(Action<bool>? onDone)
    {
        if (!CanRefresh)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = Client.System.OnlyToday<int>(times => TodayManualRefresh = times);
        Client.DataPack.Request("Shop", "RefreshShopItem", [Data.ID], reply =>
        {
            Data.RefreshCurrency.SetAmount(reply[0].AsInt(), null);
            SetStock(reply[1].AsArray());
            count(reply[2].AsInt());
            Client.EventMgr.SendEvent(EventEnum.Shop_RefreshItem, Data.ID);
        }, onDone);
    }

    /// <summary>Unknown wares are left out, but their positions still count.</summary>
    void SetStock(JArray slots)
    {
        OnSaleItems = [];
        for (var i = 0; i < slots.Count; i++)
        {
            var slot = slots[i].AsArray();
            if (Client.Shop.GetShopItem(slot[0].AsInt()) is not { Item: not null } ware)
                continue;
            OnSaleItems.Add(new(this, ware)
            {
                Index = i,
                IsSoldOut = slot[1].AsBool(),
                Discount = slot.Count > 2 ? slot[2].OptFloat(0) : 0,
            });
        }
    }

    /// <summary>Forgets the player's stock.</summary>
    public void ResetInfo()
    {
        OnSaleItems = null;
        lastTime = 0;
        send = false;
        NotifyMark.Reset();
    }
}
