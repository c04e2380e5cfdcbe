/*
 * Keeps one altar's draw counts and free-draw clock, tells which draws are possible, and sends
 * them to the server. The free and paid draws go through Draw, which either refuses without a
 * request or lets a receive function read the reply by position, apply it to the player's state
 * and return the rewards. GetFreeState loads the values on which the free-draw properties rest,
 * and Update passes the outcome to the red dot.
 */
namespace GameClient;

/// <summary>The player's state at one altar, and the draws. The server decides every result.</summary>
public class AltarInfo(AltarData data)
{
    const int HundredAltar = 1;

    public readonly AltarData Data = data;
    public readonly NotifyMark NotifyMark = new();

    /// <summary>Gets the new amount of the currency after a paid draw.</summary>
    public Action<int>? BackShow;

    /// <summary>The server time of the last free draw, or 0.</summary>
    public long LastFreeTime;

    /// <summary>The single draws since the last guaranteed prize.</summary>
    public int TotalCallCount_1;
    public bool IsFirstCall_1;
    public bool IsFirstCall_10;

    /// <summary>
    /// Kept in the daily values under a key such as "Altar_2_FreeCall" for the altar with ID 2; a
    /// missing value counts as 0.
    /// </summary>
    public int TodayFreeCalled
    {
        get => Client.System.DailyValue[FreeCallKey].OptInt(0);
        set => Client.System.DailyValue[FreeCallKey] = value;
    }

    string FreeCallKey { get; } = $"Altar_{data.ID}_FreeCall";
    string FuncName { get; } = $"Altar.{data.ID}";

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc(FuncName);

    /// <summary>
    /// A missing function counts as locked, which rules out free and paid draws alike.
    /// </summary>
    bool IsUnlocked => GetFunc() is { Unlocked: true };

    public bool HasFreeChance => IsUnlocked && (Data.FreeLimit > 0 || Data.FreeCD > 0);
    /// <summary>
    /// With a limit of 3 and 1 draw used, 2 are left. Without a limit, Sign gives 1 if there is a
    /// waiting time and 0 if there is none, so an altar with neither offers no free draw.
    /// </summary>
    public int RemainFreeTimes => Data.FreeLimit == 0 ? Math.Sign(Data.FreeCD) : Math.Max(0, Data.FreeLimit - TodayFreeCalled);

    /// <summary>Seconds until the next free draw; 0 also when none is left today.</summary>
    public int FreeCDTime =>
        RemainFreeTimes <= 0 || LastFreeTime == 0 ? 0 : (int)Math.Max(0, Data.FreeCD - (Client.System.NowTimeStamp - LastFreeTime));

    /// <summary>The hundred-draw takes the place of the single and the free draw.</summary>
    public bool IsOpenCall100 => Data.ID == HundredAltar && Client.Me.Level.Level >= Client.System.GetMiscValue<int>("Altar.HundredRequireLevel");

    /// <summary>
    /// FreeCDTime is also 0 when no draw is left, so RemainFreeTimes has to be tested beside it.
    /// With a FreeCD of 600 and a free draw 100 seconds ago, 500 seconds remain and this is false.
    /// </summary>
    public bool CanFreeCall => IsUnlocked && RemainFreeTimes >= 1 && !IsOpenCall100 && FreeCDTime < 1;
    public bool CanCall_1 => CanPay(Data.Call_1);
    public bool CanCall_10 => CanPay(Data.Call_10);
    public bool CanCall_100 => CanPay(Data.Call_100);

    bool CanPay(AltarCall call) => IsUnlocked && Data.Currency.NowAmount >= call.GetDiscountCost();

    /// <summary>Lights the red dot while a free draw is available.</summary>
    public void Update()
    {
        // Tests the function of the altars as a whole, not this altar's own; while it is locked,
        // the mark keeps its last state.
        if (Client.Altar.GetFunc() is { Unlocked: true })
            NotifyMark.ChangeNotify(CanFreeCall);
    }

    /// <summary>The prizes in three lists: heroes, soul stones and other items.</summary>
    public List<List<ItemData>> GetDisplayItemList()
    {
        // Distinct is needed because one item may stand in several prize rows of the same altar.
        var prizes = Client.Altar.GetAltarItemEnumrator().Where(prize => prize.Altar == this).Select(prize => prize.Item).Distinct().ToList();
        var heroes = prizes.OfType<RewardHero>()
            .OrderByDescending(item => item.Hero!.InitRank).ThenBy(item => item.Hero!.Career.ID).ThenBy(item => item.Hero!.ID);
        var others = prizes.Where(item => item is not (RewardHero or SoulStone))
            .OrderByDescending(item => item.Grade).ThenByDescending(item => item.ItemType).ThenByDescending(item => item.SellingPrice).ThenBy(item => item.ID);
        return [[.. heroes], [.. prizes.OfType<SoulStone>()], [.. others]];
    }

    public void GetFreeState(Action<bool>? onDone) => Client.DataPack.Request("Altar", "GetFreeState", [Data.ID], reply =>
    {
        LastFreeTime = reply[0].AsLong();
        TodayFreeCalled = reply[1].AsInt();
        TotalCallCount_1 = reply[2].AsInt();
        IsFirstCall_1 = reply[3].OptBool(false);
        IsFirstCall_10 = reply[4].OptBool(false);
        // Has to follow the assignments, because CanFreeCall reads them.
        Update();
    }, onDone);

    public void FreeCall(Action<bool, RewardItemInfo?>? onDone)
    {
        // Created before the request goes out, so whatever OnlyToday ties the write to is settled
        // when the draw is sent, not when the reply arrives.
        var count = Client.System.OnlyToday<int>(draws => TodayFreeCalled = draws);
        Draw("FreeCall", CanFreeCall, onDone, reply =>
        {
            LastFreeTime = reply[0].AsLong();
            count(reply[1].AsInt());
            var reward = new RewardItemInfo(reply[2].AsArray());
            Client.Bag.ApplyItemAmount(reply[3].GetArray(), [reward]);
            TotalCallCount_1 = reply[4].OptInt(0);
            Client.EventMgr.SendEvent(EventEnum.Altar_FreeCall, Data.ID, 1);
            Client.EventMgr.SendEvent(EventEnum.Task_AltarCall);
            Update();
            return reward;
        });
    }

    public void Call_1(Action<bool, RewardItemInfo?>? onDone) => Draw("Call_1", CanCall_1, onDone, reply =>
    {
        // The reply carries the new balance, not the cost. It must be stored before BackShow runs,
        // which is given NowAmount.
        SetCurrency(reply[0]);
        var reward = new RewardItemInfo(reply[1].AsArray());
        Client.Bag.ApplyItemAmount(reply[2].GetArray(), [reward]);
        TotalCallCount_1 = reply[3].OptInt(0);
        Client.Me.Score.SetAmount(reply[4].OptInt(0), null);
        Client.EventMgr.SendEvent(EventEnum.Altar_Call_1, Data.ID, 1);
        BackShow?.Invoke(Data.Currency.NowAmount);
        return reward;
    });

    public void Call_10(Action<bool, List<RewardItemInfo>?>? onDone) => Draw("Call_10", CanCall_10, onDone, ReceiveMany);

    /// <summary>For tasks it counts as one ten-draw.</summary>
    public void Call_100(Action<bool, List<RewardItemInfo>?>? onDone) => Draw("Call_100", CanCall_100, onDone, ReceiveMany);

    List<RewardItemInfo> ReceiveMany(JArray reply)
    {
        SetCurrency(reply[0]);
        var rewards = RewardItemInfo.ReadRewards(reply[1].AsArray());
        Client.Bag.ApplyItemAmount(reply[2].GetArray(), rewards);
        Client.EventMgr.SendEvent(EventEnum.Altar_Call_10, Data.ID, 10);
        Client.Me.Score.SetAmount(reply[3].OptInt(0), null);
        BackShow?.Invoke(Data.Currency.NowAmount);
        return rewards;
    }

    void SetCurrency(JToken amount)
    {
        // Gold arrives as a pair of numbers, other currencies as a single one.
        if (Data.Currency.ItemType == ItemType.RewardGold)
            Client.Me.Gold.SetValue(amount[0].AsLong(), amount[1].AsLong());
        else
            Data.Currency.SetAmount(amount.AsInt(), null);
    }

    /// <summary>
    /// Two callbacks share the local result: the reply handler fills it and the completion handler
    /// passes it on, so it stays null if no reply was handled. A draw that is not allowed calls
    /// onDone at once with false and null.
    /// </summary>
    void Draw<T>(string action, bool isAllowed, Action<bool, T?>? onDone, Func<JArray, T> receive) where T : class
    {
        T? drawn = null;
        if (isAllowed)
            Client.DataPack.Request("Altar", action, [Data.ID], reply => drawn = receive(reply), success => onDone?.Invoke(success, drawn));
        else
            onDone?.Invoke(false, null);
    }
}
