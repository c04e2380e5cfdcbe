namespace GameClient;

/// <summary>The adventure points that pay for boss fights. They regenerate and can be bought.</summary>
public class AdventureValue : AutoRestoreValue
{
    /// <summary>Multiplies the amount bought; values up to 1 are ignored.</summary>
    public float Bonus = 1;

    /// <summary>Points cannot be bought at or above this amount; 0 means no limit.</summary>
    public readonly int LimitValue;

    public AdventureValue(int maxValue, int restoreTime, int limitValue) : base(true, maxValue, restoreTime)
    {
        LimitValue = limitValue == 0 ? 0 : Math.Max(limitValue, maxValue);
        OnChange += _OnChange;
    }

    public bool IsReachLimit => LimitValue >= 1 && NowValue >= LimitValue;

    public int TodayBuyTimes
    {
        get => Client.System.DailyValue["BuyAdventureValue"].OptInt(0);
        set => Client.System.DailyValue["BuyAdventureValue"] = value;
    }

    public int BuyLimit => Client.Me.VIPLevel.Data.LimitBuyAdventureValue;
    public int RemainBuyTimes => BuyLimit - TodayBuyTimes;

    /// <summary>The price rises by one step with each purchase in a day.</summary>
    public int BuyGemCost => Misc("RechargeGemCost_a") * (TodayBuyTimes + 1);
    public int BuyGetAmount => Misc("RechargeAmount") is var amount && Bonus > 1 ? (int)MathF.Round(amount * Bonus) : amount;

    /// <summary>The cost of a boss fight.</summary>
    public int CostAmout => Misc("FightBossCost");

    static int Misc(string name) => Client.System.GetMiscValue<int>("AdventureValue." + name);

    public bool CanBuy => GetBuyState() == AdventureValueBuyState.CanBuy;

    public AdventureValueBuyState GetBuyState() =>
        IsReachLimit ? AdventureValueBuyState.ReachLimit
        : RemainBuyTimes < 1 ? AdventureValueBuyState.NoRemainTimes
        : Client.Me.Gem.Amount < BuyGemCost ? AdventureValueBuyState.NoGem
        : AdventureValueBuyState.CanBuy;

    public void BuyAdvValue(Action<bool>? onDone)
    {
        if (!CanBuy)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = Client.System.OnlyToday<int>(times => TodayBuyTimes = times);
        Client.DataPack.Request("AdventureValue", "BuyAdventureValue", null, reply =>
        {
            count(reply[0].AsInt());
            Client.Me.Gem.SetAmount(reply[1].AsInt(), null);
            SetValue(reply[2].AsInt(), reply[3].AsLong());
            Client.EventMgr.SendEvent(EventEnum.Player_BuyAdventureValue);
        }, onDone);
    }

    public void _OnChange(int oldValue, int newValue) => Client.EventMgr.SendEvent(EventEnum.Player_AdvValueChange, oldValue, newValue);
}
