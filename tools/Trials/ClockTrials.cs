using System.Text.Json.Nodes;
using Server.Game;

namespace Trials;

/// <summary>The machine's clock is wrong for one evening, on which the player draws once, and then right again.</summary>
static class ClockTrials
{
    const int Altar = 1, AltarWithDailyDraw = 2, DrawPrice = 20_000;

    public static readonly Trial[] All =
    [
        .. from days in (double[])[1 / 24d, 1, 30, 365, -1 / 24d, -1, -30, -365]
           select new Trial($"Clock{Told(days)}", $"The clock is wrong by {Told(days)} for one evening", (folder, _) => Play(folder, TimeSpan.FromDays(days))),
    ];

    static string Told(double days) => Math.Abs(days) < 1 ? $"{days * 24:+0;-0}h" : $"{days:+0;-0}d";

    static string? Play(string folder, TimeSpan error)
    {
        Progress.Begin(folder);
        var clock = new FrameClock();
        var before = Evening(folder, clock, draws: 0);
        clock.Skip(error);
        Evening(folder, clock, draws: 1);
        clock.Skip(-error);
        var after = Evening(folder, clock, draws: 0);
        before["gold"] -= DrawPrice;
        foreach (var (name, amount) in before)
            if (after.GetValueOrDefault(name) < amount)
                return $"{name}: {amount} have become {after.GetValueOrDefault(name)}";

        clock.Skip(TimeSpan.FromDays(7));
        using var script = new Script(folder, clock);
        return script.Ask("Altar.FreeCall", AltarWithDailyDraw) is null ? "a week later there is no free draw" : null;
    }

    /// <summary>Returns the amounts of all that the player has.</summary>
    static Dictionary<string, long> Evening(string folder, FrameClock clock, int draws)
    {
        using (var script = new Script(folder, clock))
            for (var i = 0; i < draws; i++)
                script.Ask("Altar.Call_1", Altar);
        using var again = new Script(folder, clock);
        var state = again.State;
        var letters = again.Ask("Mail.FetchMailList")![0]!.AsArray();
        var held = new Dictionary<string, long>
        {
            ["gold"] = state["Restore"]!["Gold"]!["Value"].Long(), ["experience"] = state["Restore"]!["Exp"]!["Value"].Long(),
            ["heroes"] = state["Hero"]!.AsObject().Count, ["letters"] = letters.Count,
            ["equipment"] = state["Equip"]!.AsObject().Sum(kind => kind.Value!.AsObject().Count),
            ["artifacts"] = state["Artifact"]!.AsObject().Sum(kind => kind.Value!.AsObject().Count),
        };
        foreach (var card in (string[])["MonthCard", "ExtremeCard", "StaminaCard"])
            held[card] = state[card]!["DeadLine"].Long();
        foreach (var (item, stack) in state["Bag"]!.AsObject())
            held[$"item {item}"] = stack!["Amount"].Long();
        return held;
    }
}
