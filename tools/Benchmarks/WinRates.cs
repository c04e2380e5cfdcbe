using GameClient;

namespace Benchmarks;

/// <summary>
/// Fights the bosses of each isle with usual teams at shares of the advised power, which the player is shown as the chance of
/// winning. With the whole of it about four of five teams should win, more of them with a healer than without.
/// </summary>
sealed class WinRates : IBenchmark
{
    const int TeamsForStage = 2;

    static readonly int[] healers = [8014, 8019, 8031, 8033, 8039];
    static readonly (float Shown, string Bar)[] shares = [(.7f, "under 30 %"), (1, "60 to 100 %")];

    public bool RunsByDefault => false;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        // For the first isle even the weakest usual team is too strong.
        foreach (var isle in Client.Campaign.GetAllChapters(CampaignType.Normal).Skip(1))
            foreach (var hasHealer in (bool[])[false, true])
                foreach (var (shown, bar) in shares)
                {
                    var fights = isle.Campaigns.Values.SelectMany(stage => Enumerable.Range(1, TeamsForStage).Select(seed =>
                        Fights.Fight(stage.Data.MapID, Team(shown * stage.Data.BattlePoint, hasHealer, stage.Data.MapID * TeamsForStage + seed), (ulong)seed))).ToList();
                    yield return new($"isle {isle.Index + 1} {(hasHealer ? "with" : "without")} a healer, {shown:P0} shown",
                        $"{fights.Count(fight => fight.Ending == "won") / (float)fights.Count:P0} won", bar);
                }
        client.Object.DestroyNow();
    }

    static List<HeroInfo> Team(float power, bool hasHealer, int seed)
    {
        while (!IsSensible(UsualTeams.Make(1, seed).Heros))
            seed += 1000;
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
