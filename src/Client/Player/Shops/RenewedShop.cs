using System.Collections;

namespace GameClient;

/// <summary>A shop whose goods are renewed at set hours and on demand for a price.</summary>
/// <param name="module">The server's module that keeps the goods.</param>
/// <param name="hours">The hours of the day, in rising order, at which new goods come.</param>
/// <param name="renewed">Tells of a renewal on demand.</param>
public abstract class RenewedShop(string module, int id, List<int> hours, EventEnum renewed)
{
    /// <summary>By how many seconds the game's clock may lag behind the server's, which tells the time of the goods.</summary>
    const int Lag = 60;

    public readonly int ID = id;
    public readonly List<int> RefreshTime = hours;

    /// <summary>Lit while new goods are due.</summary>
    public readonly NotifyMark NotifyMark = new();

    /// <summary>When the goods were last renewed; 0 until the server has told.</summary>
    long lastTime;

    /// <summary>A fetch started by <see cref="Update"/> is under way.</summary>
    bool send;

    /// <summary>While this event has a listener, the shop fetches new goods as soon as they are due and then raises it.</summary>
    public event Action? OnAutoRefresh;

    /// <summary>Null until the goods are fetched.</summary>
    public abstract IList? OnSaleItems { get; }

    /// <summary>What a renewal on demand costs.</summary>
    internal abstract ItemAmount Price { get; }

    public bool CanRefresh => Price.IsHeld;

    public abstract SystemFunc? GetFunc();
    protected abstract void SetGoods(JArray slots);

    /// <summary>For a shop whose answers tell, behind the goods, how often they were renewed on demand today.</summary>
    protected virtual Action<int>? CountRenewals() => null;

    /// <summary>
    /// Whether one of the hours has passed since the last renewal. Goods of unknown age are always due, and so are those from the future,
    /// which a clock that was ahead has made.
    /// </summary>
    public bool IsAutoRefresh()
    {
        if (lastTime <= 0 || lastTime > Client.System.NowTimeStamp + Lag)
            return true;
        if (RefreshTime.Count == 0)
            return false;
        var now = Client.System.NowTime;
        var latest = RefreshTime.LastOrDefault(hour => hour <= now.Hour, RefreshTime[^1] - 24);
        return lastTime < now.Date.AddHours(latest).ToTimeStamp();
    }

    /// <summary>Returns the next hour, counted from the start of today: 33 is nine o'clock tomorrow.</summary>
    public int GetNextAutoRefreshTime() => RefreshTime.FirstOrDefault(hour => hour > Client.System.NowTime.Hour, RefreshTime.FirstOrDefault() + 24);

    /// <summary>
    /// Keeps the red dot and, while somebody listens, the goods up to date. It has a timer of its own, because what asks the server must not
    /// run again at each answer.
    /// </summary>
    public void Update()
    {
        var isDue = GetFunc() is { Unlocked: true } && IsAutoRefresh();
        NotifyMark.ChangeNotify(isDue);
        if (!isDue || OnAutoRefresh == null || send)
            return;
        send = true;
        GetShopItem((success, isNew) =>
        {
            send = false;
            if (success && isNew)
                OnAutoRefresh?.Invoke();
        });
    }

    public void GetLastRefreshTime(Action<bool>? onDone) =>
        Client.DataPack.Request(module, "GetLastRefreshTime", [ID], reply => SetLastTime(reply[0].AsLong()), onDone);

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
        var count = CountRenewals();
        Client.DataPack.Request(module, "GetShopItem", [ID], reply =>
        {
            SetGoods(reply[0].AsArray());
            count?.Invoke(reply[1].AsInt());
            var time = reply[count is null ? 1 : 2].AsLong();
            isNew = lastTime != time; // Another fetch may have brought the same goods meanwhile.
            SetLastTime(time);
        }, success => onDone?.Invoke(success, isNew));
    }

    public void RefreshShopItem(Action<bool>? onDone)
    {
        if (!CanRefresh)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = CountRenewals();
        Client.DataPack.Request(module, "RefreshShopItem", [ID], reply =>
        {
            Price.Data.SetAmount(reply[0].AsInt(), null);
            SetGoods(reply[1].AsArray());
            count?.Invoke(reply[2].AsInt());
            Client.EventMgr.SendEvent(renewed, ID);
        }, onDone);
    }

    void SetLastTime(long time)
    {
        lastTime = time;
        Update();
    }

    /// <summary>Forgets the player's goods.</summary>
    public virtual void ResetInfo()
    {
        lastTime = 0;
        send = false;
        NotifyMark.Reset();
    }
}
