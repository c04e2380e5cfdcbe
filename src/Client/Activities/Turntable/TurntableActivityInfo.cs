namespace GameClient;

/// <summary>A wheel of prizes. Each spin has its own price, and the server chooses the prize.</summary>
public class TurntableActivityInfo : ActivityInfoBase
{
    const string DailyKey = "Turn";

    public readonly string Detail;

    /// <summary>The prizes by slot.</summary>
    public readonly List<RewardItemInfo> CanGetItems;

    /// <summary>The price of each spin in turn.</summary>
    public readonly List<ItemAmount> BuyInfos;

    /// <summary>The spins allowed at each VIP level. The last entry also holds for higher levels.</summary>
    public readonly List<int> VipLimit;
    public readonly TurntableLimitType LimitType;

    int _HasBuyTimes;

    public TurntableActivityInfo(JObject json, int hasBuyTimes)
    {
        InitInfo(json);
        Type = ActivityType.Turntable;
        Detail = json["Description"].OptString();
        LimitType = json["LimitType"].OptEnum(TurntableLimitType.Normal);
        CanGetItems = RewardItemInfo.ReadRewards(json["Items"].OptArray());
        VipLimit = [.. json["VipLimit"].AsString().Split(',').Select(limit => int.Parse(limit))];
        BuyInfos = ItemAmount.ReadAmounts(json["Cost"].OptArray());
        HasBuyTimes = hasBuyTimes;
        ExecLua();
        Advertise(CanGetItems);
    }

    public int HasBuyTimes
    {
        get => LimitType == TurntableLimitType.Daily ? Client.System.DailyValue[DailyKey].OptInt(0) : _HasBuyTimes;
        set
        {
            if (LimitType == TurntableLimitType.Daily)
                Client.System.DailyValue[DailyKey] = value;
            else
                _HasBuyTimes = value;
        }
    }

    public int MaxBuyTimes => BuyInfos.Count;
    public bool IsSoldOut => HasBuyTimes >= MaxBuyTimes;
    public int NowMaxBuyTimes => VipLimit[Math.Min(Client.Me.VIPLevel.Level, VipLimit.Count - 1)];
    public int RemainBuyTimes => NowMaxBuyTimes - HasBuyTimes;
    public bool IsInTime => IsBegin;
    public bool CanBuy => GetBuyState() == TurntableBuyState.CanBuy;

    /// <summary>The price of the next spin, or of the last one when all are used.</summary>
    public ItemAmount? NowBuyInfo => BuyInfos.ElementAtOrDefault(Math.Min(HasBuyTimes, MaxBuyTimes - 1));

    bool IsRMB => NowBuyInfo?.Data.ItemType == ItemType.RMB;

    public TurntableBuyState GetBuyState() =>
        NowBuyInfo is not { } price ? TurntableBuyState.None
        : IsSoldOut ? TurntableBuyState.SoldOut
        : !IsRMB && price.Data.NowAmount < price.Amount ? TurntableBuyState.NoCurrency
        : IsRMB && !Client.IAP.IsPayable(price.Amount) ? TurntableBuyState.PayNotEnabled
        : IsRMB && Client.IAP.PayPlugin.IsPaying ? TurntableBuyState.IsPaying
        : !IsForever && !IsInTime ? TurntableBuyState.OutDate
        : HasBuyTimes < NowMaxBuyTimes ? TurntableBuyState.CanBuy
        : TurntableBuyState.NeedVipLevel;

    /// <summary>Returns the first slot that holds this prize, or the number of slots when none does.</summary>
    public int GetItemIndex(RewardItemInfo? info) =>
        info is null ? 0 : CanGetItems.TakeWhile(slot => slot.Data != info.Data || slot.Amount != info.Amount).Count();

    /// <param name="onDone">Whether the wheel was spun, and the slot won.</param>
    public void Buy(Action<bool, int>? onDone)
    {
        if (!CanBuy)
            onDone?.Invoke(false, -1);
        else if (IsRMB)
            _Pay(onDone);
        else
            _Buy(onDone);
    }

    void _Buy(Action<bool, int>? onDone)
    {
        var currency = NowBuyInfo!.Data;
        RewardItemInfo? prize = null;
        var count = SpinCounter();
        Client.DataPack.Request("Turn", "Turn", [ID], reply =>
        {
            if (currency.ItemType == ItemType.RewardGold)
                Client.Me.Gold.SetValue(reply[0][0].AsLong(), reply[0][1].AsLong());
            else
                currency.SetAmount(reply[0][1].AsInt(), null);
            count(reply[4].AsInt());
            prize = Receive(prize: reply[1], changes: reply[2]);
        }, success => onDone?.Invoke(success, GetItemIndex(prize)));
    }

    void _Pay(Action<bool, int>? onDone)
    {
        RequestOrder((_, order) =>
        {
            if (order is null)
                onDone?.Invoke(false, -1);
            else
                Client.IAP.PayPlugin.Pay(order, Collect);
        });

        // The platform may report a failure for a payment that went through, so the prize is asked for in both cases.
        void Collect(bool paid)
        {
            if (!paid)
                onDone?.Invoke(false, -1);
            GetReward((claimed, prize) => onDone?.Invoke(paid && claimed, GetItemIndex(prize)), silent: !paid);
        }
    }

    public void RequestOrder(Action<bool, PayOrderReq?> onDone) =>
        Client.IAP.RequestOrder("Turn", "RequestOrder", [ID], "Turntable::RequestOrder order id = {0} not found!", onDone);

    /// <summary>Claims the prize of a spin that was paid with real money.</summary>
    public void GetReward(Action<bool, RewardItemInfo?>? onDone, bool silent = false)
    {
        Client.IAP.VerifyOrder(null);
        RewardItemInfo? prize = null;
        var count = SpinCounter();
        Client.DataPack.Request("Turn", "GetReward", null, reply =>
        {
            count(reply[2].AsInt());
            prize = Receive(prize: reply[0], changes: reply[1]);
        }, success => onDone?.Invoke(success, prize), silent);
    }

    Action<int> SpinCounter()
    {
        Action<int> count = spins => HasBuyTimes = spins;
        return LimitType == TurntableLimitType.Daily ? Client.System.OnlyToday(count) : count;
    }

    RewardItemInfo Receive(JToken prize, JToken changes)
    {
        // The bag gets a copy, because it rewrites the line of a hero whom the player owns already.
        var won = new RewardItemInfo(prize.AsArray());
        Client.Bag.ApplyItemAmount(changes.GetArray(), [new(won)]);
        Client.EventMgr.SendEvent(EventEnum.System_TurntableBuy, HasBuyTimes);
        return won;
    }

    public void Release() => Withdraw(CanGetItems);
}
