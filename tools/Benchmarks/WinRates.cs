using GameClient;

namespace Benchmarks;

/// <summary>
/// Measures at each stage the power with which nine of ten usual teams beat the boss, a third of them without a healer. A team that follows a victory is 1 % weaker, one that follows a defeat 9 % stronger, so they
/// settle around that power. An isle takes minutes; the environment variable ISLE chooses one, and STAGE one stage.
/// </summary>
sealed class WinRates : IBenchmark
{
    const int Teams = 50;

    /// <summary>A stage advises so much more, because players take the share that they have of it for a chance.</summary>
    internal const float Advised = 1.12f;

    static readonly int[] healers = [8014, 8019, 8031, 8033, 8039];

    public bool RunsByDefault => false;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        // For the first isle even the weakest usual team is too strong.
        foreach (var map in Fights.ChosenStages().Where(map => map.MapID > 1010))
        {
            var (share, sum) = (1 / Advised, 0f);
            for (var seed = map.MapID * Teams; seed < (map.MapID + 1) * Teams; seed++)
            {
                var team = Team(share * map.BattlePoint, hasHealer: seed % 3 > 0, seed);
                sum += share;
                share *= Fights.Fight(map.MapID, team, (ulong)seed).Ending == "won" ? .99f : 1.09f;
            }
            yield return new($"{map.MapID} {map.MapName}: nine of ten teams win with", $"{sum / Teams * map.BattlePoint:0}", $"{map.BattlePoint / Advised:0}");
        }
        client.Object.DestroyNow();
    }

    internal static List<HeroInfo> Team(float power, bool hasHealer, int seed)
    {
        while (!IsSensible(UsualTeams.Make(1, seed).Heros))
            seed += 100_000;
        for (var level = 1; ; level++)
        {
            var team = UsualTeams.Make(level, seed).Heros.OfType<HeroInfo>().ToList();
            if (team.Sum(hero => hero.BattlePoint) >= power || level == 100)
                return team;
        }

        bool IsSensible(List<HeroInfo?> heroes) =>
            heroes.Exists(hero => TeamInfo.IsArmoured(hero!)) && heroes.Exists(hero => healers.Contains(hero!.Data.Data.ID)) == hasHealer;
    }
}
