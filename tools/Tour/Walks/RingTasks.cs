/*
 * Takes ring tasks through their whole course: offer, walk, deed at the destination, reward. Start
 * makes the server offer one chosen task, Arrive skips the walking time, and Collect or
 * ReturnAndCollect takes the reward, so each kind of task only adds its own deed. Talk runs first
 * because it uses a task already under way. The hero's map position carries over from task to
 * task, and the checks on it depend on the order in Walk.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>A ring task of each kind, finishing at once, refreshing the offer, and a long walk onto the map's next page.</summary>
sealed class RingTasks : IFeature
{
    static ModRingTask Rings => Client.RingTask;

    public void Walk(Guide guide)
    {
        Talk(guide);
        Refresh(guide);
        FinishEarly(guide);
        ArriveWhileAsked(guide);
        HandIn(guide);
        Wear(guide);
        Sweep(guide, "119", turns: 0, "水晶廊");
        Sweep(guide, "121", turns: 3, "登云梯");
        Fight(guide, "103");
        Fight(guide, "117");
        CrossLastPages(guide);
    }

    /// <summary>The last crossing is watched until the hero arrives on the first page again.</summary>
    static void CrossLastPages(Guide guide)
    {
        // Pages count from 0 while pictures count from 1, so saved page 3 gives Page4 and the
        // last, 5, gives Page6. Going to the city first makes the board open anew with the saved
        // position.
        for (var page = 3; page <= 5; page++)
        {
            Rings.SavePosData(2, 3, page);
            guide.BackToCity();
            Open(guide);
            guide.Picture($"Page{page + 1}");
        }
        Start(guide, "107");
        // Skips to five seconds before the arrival, so the rest is walked in real time. SkipHours
        // takes hours: 3605 seconds left make a skip of 1.0.
        guide.SkipHours((Rings.CurTaskInfo!.RemainSecs - 5) / 3600.0);
        guide.Until(() => RingTaskBoard.instance!.IsReached, 10);
        guide.Tap("跳过");
        Collect(guide);
        // The third value is the page; after page 5 it is 0 again.
        guide.Expect(Rings.ReadPosData() is [0, 1, 0, _]);
    }

    static void Open(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("环任务");
        guide.Expect<RingTaskBoard>();
    }

    /// <summary>Lets the server offer one task alone, and starts it.</summary>
    static void Start(Guide guide, string id, string? picture = null)
    {
        // The list and the reward entry must name the same task. Setting today's count to 0 keeps
        // the tasks done earlier in this walk from counting.
        guide.OnServer(player =>
        {
            var rings = player.State["RingTask"]!;
            rings["List"] = new JsonArray(id);
            rings["Reward"]![0]!["TaskID"] = id;
            player.Today["RingTodayCount"] = 0;
        });
        Open(guide);
        guide.Tap("接取");
        if (picture != null)
            guide.Picture(picture);
        guide.Tap("开始任务");
        guide.ExpectText("倒计时");
    }

    static void Arrive(Guide guide)
    {
        // The extra .001 hours are 3.6 seconds, which puts the clock just past the arrival: 1800
        // seconds left become .501 hours.
        guide.SkipHours(Rings.CurTaskInfo!.RemainSecs / 3600.0 + .001);
        guide.Expect(() => RingTaskBoard.instance!.IsReached);
    }

    static void Collect(Guide guide)
    {
        guide.Expect<GetItemDialog>();
        guide.Tap("确定");
        guide.ExpectText($"请选择第 {Rings.RingCount} 环任务");
        guide.Expect(!Rings.NotifyMark.IsNotify);
    }

    /// <summary>
    /// For deeds done on other screens. It waits until the task is completed, then goes back one
    /// screen at a time until the task is gone, which means its reward was fetched. Five steps are
    /// the limit; after that Collect still expects the reward dialog.
    /// </summary>
    static void ReturnAndCollect(Guide guide)
    {
        guide.Expect(() => Rings.CurTaskInfo!.State == RingTaskState.Completed);
        for (var i = 0; i < 5 && Rings.CurTaskInfo != null; i++)
        {
            guide.Back();
            guide.Seconds(1);
        }
        Collect(guide);
    }

    static void Talk(Guide guide)
    {
        // No Start here: the account already has a task whose hero is walking.
        Open(guide);
        guide.Picture("Walking", seconds: 4);
        guide.Tap("rules");
        guide.Picture("Rules");
        guide.Back();
        Arrive(guide);
        guide.Picture("Talk");
        guide.TapAt(.5f, .2f);
        guide.ExpectText("她说回来");
        guide.Tap("跳过");
        Collect(guide);
        guide.ExpectEqual(13, Rings.RingCount);
        guide.Picture("Offer");
    }

    static void Refresh(Guide guide)
    {
        // Uses up the refreshes left for today, none if they are gone already. The tap after the
        // loop is the one that asks for confirmation.
        while (Rings.TodayRefreshedTimes < Rings.TodayCanRefreshTimes)
            guide.Tap("刷新");
        guide.Tap("刷新");
        guide.Tap("确定");
        guide.ExpectMessage("重置成功");
        guide.ExpectText("刷新次数：0/");
        guide.Tap("details", index: 1);
        guide.Picture("Details");
        guide.Cover();
        guide.Back();
    }

    static void FinishEarly(Guide guide)
    {
        Start(guide, "109");
        guide.Tap("元宝完成");
        guide.Picture("FinishNow");
        // The finish goes through but fetching the reward is refused. The dialog then shows x0,
        // and the second confirmation brings the reward.
        guide.RefuseNext("RingTask.GetReward");
        guide.Tap("确定");
        guide.ExpectText("x0");
        guide.Tap("确定");
        Collect(guide);
        guide.Expect(Rings.ReadPosData() is [0, 1, 1, _]);
    }

    /// <summary>The arrival leaves nothing to pay for, so the question is gone when the player has the reward.</summary>
    static void ArriveWhileAsked(Guide guide)
    {
        Start(guide, "101");
        guide.Tap("元宝完成");
        Arrive(guide);
        guide.Tap("跳过");
        Collect(guide);
    }

    static void HandIn(Guide guide)
    {
        Start(guide, "115", "HandInDetails");
        Arrive(guide);
        guide.Picture("Arrived");
        guide.Tap("前往捐赠");
        guide.Picture("HandIn");
        guide.RefuseNext("RingTask.GetReward");
        guide.Tap("捐赠");
        // The reward was refused after the donation, so the player leaves. Opening the task screen
        // again must deliver it, and therefore the reward is expected next and not the board.
        guide.BackToCity();
        guide.Tap("更多");
        guide.Tap("环任务");
        Collect(guide);
        // FinishEarly left the hero on page 1; the tasks since then have led to page 2.
        guide.Expect(Rings.ReadPosData() is [0, 1, 2, _]);

        // This time the hero has arrived, and the donation is replaced by paying.
        Start(guide, "112");
        Arrive(guide);
        guide.Tap("前往捐赠");
        guide.Tap("元宝完成");
        guide.Tap("确定");
        Collect(guide);
    }

    static void Wear(Guide guide)
    {
        Start(guide, "124");
        Arrive(guide);
        guide.Tap("前往穿戴");
        // Everything is taken off first, so that equipping has something to put on.
        guide.Tap("一键卸下");
        guide.Tap("确定");
        guide.Tap("一键装备");
        ReturnAndCollect(guide);
    }

    static void Sweep(Guide guide, string id, int turns, string stage)
    {
        // Gives trial 2061 the same record as 2031. The clone is needed because a JsonNode can
        // have only one parent, and assigning the node itself would throw.
        guide.OnServer(player => player.State["Trial"]!["Info"]!["2061"] = player.State["Trial"]!["Info"]!["2031"]!.DeepClone());
        Start(guide, id);
        Arrive(guide);
        guide.Tap("前往试炼");
        guide.Expect<TrialsBoard>();
        for (var i = 0; i < turns; i++)
        {
            guide.Tap("right");
            guide.Seconds(1);
        }
        guide.Tap("enter");
        guide.Tap(stage);
        guide.Tap("扫荡");
        guide.Tap("扫荡");
        guide.Expect<GetItemDialog>();
        ReturnAndCollect(guide);
    }

    static void Fight(Guide guide, string id)
    {
        Start(guide, id);
        Arrive(guide);
        guide.Tap("前往挑战");
        guide.Seconds(2);
        guide.Tap("挑战");
        Arena.PickStrongest(guide);
        guide.Tap("开始战斗");
        Arena.AwaitClash(guide);
        // The fight is given up, yet the task must count as completed: fighting is enough, winning
        // is not required.
        Arena.GiveUp(guide);
        ReturnAndCollect(guide);
    }
}
