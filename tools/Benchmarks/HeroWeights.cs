using GameClient;

namespace Benchmarks;

/// <summary>
/// How much each hero is worth: how often a team wins that has it in place of another of its kind, while all else is equal. Random
/// teams meet, and the least squares of their results give each hero's share, so that one fight weighs ten heroes.
/// It takes minutes, so it runs only when it is named. The environment variable LEVEL chooses another level, SEED other fights: a share
/// may be 3 % off, so look at the mean of several seeds before you change a hero.
/// </summary>
sealed class HeroWeights : IBenchmark
{
    const int Fights = 900;

    public bool RunsByDefault => false;

    public IEnumerable<Row> Run()
    {
        var client = Benchmarks.Fights.Open();
        Client.Analytics.Active = false;
        IdleFight.SignIn(client);
        var level = int.Parse(Environment.GetEnvironmentVariable("LEVEL") ?? "60");
        var start = Fights * (int.Parse(Environment.GetEnvironmentVariable("SEED") ?? "1") - 1);
        var heroes = UsualTeams.Kinds;
        var products = new double[heroes.Length, heroes.Length + 1];
        for (var seed = start; seed < start + Fights; seed++)
        {
            var order = Enumerable.Range(0, heroes.Length).ToArray();
            new Random(seed).Shuffle(order);
            var (first, second) = (order[..5], order[5..10]);
            var result = ArenaFight.Play(UsualTeams.Of(level, seed, first.Select(i => heroes[i])), UsualTeams.Of(level, seed, second.Select(i => heroes[i])), seed);
            foreach (var i in order[..10])
            {
                var side = first.Contains(i) ? 1 : -1;
                foreach (var j in order[..10])
                    products[i, j] += first.Contains(j) ? side : -side;
                products[i, heroes.Length] += side * result.Winner * .5;
            }
        }

        var shares = Solve(products);
        var kinds = heroes.Select((hero, i) => (Data: Client.Hero.GetBaseData(hero)!, Share: shares[i])).GroupBy(hero => hero.Data.Career.Name);
        foreach (var kind in kinds)
        {
            var others = kind.Count() - 1;
            foreach (var (data, share) in kind.OrderByDescending(hero => hero.Share))
            {
                var more = share - (kind.Sum(hero => hero.Share) - share) / others;
                yield return new($"{kind.Key} {data.Name}, level {level}: won in place of another", $"{.5 + more:P0}", "45 to 55 %");
            }
        }
        client.Object.DestroyNow();
    }

    /// <summary>Solves the linear equations whose last column holds the right sides.</summary>
    static double[] Solve(double[,] rows)
    {
        var count = rows.GetLength(0);
        // Only differences between heroes are known, so their sum needs a hold.
        for (var i = 0; i < count; i++)
            rows[i, i]++;
        for (var i = 0; i < count; i++)
            for (var j = 0; j < count; j++)
                if (j != i)
                {
                    var factor = rows[j, i] / rows[i, i];
                    for (var column = 0; column <= count; column++)
                        rows[j, column] -= factor * rows[i, column];
                }
        return [.. Enumerable.Range(0, count).Select(i => rows[i, count] / rows[i, i])];
    }
}
