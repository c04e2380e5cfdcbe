using Game;
using GameClient;
using ZorvPlugin.Data.Json;

namespace Benchmarks;

/// <summary>An arena fight that starts without asking the server and reports no result.</summary>
sealed class ArenaFight(PvpEnemy enemy, TeamInfo team) : PvpMapInfo(Client.Arena.GetRandomArena()!)
{
    const float Step = 1 / 30f;

    public override PvpEnemy Enemy => enemy;

    /// <summary>Returns the length, and 1 if the first team has won, -1 if the second has, or 0 if time has run out.</summary>
    public static (double Seconds, int Winner) Play(TeamInfo first, TeamInfo second, int seed)
    {
        RandomStream.Rules.Seed((ulong)seed);
        var enemy = new GameClient.ArenaEnemy();
        enemy.InitInfo(JObject.Parse("""{"ID": "1_2", "Nickname": "芦花深处", "Level": 60, "AvatarID": 8001, "FrameID": 31900, "Ranking": 1, "WinCount": 0}"""));
        enemy.Team = second;
        var last = GameManager.ins;
        new ArenaFight(enemy, first).StartGame(null);
        while (!GameManager.ins || GameManager.ins == last || !GameManager.ins.gameStarted)
            IdleFight.Play(Step, Step);

        var start = Time.Now;
        while (!GameManager.ins.gameIsOver)
            IdleFight.Play(Step, Step);
        var seconds = Time.Now - start;
        return (seconds, seconds >= Client.Arena.TimeLimit ? 0 : Hero.CurrentAliveLeader ? 1 : -1);
    }

    public override void StartGame(Action<bool>? onDone) => EnterBattle(GameMode.Arena, team);
    public override void GameWin(Action<bool>? onDone) { }
    public override void GameFail(Action<bool>? onDone) { }
}
