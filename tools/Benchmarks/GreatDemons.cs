/*
 * Fights stages 1010, 1020 and so on to 1080, six times each, and reports wins, fallen heroes and
 * the spread of lengths. A seed chooses both the team and the course of its fight, and Team finds
 * the level at which that team is strong enough.
 */
using GameClient;

namespace Benchmarks;

/// <summary>Fights the great demon at the end of each isle with usual teams of the power that the stage advises.</summary>
sealed class GreatDemons : IBenchmark
{
    const int Teams = 6;

    public bool RunsByDefault => false;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        for (var stage = 1010; stage <= 1080; stage += 10)
        {
            var map = Client.Campaign[stage]!.Data;
            // Kept as a list because the row reads it three times, and a lazy query would fight
            // again each time.
            var fights = Enumerable.Range(1, Teams).Select(seed => Fights.Fight(stage, Team(map, seed), (ulong)seed)).ToList();
            yield return new($"{stage} {map.MapName}: {fights.Count(fight => fight.Ending == "won")} of {Teams} won, fell {string.Join(' ', fights.Select(fight => fight.Fallen))}",
                $"{UsualTeams.Spread(fights.Select(fight => fight.Seconds))} s", "30 to 47 s");
        }
        client.Object.DestroyNow();
    }

    /// <summary>
    /// Raises the level from 5 with the same seed until the summed power reaches the advised share,
    /// or stops at level 100 even if it does not.
    /// </summary>
    internal static List<HeroInfo> Team(CampaignData map, int seed)
    {
        for (var level = 5; ; level++)
        {
            var team = UsualTeams.Make(level, seed).Heros.OfType<HeroInfo>().ToList();
            if (team.Sum(hero => hero.BattlePoint) >= map.BattlePoint / WinRates.Advised || level == 100)
                return team;
        }
    }
}
