using Game;
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;

namespace Benchmarks;

/// <summary>How long arena fights last in which a usual team meets its own copy.</summary>
sealed class EqualTeams : IBenchmark
{
    const int FightsPerLevel = 15;
    const float Step = 1 / 30f;

    static readonly (int Level, int Seconds)[] intended = [(10, 25), (30, 40), (60, 65), (100, 85)];

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        Client.Analytics.Active = false;
        IdleFight.SignIn(client);
        foreach (var (level, seconds) in intended)
        {
            var lengths = Enumerable.Range(0, FightsPerLevel).Select(seed => Fight(level, seed)).ToList();
            var undecided = lengths.Count(length => length >= Client.Arena.TimeLimit);
            yield return new($"arena, level {level}: seconds; {undecided} of {lengths.Count} run out of time", UsualTeams.Spread(lengths), $"about {seconds}");
        }
        client.Object.DestroyNow();
    }

    static double Fight(int level, int seed)
    {
        RandomStream.Rules.Seed((ulong)seed);
        var enemy = new GameClient.ArenaEnemy();
        enemy.InitInfo(JObject.Parse("""{"ID": "1_2", "Nickname": "芦花深处", "Level": 60, "AvatarID": 8001, "FrameID": 31900, "Ranking": 1, "WinCount": 0}"""));
        enemy.Team = UsualTeams.Make(level, seed);
        var last = GameManager.ins;
        new Court(enemy, UsualTeams.Make(level, seed)).StartGame(null);
        while (!GameManager.ins || GameManager.ins == last || !GameManager.ins.gameStarted)
            IdleFight.Play(Step, Step);

        var start = Time.Now;
        while (!GameManager.ins.gameIsOver)
            IdleFight.Play(Step, Step);
        return Time.Now - start;
    }

    /// <summary>An arena that starts without asking the server and reports no result.</summary>
    sealed class Court(PvpEnemy enemy, TeamInfo team) : PvpMapInfo(Client.Arena.GetRandomArena()!)
    {
        public override PvpEnemy Enemy => enemy;

        public override void StartGame(Action<bool>? onDone) => EnterBattle(GameMode.Arena, team);
        public override void GameWin(Action<bool>? onDone) { }
        public override void GameFail(Action<bool>? onDone) { }
    }
}
