using Tour;
using Game;
using GameClient;
using GameUI;

namespace Benchmarks;

/// <summary>Whole frames of an idle fight, a boss fight and an arena fight, at the quality that a player's window chooses for the driver.</summary>
sealed class FightFrames : IBenchmark, IFeature
{
    const int Moments = 12;

    readonly List<Row> rows = [];

    public bool NeedsWindow => true;
    public bool NeedsOwnProcess => true;

    public IEnumerable<Row> Run()
    {
        using var session = new Session();
        Quality.SuitDriver();
        session.Play(this);
        return rows;
    }

    public void Walk(Guide guide)
    {
        guide.Tap("adventure");
        guide.Until(() => GameModeCampaign.Ins is { State: CampaignGameState.Fight }, 30);
        Measure(guide, "an idle fight");
        guide.OnServer(player => player.State["Campaign"]!["NowHook"] = 1054);
        guide.Tap("adventure");
        guide.Seconds(5);
        guide.Until(() => Client.Campaign.MazeCountTime <= 0, 130);
        guide.Tap("挑战大妖");
        guide.Until(() => guide.Sees("认输"), 30);
        Measure(guide, "a boss fight");
        guide.Until(() => guide.IsOpen<AdventureWinDialog>() || guide.IsOpen<DefeatBoard>(), 120);
        guide.BackToCity();
        guide.Tap("练武台");
        guide.Tap("挑战", within: guide.Cell<ArenaEnemyItem>(0));
        Arena.PickStrongest(guide);
        guide.Tap("开始战斗");
        Arena.AwaitClash(guide);
        Measure(guide, "an arena fight");
        guide.Until(() => guide.IsOpen<ArenaVictoryBoard>() || guide.IsOpen<DefeatBoard>() || guide.IsOpen<ArenaBestRankingDialog>(), 140);
    }

    /// <summary>The average of moments a second apart, because skills and the view change the frame.</summary>
    void Measure(Guide guide, string fight)
    {
        var sum = 0.0;
        for (var i = 0; i < Moments; i++)
        {
            guide.Seconds(1);
            sum += Program.Time(() => { Window.DrawPicture(); Drawing.Finish(); }, 1, 3, () => ProcessorTime.OfProcess);
        }
        rows.Add(new($"drawing {fight}: processor time of all threads", $"{sum / Moments:0} ms", "250 ms"));
    }
}
