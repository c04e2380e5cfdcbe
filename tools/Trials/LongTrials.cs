/*
 * Tries the game against long pauses and against a save that has grown large. Sleep plays the tour
 * in another process and freezes it again and again until it ends. PlayForYears works in this
 * process: it fills a prepared save through one Script, closes it, then times the sign-in and the
 * requests of a second Script on the same folder. Both return null when nothing was lost.
 */
using System.Diagnostics;
using Server.Game;

namespace Trials;

/// <summary>What comes with the time: a machine that sleeps, and a save that has grown for years.</summary>
static class LongTrials
{
    public static readonly Trial[] All =
    [
        new("Sleep", "The machine sleeps at any moment of a purchase, a fight and an idle evening", Sleep),
        new("Years", "An account of years: thousands of letters, full bags, hundreds of heroes", PlayForYears),
    ];

    static string? Sleep(string folder, int time)
    {
        const int longestWake = 5000;
        using var game = new OtherProcess(OtherProcess.Walk, folder, "--feature", nameof(Tour.Sleep), "--no-pictures");
        // HasEnded is also the pause between two sleeps: it waits up to 4999 ms and returns early
        // when the process ends. The loop is left only after that end, so the exit code can be
        // read below.
        while (!game.HasEnded(Random.Shared.Next(longestWake)))
            game.Sleep(TimeSpan.FromSeconds(7)); // Longer than either side waits for a sign of life.
        return game.HasFailed ? string.Join(' ', game.Lines) : null;
    }

    static string? PlayForYears(string folder, int time)
    {
        const int requests = 60, longestAnswer = 30, longestStart = 5;
        Progress.Begin(folder);
        // This Script must be closed before the next one opens the folder. Change saves the filled
        // world before it returns.
        using (var script = new Script(folder, new FrameClock()))
            script.Change(Fill);

        var start = Stopwatch.GetTimestamp();
        // Starting the server and signing in both happen in this constructor, so signIn measures
        // them together. It must be computed before the lambda below sets start anew.
        using var later = new Script(folder, new FrameClock());
        var signIn = Stopwatch.GetElapsedTime(start).TotalSeconds;
        var quickest = Enumerable.Range(0, requests).Min(request =>
        {
            start = Stopwatch.GetTimestamp();
            later.Do(request);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }); // The others tell how busy the machine is.
        return signIn > longestStart ? $"{signIn:0} s at the start" : quickest > longestAnswer ? $"{quickest:0} ms at each request" : null;
    }

    /// <summary>
    /// Runs inside Script.Change, which holds the world's lock and saves afterwards.
    /// </summary>
    static void Fill(World world)
    {
        const int letters = 3000, entries = 500, most = 5;
        // Single throws unless the save holds exactly one player; what follows "player/" in the
        // name is the ID.
        var player = world.FindPlayer(world.Storage.Names("player/").Single()["player/".Length..])!;
        var bag = new Server.Game.Bag(player, world.Tables, world.Now, world.Chance);
        foreach (var item in world.Tables["Item"].Where(item => item.Int("TimeType") == 0))
            bag.Give(item.ID, most);
        for (var i = 0; i < letters; i++)
            Letters.Send(player, "练武台名次奖励", "练武台", "你守住了第3名，看客们的彩头都在这里。", new Pair(10200, 50));
        var guilds = world.Guilds(player.ID);
        for (var i = 0; i < entries; i++)
            guilds.Write(guilds.Of(player.ID)!, GuildLogType.GetReward, player.ID);
    }
}
