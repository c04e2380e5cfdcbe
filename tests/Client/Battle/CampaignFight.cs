using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>Runs a campaign fight from start to report against the local server and records its events.</summary>
sealed class CampaignFight : SignedInTest
{
    public CampaignFight(ulong seed = 1)
    {
        RandomStream.Rules.Seed(seed);
        foreach (var what in new[] { EventEnum.GameScene_Start, EventEnum.GameScene_StartWave, EventEnum.GameScene_EndWave, EventEnum.GameScene_End, EventEnum.GameScene_Abort })
            Client.EventMgr.AddListener(what, (_, args) => Told.Add($"{what} {string.Join(' ', args)}"));
    }

    public List<string> Told { get; } = [];
    public static GameModeCampaign Mode => GameModeCampaign.Ins!;

    public new List<string> Serve() => base.Serve();
    public static void Pass(float seconds) => Seconds(seconds);

    public static string StartRequest(int stage) => $"Campaign.Start [{stage},\"{Client.MainTask.CurTaskInfo!.CurTaskData.ID}\"]";

    /// <summary>Refuses the oldest request in place of the server.</summary>
    public static void Refuse() => Answer("[2001]");

    /// <param name="skilled">Whether they have all their skills.</param>
    public static List<HeroInfo?> Team(int heroes, int level, bool skilled)
    {
        var team = new[] { 8001, 8036, 8033, 8026, 8030 }.Take(heroes).Select(kind => new HeroInfo(kind * 1000 + 1, 0, 0, level, 0, 0, 0, 1, null)).ToList();
        foreach (var skill in team.SelectMany(static hero => hero.Skills))
            skill.Unlocked |= skilled;
        return [.. team];
    }

    /// <summary>Sends heroes of a level to a stage, and waits until the player sees them.</summary>
    public CampaignInfo Enter(int stage, int heroes, int level, bool skilled = false)
    {
        Client.Campaign.Team.SetHeros(Team(heroes, level, skilled));
        var map = Client.Campaign[stage]!;
        map.StartGame(null);
        Assert.Equal([StartRequest(stage)], Serve());
        Until("GameScene_Start", 5);
        return map;
    }

    /// <summary>Sends heroes of a level to a trial, and waits until the player sees them.</summary>
    public void EnterTrial(int stage, int level = 90, bool skilled = false)
    {
        OnServer(player => player.Exp.Add(2_000_000));
        var trial = Client.Trial[stage]!;
        trial.Team.SetHeros(Team(5, level, skilled));
        trial.StartGame(null);
        Answer("""[0,[{"Boxs":[{"WaveCount":5}]}]]""");
        while (GameUI.LoadingBar.IsShowing)
            Seconds(.2f);
    }

    public void Until(string what, float seconds)
    {
        for (var end = Time.Now + seconds; !Told.Exists(line => line.StartsWith(what, StringComparison.Ordinal)); Frames())
            Assert.True(Time.Now < end, $"No {what} in {seconds} seconds, but {string.Join(", ", Told)}");
    }
}
