using GameClient;

namespace Benchmarks;

/// <summary>
/// Lets a hand that does what the tip advises fight each demon that has an answer, beside 自动 and with the same teams. 自动 wins about six
/// fights of ten: a team that follows its victory is 1 % weaker, one that follows its defeat 1.5 % stronger. A demon takes minutes; the
/// environment variable ISLE chooses one isle, and STAGE one stage.
/// </summary>
sealed class Answers : IBenchmark
{
    const int Teams = 100;

    /// <summary>The first teams only look for the power.</summary>
    const int Scouts = 40;

    public bool RunsByDefault => false;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        foreach (var map in Fights.ChosenStages())
        {
            var demon = map.GetEnemyList(isBoss: true)[0].HeroData;
            var advice = Advice.Against(demon.ID);
            if (advice.Length == 0)
                continue;
            var (power, powers) = ((float)map.BattlePoint, 0f);
            var (left, led) = (0, 0);
            for (var fight = -Scouts; fight < Teams; fight++)
            {
                var seed = map.MapID * 1000 + fight;
                var won = Wins(null);
                if (fight >= 0)
                {
                    left += won ? 1 : 0;
                    led += Wins(new Hand(advice)) ? 1 : 0;
                    powers += power;
                }
                power *= won ? .99f : 1.015f;

                bool Wins(Hand? hand) => Fights.Fight(map.MapID, Team(map, power, seed), (ulong)seed, hand).Ending == "won";
            }
            yield return new($"{map.MapID} {map.MapName}, {demon.Data.Name}: 自动 wins {left} of {Teams} with {powers / Teams / map.BattlePoint:P0} of the advised power",
                $"{led} by hand", "85 to 95");
        }
        client.Object.DestroyNow();
    }

    /// <summary>On the first isle even the weakest usual team is too strong, so the heroes who join there fight.</summary>
    static List<HeroInfo> Team(CampaignData map, float power, int seed) =>
        map.MapID <= 1010 ? Fights.Team(map.MapID, power) : WinRates.Team(power, hasHealer: seed % 3 > 0, seed);
}
