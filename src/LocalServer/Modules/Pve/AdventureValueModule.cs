/*
 * Sells adventure value for gems, within a cap on the amount held and a daily count set by the VIP
 * row.
 */
using Server.Game;

namespace Server.Modules;

sealed class AdventureValueModule : Module
{
    /// <summary>The price rises by one step with each purchase in a day.</summary>
    public object?[] BuyAdventureValue()
    {
        if (Me.AdventureValue.Value >= Math.Max(Tables.Misc("AdventureValue.LimitValue"), Me.Vip.Int("MaxAdventureValue")))
            Fail(Code.AtLimit);
        var bought = Me.Today["BuyAdventureValue"].Long();
        if (bought >= Me.Vip.Int("LimitBuyAdventureValue"))
            Fail(Code.NoTimesLeft);
        // The count is read before this purchase is added, so the third of a day has bought at 2
        // and costs three times _a.
        Pay(ItemKind.Gem, Tables.Misc("AdventureValue.RechargeGemCost_a") * (bought + 1));
        Me.AdventureValue.Add((long)Tables.Misc("AdventureValue.RechargeAmount"));
        return [Me.Today.Count("BuyAdventureValue"), Amount(ItemKind.Gem), .. Me.AdventureValue.Now];
    }
}
