/*
 * Counts the day's free and paid shakes, works out their price and gold, and sends them to the
 * server. InitInfo fills the counters, Shake replaces them with those of the reply and then raises
 * MoneyTree_Shake, and OnNewDay clears them. The VIP level sets how many shakes are allowed, while
 * price and gold depend on how many paid ones are already made. The dialogs read all this state
 * through Info.
 */
namespace GameClient;

/// <summary>Turns gems into gold: each day some free shakes, then paid ones whose price rises in steps.</summary>
public class ModMoneyTree : ClientModule
{
    public MoneyTreeInfo Info { get; private set; } = new();

    static VIPLevelData Vip => Client.Me.VIPLevel.Data;

    /// <summary>
    /// A plain difference that falls below zero when the count exceeds the VIP allowance, so the
    /// sums that build on it use Math.Max.
    /// </summary>
    public int RemainFreeShakeCount => Vip.MoneyTreeCount_Free - Info.AlreadyFreeCount;
    public int RemainPayShakeCount => Vip.MoneyTreeCount_Pay - Info.AlreadyPayCount;
    public int RemainShakeCount => RemainFreeShakeCount + RemainPayShakeCount;
    public int RemainUseCount => RemainShakeCount;
    public int ShakeCountSum => Vip.MoneyTreeCount_Free + Vip.MoneyTreeCount_Pay;
    /// <summary>
    /// Gives 0 while a free shake is left, because CostGemByShakeCount takes the free ones off
    /// first.
    /// </summary>
    public int CostGemOfShake => CostGemByShakeCount(1);

    /// <summary>The gold of the next shake, without a critical hit.</summary>
    public int BaseCoinCount => Gold(Info.AlreadyPayCount);

    /// <summary>All free shakes, or else the paid ones that are left at the present price.</summary>
    public int BatchUseCount
    {
        get
        {
            if (RemainFreeShakeCount >= 1)
                return RemainFreeShakeCount;
            // The price changes at each square number. After 5 paid shakes the step is 2 and the
            // next square is 9, so 4 are left at this price, or fewer if the allowance ends
            // sooner.
            var nextStep = Step(Info.AlreadyPayCount) + 1;
            return Math.Min(nextStep * nextStep - Info.AlreadyPayCount, RemainShakeCount);
        }
    }

    /// <summary>
    /// Free shakes don't raise the paid count, so each yields the same gold. Paid ones are summed
    /// one by one, since each raises the gold of the next.
    /// </summary>
    public int GetBatchCointCount => RemainFreeShakeCount >= 1
        ? BaseCoinCount * BatchUseCount
        : Enumerable.Range(Info.AlreadyPayCount, Math.Max(BatchUseCount, 0)).Sum(Gold);

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("MoneyTree");

    /// <summary>The gems for the next shakes, the free ones first.</summary>
    public int CostGemByShakeCount(int count) =>
        Enumerable.Range(Info.AlreadyPayCount, Math.Max(count - Math.Max(RemainFreeShakeCount, 0), 0)).Sum(Price);

    /// <summary>
    /// The square root rounded down: 0 gives 0, 1 to 3 give 1, 4 to 8 give 2, 9 to 15 give 3.
    /// </summary>
    static int Step(int paidShakes) => (int)Math.Sqrt(paidShakes);
    /// <summary>
    /// Steps 0, 1, 2 and 3 cost 1, 2, 4 and 7 times the Gem value.
    /// </summary>
    static int Price(int paidShakes) => Misc("Gem") * (Step(paidShakes) * (Step(paidShakes) + 1) / 2 + 1);
    static int Misc(string name) => Client.System.GetMiscValue<int>($"MoneyTree.{name}");

    static int Gold(int paidShakes)
    {
        var level = Client.Me.Level.NowLevel;
        return Misc("Gold_a") + level * Misc("Gold_b") + paidShakes * (Misc("Gold_c") + Misc("Gold_d") * level);
    }

    public void QueryMoneyTreeInfo(Action<bool>? onDone, Component? owner = null) => Client.DataPack.Request("Gold", "GetMoneyTreeInfo", null, reply =>
    {
        // Takes only the time and the whole log from the reply; the day's counters come from
        // InitInfo and Shake.
        Info.LastGetCoinTime = reply[2].AsLong();
        Info.SetLogs(reply[3].AsArray(), MoneyTreeLogType.Sum);
    }, onDone, owner: owner);

    public void ShakeMoneyTreeFree(int shakeNum, Action<bool>? onDone = null) => Shake("Shake_Free", MoneyTreeLogType.Free, shakeNum, onDone);
    public void ShakeMoneyTreePay(int shakeNum, Action<bool>? onDone = null) => Shake("Shake_Pay", MoneyTreeLogType.Pay, shakeNum, onDone);

    void Shake(string action, MoneyTreeLogType type, int shakeNum, Action<bool>? onDone) => Client.DataPack.Request("Gold", action, [shakeNum], reply =>
    {
        // Must come first, because the test of the day below looks at the last entry of Logs,
        // which this call has just added.
        Info.SetLogs(reply[0].AsArray(), type);
        Client.Me.Gold.SetValue(value: reply[1].AsLong(), restoreStart: reply[2].AsLong());
        if (type == MoneyTreeLogType.Pay)
            Client.Me.Gem.SetAmount(reply[7].AsInt(), null);

        // An answer that was lost before five o'clock may be repeated after it. Its counts are those of the day before.
        if (Info.Logs is [.., { Time: var time }] && time < Client.System.Day.Start)
            return;
        Info.AccumulatedGold = reply[3].AsInt();
        if (type == MoneyTreeLogType.Free)
            Info.AlreadyFreeCount = reply[4].AsInt();
        else
            Info.AlreadyPayCount = reply[4].AsInt();
        // Sent after the counters are set, since MoneyTreeDialog reads them in its handler.
        // Listeners rely on the order of the arguments: count, then type.
        Client.EventMgr.SendEvent(EventEnum.MoneyTree_Shake, shakeNum, type);
    }, onDone);

    /// <summary>
    /// Replaces the object, so read Info through the module each time instead of keeping a
    /// reference.
    /// </summary>
    public override void ResetInfo() => Info = new();

    public override void InitInfo(JObject json)
    {
        var today = json["Today"].OptObject()["MoneyTree"].OptObject();
        Info.AlreadyFreeCount = today["FreeCount"].OptInt(0);
        Info.AlreadyPayCount = today["PayCount"].OptInt(0);
        Info.AccumulatedGold = today["AccumulatedGold"].OptInt(0);
        if (Client.Item.FindItemByType(ItemType.RewardGold) is { } gold)
            gold.GetWayInfo.DroppedInMoneyTree = true;
    }

    /// <summary>
    /// Clears only the counters; the logs and the last time stay.
    /// </summary>
    public override void OnNewDay() => Info.AlreadyFreeCount = Info.AlreadyPayCount = Info.AccumulatedGold = 0;
}
