/*
 * Shows the month's calendar and signs the current day. Show refreshes the module's data first and
 * opens the dialog only when a calendar exists. Fill then paints the texts, the list, today's
 * button and the chest bar, and runs again on a System_RefreshSignIn event or when the dialog
 * resumes. Sign serves both today's button and a tap on a SignInItem, each with its own callback
 * for showing the rewards. After a sign-in, playSigninItem carries the day to its SignInItem,
 * which plays the stamp and sets the field back to -1.
 */
namespace GameUI;

/// <summary>The month's calendar with today's button and the chests for many signed days.</summary>
public sealed class SignInDialog : DialogUI<SignInDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_SignIn, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/SignIn/SignInDialog"]);

    public LoopListContent scrollContent;
    public Text txtSignInCount;
    public Text txtLeftRemedyCount;
    public Image imgTodayImage;
    public Text txtSign;
    public CommonItemIcon todayIcon;
    public SignInReward reward;

    /// <summary>The day that was just signed and waits for its stamp, or -1.</summary>
    public int playSigninItem { get; set; } = -1;

    /// <summary>
    /// Set by Fill, so the button acts on the day that was last painted. It is null when the
    /// calendar has no entry for today.
    /// </summary>
    SignInData? todyData;

    /// <summary>The month in the list. A new one replaces it while the dialog is open.</summary>
    SortedList<int, SignInData>? shown;

    static ModSignIn Module => Client.SignIn;

    public static void Show()
    {
        if (!FuncLock.Pass(Module.GetFunc()))
            return;
        Module.RefreshSignIn(success =>
        {
            if (!success)
                return;
            if (Module.SignInList is null)
                TextTip.Show("本月签到正在生成中，请稍后再来签到。");
            else
                Open();
        });
    }

    internal static void Open() => UI.Dialog.ShowUI<SignInDialog>(ThisInfo);

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnRefreshed, EventEnum.System_RefreshSignIn);

    /// <summary>
    /// With shown forgotten, the next Fill hands the whole list over again instead of refreshing
    /// items in place.
    /// </summary>
    protected override void OnDisabled() => shown = null;

    void OnRefreshed(EventEnum type, object[] args)
    {
        // While another dialog is on top the event is skipped; ResumeUI fills this one when it
        // comes back.
        if (UI.Dialog.CurrentDialog == ThisInfo.Type && Module.SignInList is not null)
            Fill();
    }

    public override void SetData()
    {
        // Both resets come before Fill, so that the list is built anew and no stamp left from an
        // earlier opening plays.
        shown = null;
        playSigninItem = -1;
        Fill();
        Client.Activity.GetActivityByType(ActivityType.SignIn)?.Read();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        if (Module.SignInList is null)
            Module.RefreshSignIn(null); // A new month's calendar was refused.
        else
            Fill();
    }

    public override void HideUI()
    {
        scrollContent.ClearData();
        base.HideUI();
    }

    void Fill()
    {
        if (Module.SignInList is not { } days)
        {
            Log.Error("******当月签到无数据！******");
            return;
        }
        txtSignInCount.Value = $"累签奖励（本月已累计签到 {Colored.DarkGreen(Module.SignInCount)} 次）";
        txtLeftRemedyCount.Value = $"本月剩余补签次数：{Colored.DarkGreen(Module.LeftRemedyCount)}/{Colored.DarkGreen(Client.Me.VIPLevel.Data.RemedyCount)}";
        // This compares references. The same list object means that only the states of its days
        // can have changed, so the items are redrawn in place; a new object needs setData.
        if (shown == days)
            scrollContent.RefreshItemData();
        else
            scrollContent.setData(days.Values.ToList());
        shown = days;

        todyData = Module.TodaySignInData;
        // The pattern also matches null, so the picture is treated the same way when there is no
        // entry for today.
        PlaxoGrey.SetGreyMaterailAll(imgTodayImage, todyData is not { CanSignIn: true });
        txtSign.Value = todyData?.GetState() is SignInState.NeedVIP or SignInState.CanVipSignIn ? "双倍奖励" : "签到";
        if (todyData != null)
            todayIcon.SetItemIconData(todyData.Reward.Data, todyData.Reward.Amount, "");
        reward.UpdateInfo();
    }

    public void TodySigninButton()
    {
        if (todyData is { } today)
            Sign(today, (normal, vip) => ShowRewards(normal, vip));
    }

    public void ShowTodyRewardInfoButton() => ItemInfoTipDialog.Show(todyData?.Reward.Data);
    public void SignInRuleButton() => CommonRuleDialog.Show(Module.GetFunc()!);

    /// <summary>Signs the day when it is today and open; otherwise tells the player why not, or what it will give.</summary>
    internal void Sign(SignInData day, Action<RewardItemInfo?, RewardItemInfo?> onSigned)
    {
        // CanRemedySignIn matches no case here, because SignInItem handles it before it calls
        // Sign.
        switch (day.GetState())
        {
            case SignInState.AlreadySignIn:
                TextTip.Show("已经签到过啦");
                break;
            case SignInState.NeedVIP:
                NoticeTip.Warn($"当日签到奖励已领取。\n升级到 VIP{Colored.DarkGreen(day.VIP)} 可领取双倍奖励，是否充值？", "充值", DiamondDialog.Show);
                break;
            case SignInState.NotToday:
                ItemInfoTipDialog.Show(day.Reward.Data);
                break;
            // The guard covers both states. When the bag lacks room, Fits has already told the
            // player, no case matches and no request is sent.
            case SignInState.CanSign or SignInState.CanVipSignIn when RoomCheck.Fits(day.Reward):
                Module.SignIn((success, normal, vip) =>
                {
                    if (!success)
                        return;
                    // Set before onSigned, so the day is already marked when the callback opens
                    // the next dialog.
                    playSigninItem = day.Day;
                    onSigned(normal, vip);
                });
                break;
        }
    }

    internal static void ShowRewards(RewardItemInfo? normal, RewardItemInfo? vip) => GetItemDialog.Show("获得签到奖励", SignInData.Lines(normal, vip));
}
