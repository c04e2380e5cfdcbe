using Server.Game;

namespace Server.Modules;

sealed class StaminaModule : Module
{
    /// <summary>A full counter stops growing. If a new level has raised its limit since, it starts again, as it does in the client.</summary>
    protected internal override void OnSignIn()
    {
        foreach (var counter in (Counter[])[Me.Stamina, Me.AdventureValue, Me.SkillPoint])
            if (counter.Start == 0)
                counter.Add(0);
    }

    /// <summary>The price doubles after every few purchases in a day.</summary>
    public object?[] BuyStamina()
    {
        if (Me.Stamina.Value >= Tables.Misc("Stamina.LimitValue"))
            Fail(Code.AtLimit);
        var bought = Me.Today["BuyStamina"].Long();
        if (bought >= Me.Vip.Int("LimitBuyStamina"))
            Fail(Code.NoTimesLeft);
        var price = Tables.Misc("Stamina.RechargeGemCost_a") * Math.Pow(2, bought / (long)Tables.Misc("Stamina.RechargeGemCost_b"));
        Pay(ItemKind.Gem, Math.Min(price, Tables.Misc("Stamina.RechargeGemCost_Max")));
        Me.Stamina.Add((long)Tables.Misc("Stamina.RechargeAmount"));
        return [Me.Today.Count("BuyStamina"), Amount(ItemKind.Gem), .. Me.Stamina.Now];
    }
}
