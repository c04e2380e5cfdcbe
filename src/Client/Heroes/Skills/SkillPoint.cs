/*
 * Keeps the regenerating total of skill points and sells more of them for gems. GetBuyState weighs
 * the total, the gem balance and the price, which depends on the day's purchases. BuySkillPoint
 * asks it first, then sends the request and takes the purchase count, gems and total from the
 * reply.
 */
namespace GameClient;

/// <summary>The points that pay for skill levels. They regenerate and can be bought.</summary>
public class SkillPoint : AutoRestoreValue
{
    const string Bought = "Hero_BuySkillPoint";

    public SkillPoint(int maxValue, int restoreTime) : base(false, maxValue, restoreTime) =>
        OnChange += (old, now) => Client.EventMgr.SendEvent(EventEnum.Hero_SkillPointChange, old, now);

    public SystemFunc? GetBuyFunc() => Client.FuncMgr.GetFunc("Hero.BuySkillPoint");

    /// <summary>
    /// Reads as 0 when nothing is stored for the day. BuyGemCost shifts its base price left by this
    /// count divided by the step, in whole numbers: with base 10 and step 3, purchases 0 to 2 give
    /// 10 and 3 to 5 give 20.
    /// </summary>
    public int TodayBuyTimes
    {
        get => Client.System.DailyValue[Bought].OptInt(0);
        set => Client.System.DailyValue[Bought] = value;
    }

    /// <summary>The price doubles after every few purchases in a day.</summary>
    public int BuyGemCost => Misc("SpRechargeGemCost_a") << TodayBuyTimes / Misc("SpRechargeGemCost_b");
    public int BuySpAmount => Misc("SpRechargeAmount");

    static int Misc(string name) => Client.System.GetMiscValue<int>("Hero." + name);

    /// <summary>
    /// A maximum below 1 does not count as a limit.
    /// </summary>
    public bool IsReachLimit => MaxValue >= 1 && NowValue >= MaxValue;
    public bool IsShowBuyBtn => GetBuyState() != SkillPointBuyState.WillOverflow;
    public bool CanBuy => GetBuyState() == SkillPointBuyState.CanBuy;

    /// <summary>
    /// Overflow is tested before gems, and a purchase must fit whole: with a maximum of 20 and 5
    /// points per purchase, 15 points still allow it and 16 do not.
    /// </summary>
    public SkillPointBuyState GetBuyState() =>
        MaxValue < NowValue + BuySpAmount ? SkillPointBuyState.WillOverflow
        : Client.Me.Gem.Amount < BuyGemCost ? SkillPointBuyState.NoGem
        : SkillPointBuyState.CanBuy;

    public void BuySkillPoint(Action<bool>? onDone)
    {
        if (!CanBuy)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = Client.System.OnlyToday<int>(times => TodayBuyTimes = times);
        Client.DataPack.Request("Hero", "BuySkillPoint", null, reply =>
        {
            count(reply[0].AsInt());
            Client.Me.Gem.SetAmount(reply[1].AsInt(), null);
            SetValue(reply[2].AsInt(), reply[3].AsLong());
            Client.EventMgr.SendEvent(EventEnum.Hero_BuySkillPoint);
        }, onDone);
    }
}
