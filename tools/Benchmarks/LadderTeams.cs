/*
 * Plays a round robin of fixed teams at one level and lists, for each, the numbers of the teams
 * that it has beaten. Every pair meets once in each order, which makes 90 fights, and
 * ArenaFight.Play decides each one.
 */
using GameClient;

namespace Benchmarks;

/// <summary>Ten teams of equal growth that win in ten ways meet one another twice. It runs only when it is named.</summary>
sealed class LadderTeams : IBenchmark
{
    const int Level = 60;

    static readonly (string Idea, int[] Heroes)[] teams =
    [
        ("晓钟楼: strokes that grow", [8001, 8002, 8011, 8014, 8030]),
        ("青阙卫: broken armour behind a wall", [8009, 8013, 8017, 8021, 8036]),
        ("万灯市: the ground burns", [8008, 8037, 8023, 8040, 8024]),
        ("栖云观: frost, silence and moonlight", [8033, 8027, 8019, 8038, 8029]),
        ("野渡: pulled together and shot", [8022, 8018, 8026, 8042, 8016]),
        ("nobody may move", [8027, 8015, 8045, 8028, 8035]),
        ("poison", [8034, 8044, 8025, 8039, 8032]),
        ("storms over everybody", [8012, 8010, 8020, 8037, 8009]),
        ("the weakest falls first", [8017, 8042, 8041, 8033, 8028]),
        ("one blade behind three shields", [8036, 8011, 8033, 8038, 8001]),
    ];

    public bool RunsByDefault => false;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        Client.Analytics.Active = false;
        IdleFight.SignIn(client);
        // A set, so a team that wins both meetings lists its opponent once.
        var beaten = teams.Select(_ => new SortedSet<int>()).ToArray();
        for (var first = 0; first < teams.Length; first++)
            for (var second = 0; second < teams.Length; second++)
            {
                if (first == second)
                    continue;
                // Differs for every ordered pair: indexes 2 and 7 give 27, and 7 and 2 give 72.
                var seed = first * teams.Length + second;
                var winner = ArenaFight.Play(UsualTeams.Of(Level, seed, teams[first].Heroes), UsualTeams.Of(Level, seed, teams[second].Heroes), seed).Winner;
                // A fight that runs out of time counts for nobody. Otherwise the winner's set gets
                // the loser's number, counted from 1: if index 2 loses to index 7, beaten[7] gets
                // 3.
                if (winner != 0)
                    beaten[winner > 0 ? first : second].Add((winner > 0 ? second : first) + 1);
            }
        for (var team = 0; team < teams.Length; team++)
            yield return new($"{team + 1} {teams[team].Idea}: teams that it has beaten", string.Join(' ', beaten[team]), "some");
        client.Object.DestroyNow();
    }
}
