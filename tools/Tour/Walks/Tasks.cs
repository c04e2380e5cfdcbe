/*
 * Claims rewards on the task dialog, follows its links, and crosses into the next day to see the
 * tasks start over. The order matters: ClaimDaily earns the 30 points that open a box in
 * OpenBoxes, and NextDay expects the task claimed there to be back. GoTo ends in the city, from
 * where ClaimAchievement opens the dialog again. NextDay moves the clock, so it follows all claims
 * of the first day.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Claims daily tasks, a score box and an achievement, follows a go-to button, sees the next day, and asks the helper.</summary>
sealed class Tasks : IFeature
{
    const int BeatBoss = 1004;
    const int FirstBox = 1091;
    const int OnlineTime = 1003;

    public void Walk(Guide guide)
    {
        guide.Picture("Panel");
        guide.Tap("tasks");
        guide.Expect<TaskDialog>();
        guide.Picture("Daily");
        ClaimDaily(guide);
        OpenBoxes(guide);
        GoTo(guide);
        ClaimAchievement(guide);
        NextDay(guide);
        AskHelper(guide);

        List<RewardItemInfo> rewards = [.. Client.Task[FirstBox]!.Data.RewardList.Select(reward => new RewardItemInfo(reward))];
        guide.Screen("RewardList", () => TaskRewardListDialog.Show("奖励预览", rewards), UI.Dialog.CloseUI);
    }

    static void ClaimDaily(Guide guide)
    {
        guide.Tap(guide.Cell<TaskListItem>("坐一会儿"));
        guide.ExpectMessage("任务尚未完成");
        guide.RefuseNext("Task.GetTaskReward");
        guide.Tap(guide.Cell<TaskListItem>("会会大妖"));
        // A refused claim must not use up the reward; the same task is tapped again below.
        guide.Expect(Client.Task[BeatBoss]!.CanGetReward);
        // The notice may or may not be there, and it would cover the list if it stayed.
        if (guide.IsOpen<NoticeTip>())
            guide.Tap("确定");
        guide.Tap(guide.Cell<TaskListItem>("会会大妖"));
        guide.CloseRewards();
        guide.ExpectEqual(30, Client.Task.DailyScoreGet);
        guide.ExpectNoText("会会大妖");
    }

    static void OpenBoxes(Guide guide)
    {
        var gems = Client.Me.Gem.Amount;
        // The score is 30 here, so the box at 20 opens and the one at 100 only shows its contents.
        // The second tap on the first box must not pay again.
        guide.Tap(Box(20));
        guide.CloseRewards();
        guide.ExpectEqual(gems + 10, Client.Me.Gem.Amount);
        guide.Tap(Box(20));
        guide.ExpectMessage("已领取该奖励");
        guide.Tap(Box(100));
        guide.Expect<GetItemPreviewDialog>();
        guide.Tap("确定");

        // Finds a box by the score it asks for, not by its position; boxes without data are passed
        // over.
        DailyScoreRewardItem Box(int score) => guide.Cell<DailyScoreRewardItem>(box => box.info?.Goal == score);
    }

    static void GoTo(Guide guide)
    {
        // Visit comes back to the tasks by itself, whereas the second link is followed for good.
        guide.Visit<EquipBoard>("前往", within: guide.Cell<TaskListItem>("趁热打铁"));
        guide.Expect<TaskDialog>();
        guide.Tap("前往", within: guide.Cell<TaskListItem>("满载而归"));
        guide.Expect<AdventurePlayBoard>();
        guide.BackToCity();
    }

    static void ClaimAchievement(Guide guide)
    {
        guide.Tap("task");
        guide.Tap("成就");
        guide.Picture("Achievements");
        guide.ExpectNoText("名满晓城");
        guide.Tap(guide.Cell<AchieveTaskListItem>("小有名气"));
        guide.CloseRewards();
        // The follow-up appears only once its forerunner is claimed. Looking up its cell is the
        // check; the result isn't needed.
        guide.Cell<AchieveTaskListItem>("名满晓城");
        guide.Tap("日常");
    }

    static void NextDay(Guide guide)
    {
        guide.SkipDays(1);
        guide.Expect(() => Client.Task.DailyScoreGet == 0);
        guide.BackToCity();
        // Lands six seconds before noon, so that noon passes while the city is open: at 09:00:00
        // it skips 2:59:54. The clock has to be earlier than that moment.
        guide.Skip(Client.System.NowTime.Date.AddHours(12) - Client.System.NowTime - TimeSpan.FromSeconds(6));
        guide.BackToCity();
        guide.Expect<TaskTip>();
        guide.Picture("Tip");
        guide.Tap("task");
        guide.Cell<TaskListItem>("会会大妖");
        guide.Tap(guide.Cell<TaskListItem>("午间茶点"));
        guide.CloseRewards();
        SitForAMinute(guide);
        guide.BackToCity();
    }

    /// <summary>The open lists count on.</summary>
    static void SitForAMinute(Guide guide)
    {
        var task = Client.Task[OnlineTime]!;
        var before = task.ProgressStr;
        // One interval is enough for the online time to count up once; five seconds are added for
        // delay.
        guide.Until(() => task.ProgressStr != before, Client.System.OnlineTimeInterval + 5);
        guide.ExpectText(task.ProgressStr);
        guide.Tap("成就");
        // Waits another interval, so that the count also happens while the achievements are shown.
        guide.Seconds(Client.System.OnlineTimeInterval);
    }

    static void AskHelper(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("问问小钟");
        guide.ExpectText("跟着主线走");
        guide.Picture("Helper");
        guide.Tap("历险");
        guide.Tap("探索次数是什么？");
        guide.ExpectText("挑战一次大妖用1点");
        guide.ExpectNoText("先给英雄升级");
        guide.Picture("Answer");
        guide.BackToCity();
    }
}
