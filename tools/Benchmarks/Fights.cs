using Game;
using GameClient;
using ZorvPlugin.Data.SQLite;

namespace Benchmarks;

/// <summary>
/// Fights the bosses of the first isle with the expected team at the stage's intended power, and reports the results and the speed.
/// </summary>
sealed class Fights : IBenchmark
{
    /// <summary>In the order in which they join the player.</summary>
    static readonly int[] heroes = [8001, 8039, 8016, 8012, 8018];

    /// <summary>The power that the first nine stages advise is this fraction of the power that these teams have.</summary>
    internal const float Asked = .72f;

    public IEnumerable<Row> Run()
    {
        var client = Open();
        var (played, worked) = (0.0, TimeSpan.Zero);
        for (var stage = 1001; stage <= 1010; stage++)
        {
            var map = Client.Campaign[stage]!.Data;
            var team = Team(stage);
            var (begun, before) = (Time.Now, Environment.CpuUsage.TotalTime);
            var fight = Fight(stage, team, (ulong)stage);
            worked += Environment.CpuUsage.TotalTime - before;
            played += Time.Now - begun;
            yield return new($"{stage} {map.MapName}, {team.Count} of level {(int)team[0].Level}: {fight.Ending}, {fight.Fallen} fell", $"{fight.Seconds:0.0} s", "30 to 47 s");
            var damage = GameModeCampaign.Ins!.DamageStatis!;
            var total = damage.MineTotalDamage;
            yield return new($"… {string.Join(", ", damage.MineDamages.Select(line => $"{line.Hero.Data.Data.Name} {line.Damage / total:P0}"))}", "", "");
        }
        yield return new("fights without a window, beside real time", $"{played / worked.TotalSeconds:0} times", "50 times");
        client.Object.DestroyNow();
    }

    /// <summary>Fights the boss of a stage until one side has fallen, or for five minutes. Without a hand it is left to 自动.</summary>
    internal static (string Ending, int Fallen, double Seconds) Fight(int stage, List<HeroInfo> team, ulong seed, Hand? hand = null)
    {
        var ending = "";
        void Note(EventEnum what, object[] args) => ending = GameModeCampaign.Ins!.IsFightingBoss ? (bool)args[2] ? "won" : "lost" : "";
        Client.EventMgr.AddListener(EventEnum.GameScene_EndWave, Note);
        RandomStream.Rules.Seed(seed);
        var map = new Stage(Client.Campaign[stage]!.Data);
        Client.Campaign.Team.SetHeros([.. team]);
        map.Prepare();
        Scenes.Load(map.Data.SceneName);
        GameLoop.RunFrame(1 / 60f);
        GameManager.ins.AutoUseSkill = hand is null;
        GameModeCampaign.Ins!.FightBoss(null, false);

        var (begun, from) = (0.0, Time.Now);
        var fallen = 0;
        while (ending == "" && Time.Now < from + 300)
        {
            GameLoop.RunFrame(1 / 60f);
            if (begun == 0 && GameModeCampaign.Ins.State == CampaignGameState.Fight)
            {
                begun = Time.Now;
                GameModeCampaign.Ins.DamageStatis!.MineDamages.ForEach(line => line.ResetDamage());
            }
            if (begun > 0)
                hand?.Play();
            fallen = GameModeCampaign.Ins.GetAllDeadHeroes().Count;
        }
        Client.EventMgr.RemoveListener(EventEnum.GameScene_EndWave, Note);
        return (ending == "" ? "no end" : ending, fallen, Time.Now - begun);
    }

    internal static Client Open()
    {
        Client.StartsByItself = false;
        var client = Resources.Load<SceneObject>("scenes/Start")!.Clone().Get<Client>()!;
        Client.Network.NowServer = new() { UUID = "1" };
        var database = new DBUtil(client.DbFileName, BuiltContent.DatabasePassword, false);
        database.Open();
        foreach (var module in client.modulesList)
            module.InitData(database.dbAccess);
        database.Close();
        return client;
    }

    /// <summary>The common stages that the environment variables ISLE or STAGE choose, or all.</summary>
    internal static IEnumerable<CampaignData> ChosenStages()
    {
        var (isle, stage) = (Environment.GetEnvironmentVariable("ISLE"), Environment.GetEnvironmentVariable("STAGE"));
        return Client.Campaign.GetAllChapters(CampaignType.Normal).Where(chapter => isle is null || isle == $"{chapter.Index + 1}")
            .SelectMany(chapter => chapter.Campaigns.Values).Select(campaign => campaign.Data).Where(map => stage is null || stage == $"{map.MapID}");
    }

    /// <summary>The heroes who have joined the player by a stage, who have the power that it asks for.</summary>
    internal static List<HeroInfo> Team(int stage) => Team(stage, Client.Campaign[stage]!.Data.BattlePoint / Asked / (stage < 1010 ? 1 : WinRates.Advised));

    internal static List<HeroInfo> Team(int stage, float power)
    {
        var count = stage switch { 1001 => 1, <= 1003 => 2, <= 1005 => 3, <= 1009 => 4, _ => 5 };
        // One hero after the other rises by a level.
        for (var levels = count; ; levels++)
        {
            var team = heroes.Take(count).Select((kind, i) => Hero(kind, (levels + i) / count)).ToList();
            if (team.Sum(hero => hero.BattlePoint) >= power || levels == 100 * count)
                return team;
        }
    }

    static HeroInfo Hero(int kind, int level)
    {
        var hero = new HeroInfo(kind * 1000 + 1, 0, 0, level, 0, 0, 0, 1, null);
        foreach (var skill in hero.Skills.Take(2))
            (skill.Unlocked, skill.BaseLevel) = (true, level);
        hero.CalcProperty();
        return hero;
    }

    /// <summary>A stage that does not report its fights to the server.</summary>
    internal sealed class Stage(CampaignData data) : CampaignInfo(data)
    {
        public void Prepare()
        {
            WaveInfo = new(this);
            WaveInfo.InitInfo(true);
            InitEnemy();
            (Client.Game.MapInfo, Client.Game.Mode) = (this, GameMode.Campaign);
        }

        public override void GameWin(Action<bool>? onDone) { }
        public override void GameFail(Action<bool>? onDone) { }
    }
}
