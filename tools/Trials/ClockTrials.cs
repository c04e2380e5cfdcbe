using System.Text.Json.Nodes;
using Server.Game;

namespace Trials;

/// <summary>The machine's clock is wrong for some evenings, on which the player plays, and then right again.</summary>
static class ClockTrials
{
    const int Altar = 1, AltarWithDailyDraw = 2, DrawPrice = 20_000, DaysAway = 35;

    public static readonly Trial[] All =
    [
        .. from days in (double[])[8 / 24d, 1, 6, 14, 30, 50, 365, -8 / 24d, -1, -6, -14, -30, -365]
           select new Trial($"Clock{Told(days)}", $"The clock is wrong by {Told(days)} for one evening", (folder, _) => Play(folder, TimeSpan.FromDays(days), evenings: 1)),
        .. from days in (double[])[14, 365, -14, -365]
           select new Trial($"Clock{Told(days)}-Twice", $"The clock is wrong by {Told(days)} for two evenings", (folder, _) => Play(folder, TimeSpan.FromDays(days), evenings: 2)),
        new("Away", "The player stays away for five weeks", StayAway),
    ];

    static string Told(double days) => Math.Abs(days) < 1 ? $"{days * 24:+0;-0}h" : $"{days:+0;-0}d";

    static string? Play(string folder, TimeSpan error, int evenings)
    {
        Progress.Begin(folder);
        var clock = new FrameClock();
        var before = Evening(folder, clock, draws: 0);
        clock.Skip(error);
        var shown = before;
        for (var evening = 0; evening < evenings; evening++)
        {
            shown = Evening(folder, clock, draws: 1);
            if (evening > 0)
                clock.Skip(TimeSpan.FromDays(1));
        }
        clock.Skip(-error);
        var after = Evening(folder, clock, draws: 0);
        before["gold"] -= evenings * DrawPrice;
        foreach (var (name, amount) in before)
            if (after.GetValueOrDefault(name) < amount)
                return $"{name}: {amount} have become {after.GetValueOrDefault(name)}";

        // What grows by itself is not taken back either.
        foreach (var name in (string[])["gold", "level"])
            if (after[name] < shown[name])
                return $"{name}: {shown[name]} have become {after[name]} with the right clock";

        clock.Skip(TimeSpan.FromDays(1));
        using var script = new Script(folder, clock);
        return script.Ask("System.TimeStamp")![0].Long() != clock.GetUtcNow().ToUnixTimeSeconds() ? "the right date"
            : script.Ask("Altar.FreeCall", AltarWithDailyDraw) is null ? "the next day's free draw"
            : null;
    }

    static string? StayAway(string folder, int time)
    {
        Progress.Begin(folder);
        var clock = new FrameClock();
        clock.Skip(TimeSpan.FromDays(DaysAway));
        using var script = new Script(folder, clock);
        return script.Ask("System.TimeStamp")![0].Long() == clock.GetUtcNow().ToUnixTimeSeconds() ? null : "what the heroes have earned meanwhile";
    }

    /// <summary>Returns the amounts of all that the player has.</summary>
    static Dictionary<string, long> Evening(string folder, FrameClock clock, int draws)
    {
        using (var script = new Script(folder, clock))
            for (var i = 0; i < draws; i++)
            {
                script.Ask("Altar.Call_1", Altar);
                script.Ask("Altar.FreeCall", AltarWithDailyDraw);
            }
        using var again = new Script(folder, clock);
        var state = again.State;
        var letters = again.Ask("Mail.FetchMailList")![0]!.AsArray();
        var held = new Dictionary<string, long>
        {
            ["gold"] = state["Restore"]!["Gold"]!["Value"].Long(), ["experience"] = state["Restore"]!["Exp"]!["Value"].Long(),
            ["level"] = state["Player"]!["Level"].Long(), ["heroes"] = state["Hero"]!.AsObject().Count, ["letters"] = letters.Count,
            ["signed days"] = again.Ask("SignIn.RefreshSignIn")![1].Long(),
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
