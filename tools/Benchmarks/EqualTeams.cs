/*
 * Plays mirrored arena fights at four levels and reports the spread of their lengths beside the
 * intended seconds. Both teams are made from the same level and seed, which also seeds the fight,
 * so the sides start equal and each seed gives another pairing.
 */
using GameClient;

namespace Benchmarks;

/// <summary>How long arena fights last in which a usual team meets its own copy.</summary>
sealed class EqualTeams : IBenchmark
{
    const int FightsPerLevel = 15;

    static readonly (int Level, int Seconds)[] intended = [(10, 25), (30, 40), (60, 65), (100, 85)];

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        Client.Analytics.Active = false;
        IdleFight.SignIn(client);
        foreach (var (level, seconds) in intended)
        {
            var lengths = Enumerable.Range(0, FightsPerLevel).Select(seed => ArenaFight.Play(UsualTeams.Make(level, seed), UsualTeams.Make(level, seed), seed).Seconds).ToList();
            // The same test by which ArenaFight.Play reports a winner of 0.
            var undecided = lengths.Count(length => length >= Client.Arena.TimeLimit);
            yield return new($"arena, level {level}: seconds; {undecided} of {lengths.Count} run out of time", UsualTeams.Spread(lengths), $"about {seconds}");
        }
        client.Object.DestroyNow();
    }
}
