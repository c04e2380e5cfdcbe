/*
 * Plays through the notices and the activity board and compares what the client shows and holds
 * with what each tap should have done. Walk runs its steps in a fixed order, because they build on
 * one another. Festival leaves its page open for Sources, and Schedule claims or checks again the
 * tasks 201 and 101 that Welfare and Tasks have claimed before. The helpers at the end find rows
 * of the open board and claim a reward in them.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Reads the notices, then claims, exchanges and buys on the activity board, and lets a week pass.</summary>
sealed class Activities : IFeature
{
    /// <summary>
    /// The item that Festival counts before and after its exchanges.
    /// </summary>
    const int Ticket = 31100;

    public void Walk(Guide guide)
    {
        Notices(guide);
        Tasks(guide);
        Welfare(guide);
        Festival(guide);
        Sources(guide);
        Schedule(guide);
    }

    static void Notices(Guide guide)
    {
        guide.SignInAgain(toCity: false);
        var dialog = guide.ExpectGreeting<NoticeDialog>();
        guide.Picture("Notice");
        if (!Client.Config.IsTVMode)
        {
            // The page has to turn to 1 by itself before the drag to the left takes it on to 2.
            guide.Until(() => dialog.Content.Index == 1, seconds: 8);
            guide.Drag(dialog.Content.BarValueItem!, right: -300, down: 0);
            guide.ExpectEqual(2, dialog.Content.Index);
            guide.Drag(dialog.Content.BarValueItem!, right: 0, down: 900); // Who slides off it only makes it wait.
            // Read after the drag that slid off, so a different value shows that the pages still
            // turn by themselves.
            var shown = dialog.ShowIndex;
            guide.Expect(() => dialog.ShowIndex != shown);
            guide.Until(() => !Client.Activity.NoticeNotifyMark, seconds: 15);
        }
        // The tap below has to open CarnivalActivityBoard, so it must meet page 0 and not
        // whichever page is showing.
        guide.Until(() => dialog.Content.Index == 0, seconds: 15);
        guide.Cover();
        guide.Tap(dialog.Content.BarValueItem!);
        guide.Expect<CarnivalActivityBoard>();
        guide.BackToCity();
        guide.Picture("City");

        // A drag that starts on the notice must not count as a tap: the board stays closed now and
        // opens only with the real tap after it.
        guide.Drag(SmallNotice.instance!.Content.BarValueItem!, right: 0, down: 300);
        guide.ExpectClosed<ActivityBoard>();
        guide.Tap(SmallNotice.instance!.Content.BarValueItem!);
        guide.Expect<ActivityBoard>();
        guide.BackToCity();
    }

    static void Tasks(Guide guide)
    {
        guide.Tap("活动");
        guide.Expect<ActivityBoard>();
        guide.Tap(Activity(guide, "勤学苦练"));
        guide.Picture("Tasks");
        // The refusal is meant for the first tap on row 101. Claim then has to succeed on the same
        // row, and a further tap only gets the message that the reward has been taken.
        guide.RefuseNext("Activity.GetTaskReward");
        guide.Tap(Task(guide, 101));
        Claim(guide, 101);
        guide.Tap(Task(guide, 101));
        guide.ExpectMessage("奖励已领取");
        guide.Tap(Task(guide, 103));
        guide.ExpectMessage("任务尚未开启");
        guide.Tap("前往", within: Task(guide, 102));
        guide.Expect<CharacterBoard>();
        guide.BackToCity();

        guide.Tap("活动");
        guide.Tap(Activity(guide, "呼朋唤友"));
        guide.Picture("Text");
        guide.Tap("邀请码");
        var invite = guide.Expect<InviteCodeDialog>();
        // Tapped with nothing typed yet, which has to bring the request for a code; the same
        // button succeeds once the code is in.
        guide.Tap("兑换");
        guide.ExpectMessage("请输入邀请码");
        guide.Type(invite.inputCode, "628050");
        guide.Picture("Invite");
        guide.Tap("兑换");
        guide.ExpectMessage("成功兑换邀请码");
        guide.Back();
        if (!Client.Config.IsTVMode)
        {
            var before = ActivityBoard.CurrentInfo;
            guide.Tap("previous");
            guide.Expect(ActivityBoard.CurrentInfo != before);
        }
        guide.BackToCity();

        guide.Tap("更多");
        guide.Picture("Drawer");
        guide.Tap("扫码有礼");
        guide.Tap("去兑换");
        guide.Expect<CDKeyInputDialog>();
        guide.BackToCity();
    }

    static void Welfare(Guide guide)
    {
        guide.Tap("福利");
        Claim(guide, 201);

        guide.Tap(Activity(guide, "成长基金"));
        guide.Picture("Fund");
        // Read before the purchase, which has to raise it by ten for each yuan: 98 yuan make 980.
        var paidGems = Client.Me.VIPLevel.Exp;
        guide.Give((Client.Item.FindItemByType(ItemType.CashTicket)!.ID, 1000));
        guide.Tap("福利");
        guide.Tap(Activity(guide, "成长基金"));
        guide.Tap("98元 购买");
        guide.ExpectMessage("购买成功");
        guide.ExpectEqual(paidGems + 980, Client.Me.VIPLevel.Exp);
        Claim(guide, 301);

        guide.Tap(Activity(guide, "每周礼包"));
        guide.Picture("Packages");
        guide.Tap("6元");
        guide.ExpectText("成功购买");
        guide.Back();
        guide.ExpectText("限购 1/3");
        guide.Tap("群英礼包");
        guide.Picture("Package");
        guide.Tap("128元");
        guide.ExpectText("成功购买");
        guide.Back();
        // The same package again, to meet its limit after a single purchase; the one for 6 yuan
        // above still shows 1 of 3.
        guide.Tap("128元");
        guide.ExpectMessage("已到达购买次数上限");
        guide.BackToCity();
    }

    static void Festival(Guide guide)
    {
        guide.Tap("佳节");
        guide.ExpectText("本周灯谜");
        guide.Picture("Exchange");
        var tickets = Client.Item[Ticket]!.NowAmount;
        // Two rounds use up the offer. Each brings one ticket, so the amount grows by 2 and the
        // row then says that all are exchanged. In a round the first tap is confined to the row,
        // the second confirms.
        for (var i = 0; i < 2; i++)
        {
            guide.Tap("兑换", within: guide.Cell<ExchangeTaskItem>("金币换晨钟券"));
            guide.Tap("兑换");
            guide.ExpectText("成功兑换");
            guide.Back();
        }
        guide.ExpectEqual(tickets + 2, Client.Item[Ticket]!.NowAmount);
        guide.ExpectText("已换完");
    }

    static void Sources(Guide guide)
    {
        // Needs the page that Festival has left open, since the icon is looked for there.
        guide.Tap(guide.Cell<CommonItemIcon>(icon => icon.data?.ID == 40117));
        guide.Tap("活动");
        guide.Expect<GetWayActivityListDialog>();
        guide.Picture("Sources");
        guide.Tap(Activity(guide, "每周礼包"));
        guide.ExpectText("行路小包");
        guide.BackToCity();
    }

    static void Schedule(Guide guide)
    {
        // Kept as an object, because the last check of this method asks whether the client still
        // holds this very one under 6.
        var tea = Client.Activity[6]!;
        guide.Expect(!tea.IsShow);
        guide.SkipDays(3);
        guide.Expect(() => tea.IsBegin && tea.GetTaskInfo(601)!.CanGetReward);
        guide.BackToCity();
        guide.Tap("福利");
        // Welfare has claimed 201 already, so this works only if the task has started afresh in
        // the three days.
        Claim(guide, 201);
        guide.BackToCity();

        guide.SkipDays(2);
        // Five days have passed by now. Activity 6 must be another object or gone, and task 101,
        // claimed in Tasks, must be open for claiming again.
        guide.Expect(() => Client.Activity[6] != tea && Client.Activity[1]!.GetTaskInfo(101)!.CanGetReward);
    }

    static ActivityItem Activity(Guide guide, string title) => guide.Cell<ActivityItem>(title);
    /// <summary>
    /// Cells without info compare null with the id and so never match.
    /// </summary>
    static ActivityTaskItem Task(Guide guide, int id) => guide.Cell<ActivityTaskItem>(row => row.info?.Data.ID == id);

    /// <summary>
    /// The board must be open on the page with this task. The row is looked up again after the
    /// rewards are closed, so the state comes from the cell as it is then.
    /// </summary>
    internal static void Claim(Guide guide, int task)
    {
        guide.Tap("领奖励", within: Task(guide, task));
        guide.CloseRewards();
        guide.ExpectEqual(TaskState.Rewarded, Task(guide, task).info!.State);
    }
}
