/*
 * Plays five trials at 60 % and at the full power they ask for, each with twelve teams, and
 * reports the wins, the fallen heroes and the spread of the durations. A seed chooses both the
 * team and the luck of its fight, so the same twelve seeds return for each stage and share.
 */
using Game;
using GameClient;
using ZorvPlugin.Data.Json;

namespace Benchmarks;

/// <summary>Fights trials with usual teams at shares of the power that they ask for.</summary>
sealed class TrialFights : IBenchmark
{
    const int Teams = 12;

    public bool RunsByDefault => false;

    public IEnumerable<Row> Run()
    {
        var client = Fights.Open();
        foreach (var share in (float[])[.6f, 1])
            foreach (var stage in (int[])[2012, 2023, 2033, 2044, 2055])
            {
                var trial = Client.Trial[stage]!;
                // The list makes each fight run once, here; the row below goes through the results
                // three times.
                var fights = Enumerable.Range(1, Teams).Select(seed => Fight(trial, Team(trial.Data.BattePoint * share, seed), (ulong)seed)).ToList();
                yield return new($"{stage} {trial.Data.MapName}, {share:P0} of the power: {fights.Count(fight => fight.IsWon)} of {Teams} won, fell {string.Join(' ', fights.Select(fight => fight.Fallen))}",
                    $"{UsualTeams.Spread(fights.Select(fight => fight.Seconds))} s", "");
            }
        client.Object.DestroyNow();
    }

    static (bool IsWon, int Fallen, double Seconds) Fight(TrialInfo trial, TeamInfo team, ulong seed)
    {
        // Stays null until an event decides the fight. After 300 seconds without one, the fight
        // counts as not won.
        bool? isWon = null;
        void Win(EventEnum what, object[] args) => isWon = true;
        void Fail(EventEnum what, object[] args) => isWon = false;
        Client.EventMgr.AddListener(EventEnum.Game_Trial_Win, Win);
        Client.EventMgr.AddListener(EventEnum.Game_Trial_Fail, Fail);
        RandomStream.Rules.Seed(seed);
        trial.Init(JObject.Parse("""{ "Boxs": [{ "WaveCount": 5 }] }"""));
        trial.InitEnemy();
        trial.Team.SetHeros([.. team.Heros.OfType<HeroInfo>()]);
        (Client.Game.MapInfo, Client.Game.Mode, Client.Game.GameInfo.Team) = (trial, GameMode.Trial, trial.Team);
        Scenes.Load(trial.Data.SceneName);
        var from = Time.Now;
        while (isWon is null && Time.Now < from + 300)
            GameLoop.RunFrame(1 / 60f);
        // The event manager outlives the fight, so the listeners would otherwise pile up over all
        // the fights.
        Client.EventMgr.RemoveListener(EventEnum.Game_Trial_Win, Win);
        Client.EventMgr.RemoveListener(EventEnum.Game_Trial_Fail, Fail);
        return (isWon == true, Party.Heroes(alive: false).Count, Time.Now - from);
    }

    static TeamInfo Team(float power, int seed)
    {
        // Takes the first level whose team reaches the power. If level 41 gives 4900 and 42 gives
        // 5100, a wish for 5000 gets level 42. Level 100 is taken even if it falls short, which
        // ends the loop.
        for (var level = 1; ; level++)
            if (UsualTeams.Make(level, seed) is var team && (team.TotalBattlePoint >= power || level == 100))
                return team;
    }
}
