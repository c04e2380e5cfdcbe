/*
 * Opens the share page only after InitLuckyOneShop reports success, then keeps it current in three
 * ways: a repeating timer for the time left, a payment event for the notice, and SetData for the
 * rest. SetData draws what the client already holds and draws again once GetLuckyOneReward reports
 * credited shares. MallOneRechargeDialog does the buying; it shares the IsOnSale check and calls
 * SetData through instance after a purchase.
 */
namespace GameUI;

/// <summary>Shows the lucky one's prize and how many of its shares are sold.</summary>
public sealed class LuckyOneBoard : ActivityPage<LuckyOneBoard>
{
    const string NotReady = "一元夺宝还在筹备中~";

    public static BaseUIInfo ThisInfo = Register(UIType.Menu_LuckyOne, "UI/Dialog/Activity/LuckyOneBoard");

    public Text txtLeftTime;
    public Text txtActivityTime;

    /// <summary>The parent is the label's background; hide the parent to hide both.</summary>
    public Text txtLastOne;
    public CommonItemIcon[] Item = [];
    public Text txtScore;
    public Slider Progress;
    public Text txtProgress;
    public Text txtMyCount;
    public MallNotice notice;

    static LuckyOneActivity? Activity => Client.Mall.MallLuckyOne;

    public static void Show()
    {
        // With no activity Open(false) runs at once, so the player sees the same message as after
        // a failed request.
        if (Activity is null)
            Open(false);
        else
            Activity.InitLuckyOneShop(Open);

        static void Open(bool success)
        {
            if (success)
                UI.Dialog.ShowUI<LuckyOneBoard>(ThisInfo);
            else
                TextTip.Show(NotReady);
        }
    }

    /// <summary>Returns whether shares are on sale, and tells the player when they are not.</summary>
    internal static bool IsOnSale(LuckyOneActivity activity)
    {
        if (!activity.CanBuy)
            TextTip.Show(activity.GetBuyState() == MallBuyState.SoldOut ? "宝物已被抢夺一空，下次活动早点来哦" : "活动时间内才可以购买哦");
        return activity.CanBuy;
    }

    protected override void OnEnabled()
    {
        instance = this;
        Client.Timer.Repeat(this, 1, ShowLeftTime);
        Client.EventMgr.Listen(this, OnPaid, EventEnum.System_ActivityPaied);
        if (Activity is { } activity)
            notice.InitInfo(MallType.One, activity.ID);
        SetData();
    }

    void OnPaid(EventEnum type, object[] args)
    {
        // Without an activity or an order the right side is null, the comparison is false and the
        // event is ignored.
        if ((int)args[0] == Activity?.OrderData?.ID)
            notice.SetData(Client.Me.Nickname, (int)args[1]);
    }

    /// <summary>Also collects shares that were paid earlier.</summary>
    public override void SetData()
    {
        if (Activity is not { } activity)
            return;
        UpdateInfo(activity);
        activity.Read();
        // The answer may arrive after the page is gone, hence the test of this before its widgets
        // are touched.
        activity.GetLuckyOneReward((_, credited) =>
        {
            if (!credited || !this)
                return;
            AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
            UpdateInfo(activity);
        });
        txtActivityTime.Value = ActivityTexts.Period(activity);
    }

    void UpdateInfo(LuckyOneActivity activity)
    {
        CommonItemIcon.Fill(Item, activity.Items);
        // A total below 1 shows a full bar and avoids dividing by zero. The cast keeps the
        // fraction: 30 of 120 gives 0.25, where integer division would give 0.
        Progress.Value = activity.TotalCount < 1 ? Progress.Max : (float)activity.NowCount / activity.TotalCount;
        txtProgress.Value = $"{activity.NowCount}/{activity.TotalCount}";
        txtLastOne.Place.Parent!.Object.Active = activity.LastLuckyPerson != "";
        txtLastOne.Value = PlayerText.Plain(activity.LastLuckyPerson);
        txtScore.Value = $"{Client.Me.Score.Amount:#,0}";
        // Each share is shown as one point, so the same count is used twice.
        txtMyCount.Value = $"已购买{activity.MyCount}份，积分{activity.MyCount}";
        ShowLeftTime();
    }

    void ShowLeftTime()
    {
        if (Activity is { } activity)
            txtLeftTime.Value = $"距活动结束还剩：{ActivityTexts.TimeLeft(activity)}";
    }

    public void BtnBuyOne()
    {
        // MallOneRechargeDialog uses the activity without a null check, so this test must come
        // before it opens.
        if (Activity is { } activity && IsOnSale(activity))
            MallOneRechargeDialog.Show();
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Mall.GetLuckyOneFunc()!);

    public void ShowRankBoard() => Activity?.GetLuckyOneRank((_, rows) => CommonRankingDialog.Show("一元夺宝排行榜", rows, ListItemName.CommonRankingItem));
}
