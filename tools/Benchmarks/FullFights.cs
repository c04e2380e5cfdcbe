/*
 * Plays forty numbered random fights to their end and compares the game time that passed with the
 * work that Program.Work measured.
 */
namespace Benchmarks;

/// <summary>Fights of five against ten at 60 steps a second, without drawing.</summary>
sealed class FullFights : IBenchmark
{
    const int Count = 40;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        var played = 0.0;
        var worked = 0.0;
        for (var number = 1; number <= Count; number++)
        {
            var fight = new RandomFight(number, isFull: true);
            var from = Time.Now;
            worked += Program.Work(() => fight.Win(1 / 60f));
            played += Time.Now - from;
        }
        // Time.Now counts seconds and the work is in milliseconds, hence the factor: 60 s played
        // in 1000 ms give 60 times.
        yield return new($"{Count} fights of 5 against 10, beside real time", $"{played * 1000 / worked:0} times", "50 times");
        client.Object.DestroyNow();
    }
}
