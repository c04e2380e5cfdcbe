/*
 * Takes the dispatch board through a day: claim, send, give up, send again, pay to finish, renew
 * the list and wait. Row finds a task by its ID and Send puts the two idle heroes on the open one,
 * so the first dispatch has to be given up before the second can use them. Alongside, the walk
 * follows the notification mark as it goes out and comes back with the hours.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Dispatch tasks: claiming one, sending heroes, giving up, finishing at once, waiting, new tasks and the honour board.</summary>
sealed class Dispatch : IFeature
{
    /// <summary>
    /// IDs of the three tasks that the walk relies on: one finished, one that can be started, and
    /// one still under way until the clock is moved on.
    /// </summary>
    const int Claimable = 2;
    const int OpenToAll = 4;
    const int Running = 6;

    /// <summary>
    /// Both must be free whenever Send is called.
    /// </summary>
    static readonly int[] idle = [8008001, 8009001];

    public void Walk(Guide guide)
    {
        guide.Expect(() => Client.ImmortalTask.NotifyMark.IsNotify);
        Open(guide);
        guide.Picture("Board");
        guide.Tap("rules");
        guide.Back();

        // The reward is added beforehand, while the row still shows the task. The first claim is
        // refused and the second goes through, so the honour must rise by one reward, not two.
        var honour = Client.Me.Honour + Row(guide, Claimable).info!.Honour;
        guide.RefuseNext("Immortal.GetReward");
        guide.Tap("领取");
        guide.Tap("领取");
        guide.Picture("Rewards");
        guide.Back();
        guide.ExpectEqual(honour, Client.Me.Honour);
        guide.Expect(!Client.ImmortalTask.NotifyMark.IsNotify);

        Send(guide, "Heroes");
        guide.Tap("picture", within: Row(guide, OpenToAll));
        guide.Picture("Team");
        guide.Tap("rules");
        guide.Back();
        guide.Expect(Row(guide, OpenToAll).goTeam.Active);
        guide.Tap("放弃", within: Row(guide, OpenToAll));
        guide.Tap("确定");
        // Waits for the hero to be free again, because the next Send picks him a second time.
        guide.Expect(() => !Client.Me.GetMyHero(idle[0])!.IsWorking);

        Send(guide);
        var gems = Client.Me.Gem.Amount;
        guide.Tap("立即完成", within: Row(guide, OpenToAll));
        guide.Tap("确定");
        guide.Expect<GetItemDialog>();
        guide.Expect(Client.Me.Gem.Amount < gems);
        guide.Back();

        // The <= makes one tap even when the count is 0; the last tap has to be the one that is
        // refused.
        for (var i = 0; i <= Client.ImmortalTask.TodayCanRefreshTimes; i++)
            guide.Tap("换一批");
        guide.ExpectMessage("任务刷新次数不足");
        // Four hours finish the running task and take the clock past noon, when the list is
        // renewed.
        guide.SkipHours(4);
        guide.Tap("领取", within: Row(guide, Running));
        guide.Back();

        // The list was renewed at noon, so the button brings it although no refresh is left.
        guide.Expect(() => Client.ImmortalTask.NotifyMark.IsNotify);
        guide.Tap("换一批");
        guide.Expect(() => !Client.ImmortalTask.NotifyMark.IsNotify);
        guide.BackToCity();
        guide.SkipHours(5);
        guide.Expect(() => Client.ImmortalTask.NotifyMark.IsNotify);
        guide.BackToCity();
        Open(guide);
        // This time opening the board is enough to put the mark out, without a tap on 换一批.
        guide.Expect(!Client.ImmortalTask.NotifyMark.IsNotify);
        guide.BackToCity();
        guide.Tap("排行榜");
        guide.Tap("侠义");
        guide.ExpectText("侠义值：");
        guide.Picture("Ranking");
    }

    static void Open(Guide guide)
    {
        guide.Tap("帮会");
        guide.Tap("勤务殿");
        guide.Expect<ImmortalTaskBoard>();
    }

    /// <summary>
    /// A row that has no task yet yields null here and does not match.
    /// </summary>
    static ImmortalTaskItem Row(Guide guide, int kind) => guide.Cell<ImmortalTaskItem>(row => row.info?.Data.ID == kind);

    /// <summary>
    /// Needs the board open and the open task not yet started. It returns with the board showing
    /// again and the heroes at work.
    /// </summary>
    static void Send(Guide guide, string? picture = null)
    {
        guide.Tap("派遣", within: Row(guide, OpenToAll));
        // Some hero must be busy in a hook fight, and his icon must carry the fighting sign rather
        // than another one for work.
        var fighting = guide.Cell<FightHeroItem>(cell => cell.heroIcon.info is { IsInHook: true });
        guide.ExpectEqual(Sprite.Find("hero-fights"), fighting.heroIcon.goWorking!.Get<Image>()!.Sprite);
        foreach (var hero in idle)
            guide.Tap(guide.Cell<FightHeroItem>(cell => cell.heroIcon.info?.Data.ID == hero));
        if (picture != null)
            guide.Picture(picture);
        guide.Tap("开始任务");
        guide.Expect<ImmortalTaskBoard>();
        guide.Expect(Client.Me.GetMyHero(idle[0])!.IsWorking);
    }
}
