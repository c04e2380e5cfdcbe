using System.Diagnostics;

namespace Trials;

/// <summary>The game is played on a server that means harm, or among players who do.</summary>
static class HarmTrials
{
    const long MostMemory = 1500L << 20;

    /// <summary>How long the harm lasts, and how long a game may take to close.</summary>
    static readonly TimeSpan duration = TimeSpan.FromSeconds(10), patience = TimeSpan.FromSeconds(20);

    public static readonly Trial[] All = [.. from harm in Harm.All select new Trial($"Harm-{harm.Name}", $"{harm.What}; then the server is sound again", (folder, _) => Play(folder, harm))];

    static string? Play(string folder, Harm harm)
    {
        using var server = new HarmfulServer(Path.Combine(folder, "server")) { Harm = harm };
        var data = Path.Combine(folder, "data");
        using (var game = new OtherProcess([OtherProcess.Visitor, data, server.Address, .. harm.IsSeen ? [Visitor.InWindow] : Array.Empty<string>()]))
        {
            game.Await(lines => harm.InCity is null ? server.HasHarmed : lines.Contains(Visitor.InCity));
            var harming = harm.InCity?.Invoke(server);
            if (Watch(game, duration) is { } lost)
                return lost;
            if (harming is { Exception.InnerException: InvalidOperationException failure })
                throw failure;
        }
        server.Harm = null;
        using var next = new OtherProcess(OtherProcess.Visitor, data, server.Address);
        try
        {
            next.Await(lines => lines.Contains(Visitor.InCity));
        }
        catch (InvalidOperationException)
        {
            return "the way into the game";
        }
        return Watch(next, TimeSpan.Zero);
    }

    /// <summary>Looks at the game for a while and then closes it.</summary>
    static string? Watch(OtherProcess game, TimeSpan duration)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < duration; Thread.Sleep(100))
        {
            if (game.HasEnded(0))
                return "the game, which has crashed";
            if (game.Memory > MostMemory)
                return $"{game.Memory >> 20} MB of memory";
        }
        game.Write("close");
        return game.HasEnded((int)patience.TotalMilliseconds) ? null : "the game, which does not even close";
    }
}
