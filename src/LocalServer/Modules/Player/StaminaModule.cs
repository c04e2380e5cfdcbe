/*
 * Sells stamina for gems up to a daily count set by the player's VIP row, and restarts the
 * player's counters at sign-in.
 */
using Server.Game;

namespace Server.Modules;

sealed class StaminaModule : Module
{
    protected internal override void OnSignIn() => Me.RestartCounters();

    /// <summary>The price doubles after every few purchases in a day.</summary>
    public object?[] BuyStamina()
    {
        if (Me.Stamina.Value >= Tables.Misc("Stamina.LimitValue"))
            Fail(Code.AtLimit);
        var bought = Me.Today["BuyStamina"].Long();
        if (bought >= Me.Vip.Int("LimitBuyStamina"))
            Fail(Code.NoTimesLeft);
        // Whole-number division makes the price rise in steps: if _b were 3, purchases one to
        // three would cost _a and four to six twice that, until the maximum caps it.
        var price = Tables.Misc("Stamina.RechargeGemCost_a") * Math.Pow(2, bought / (long)Tables.Misc("Stamina.RechargeGemCost_b"));
        Pay(ItemKind.Gem, Math.Min(price, Tables.Misc("Stamina.RechargeGemCost_Max")));
        Me.Stamina.Add((long)Tables.Misc("Stamina.RechargeAmount"));
        return [Me.Today.Count("BuyStamina"), Amount(ItemKind.Gem), .. Me.Stamina.Now];
    }
}
