/*
 * Plays the fights numbered 1 to 1000 in one client and reports how many had no end, how many
 * errors were logged and how much memory stayed. An error during a fight is counted by the log
 * handler, which also prints the fighters of that moment.
 */
namespace Benchmarks;

/// <summary>Checks that a thousand random fights all end and leave nothing behind.</summary>
sealed class RandomFights : IBenchmark
{
    const int Count = 1000, Warm = 100;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        var (won, stuck, errors) = (0, 0, 0);
        RandomFight? fight = null;
        Log.Written += Note;
        long heap = 0;
        for (var number = 1; number <= Count; number++)
        {
            fight = new(number);
            var end = fight.Win();
            won += end == true ? 1 : 0;
            if (end is null)
            {
                stuck++;
                Console.Error.WriteLine($"Fight {number} has no end: {fight.Story}");
            }
            // What the first 100 fights load once is left out, so the growth is divided by the
            // other 900.
            if (number == Warm)
                heap = GC.GetTotalMemory(true);
        }
        Log.Written -= Note;
        yield return new($"{Count} fights, {won} won: without an end", $"{stuck}", "0");
        yield return new("… errors", $"{errors}", "0");
        yield return new("… memory that each leaves", $"{(GC.GetTotalMemory(true) - heap) / 1024f / (Count - Warm):0.0} KB", "1 KB");
        client.Object.DestroyNow();

        void Note(LogLine line)
        {
            if (line.Level < LogLevel.Error)
                return;
            errors++;
            Console.Error.WriteLine($"In a fight of {fight?.Story}");
        }
    }
}
