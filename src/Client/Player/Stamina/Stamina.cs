/*
 * Adds the daily purchase to a value that restores itself. Price, amount and limits are computed
 * at each read from misc values, the VIP level and today's count, so they follow changes without a
 * refresh. GetBuyState decides whether a purchase may go ahead, and BuyStamina takes the new
 * totals from the server's reply.
 */
namespace GameClient;

/// <summary>The stamina that pays for forging and similar actions. It regenerates and can be bought.</summary>
public class Stamina : HookRestoreValue
{
    /// <summary>Multiplies the amount bought; values up to 1 are ignored.</summary>
    public float Bonus = 1;

    public Stamina(JObject? json, int restoreValue)
    {
        Init(json, restoreValue);
        OnChange += (old, now) => Client.EventMgr.SendEvent(EventEnum.Player_StaminaChange, old, now);
    }

    public override long MaxValue => Limits.MaxStamina(Client.Me.Level.Data.MaxStamina, Client.Me.VIPLevel.Data.MaxStamina);

    /// <summary>Stamina cannot be bought at or above this amount.</summary>
    public int StaminaLimit => Client.System.GetMiscValue<int>("Stamina.LimitValue");
    public bool IsReachLimit => NowValue >= StaminaLimit;

    public int TodayBuyTimes
    {
        get => Client.System.DailyValue["BuyStamina"].OptInt(0);
        set => Client.System.DailyValue["BuyStamina"] = value;
    }

    public int BuyLimit => Client.Me.VIPLevel.Data.LimitBuyStamina;
    public int RemainBuyTimes => BuyLimit - TodayBuyTimes;

    /// <summary>The price doubles after every few purchases in a day.</summary>
    public int BuyGemCost
    {
        get
        {
            // The integer division makes the price climb in steps. With first 50, steps 3 and max
            // 150, purchases 1 to 3 of a day cost 50, 4 to 6 cost 100, and later ones 150 instead
            // of 200. steps must not be 0.
            var (first, steps, max) = (Cost("a"), Cost("b"), Cost("Max"));
            return (int)MathF.Ceiling(MathF.Min(MathF.Abs(first * MathF.Pow(2, TodayBuyTimes / steps)), max));
        }
    }

    static int Cost(string part) => Client.System.GetMiscValue<int>("Stamina.RechargeGemCost_" + part);

    public int BuyStaAmount
    {
        get
        {
            var amount = Client.System.GetMiscValue<int>("Stamina.RechargeAmount");
            // MathF.Round takes halves to the even number: a Bonus of 1.5 on 15 gives 22.5 and so
            // 22.
            return Bonus > 1 ? (int)MathF.Round(Bonus * amount) : amount;
        }
    }

    public bool CanBuy => GetBuyState() == StaminaBuyState.CanBuy;

    /// <summary>
    /// The first obstacle wins, so gems are reported missing only when neither the limit nor the
    /// day's count stands in the way.
    /// </summary>
    public StaminaBuyState GetBuyState() =>
        IsReachLimit ? StaminaBuyState.ReachLimit
        : RemainBuyTimes < 1 ? StaminaBuyState.NoRemainTimes
        : Client.Me.Gem.Amount < BuyGemCost ? StaminaBuyState.NoGem
        : StaminaBuyState.CanBuy;

    public void BuyStamina(Action<bool>? onDone)
    {
        if (!CanBuy)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = Client.System.OnlyToday<int>(times => TodayBuyTimes = times);
        Client.DataPack.Request("Stamina", "BuyStamina", null, reply =>
        {
            // Count and gems are stored before the stamina, so that a listener to the stamina
            // change already reads the new price and purchase count.
            count(reply[0].AsInt());
            Client.Me.Gem.SetAmount(reply[1].AsInt(), null);
            SetValue(reply[2].AsLong(), reply[3].AsLong());
            Client.EventMgr.SendEvent(EventEnum.Player_BuyStamina);
        }, onDone);
    }
}
