/*
 * Draws one day of the calendar and handles a tap on it. The list calls OnSetItemData to give the
 * item a day, and RefreshData redraws it from the day's current state. A tap on a day that can be
 * made up leads through AskRemedy and Remedy; any other day goes to the dialog's Sign. The item
 * reads and clears the dialog's playSigninItem to play its stamp once.
 */
namespace GameUI;

/// <summary>A day of the calendar.</summary>
public sealed class SignInItem : BaseLoopListItem, IPointerClick
{
    public CommonItemIcon itemIcon;
    public Text txtDays;
    public Text txtRewardAmount;
    public Text txtVipSignTip;
    public Text signInTip;
    public SceneObject goVipSignTip;
    public SceneObject goRemedy;
    public SceneObject goCanSignIn;
    public SceneObject goHadReward;

    /// <summary>The line above a week; the first day of each week shows it.</summary>
    public SceneObject line;
    public Image imgDays;
    public TweenScale stamp;

    public SignInData data { get; private set; }

    /// <summary>
    /// Needs an existing dialog. Code that runs after a server reply must test
    /// SignInDialog.instance first, as Remedy does.
    /// </summary>
    static SignInDialog Dialog => SignInDialog.instance!;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (SignInData)obj!;
        // With a rowCount of 7, the items at index 0, 7 and 14 show the line.
        line.Active = index % Dialog.scrollContent.rowCount == 0;
        RefreshData();
    }

    public override void RefreshData()
    {
        var state = data.GetState();
        Object.Name = $"{data.Day}";
        itemIcon.SetItemIconData(data.Reward.Data, null, "");
        txtRewardAmount.Value = $"x{CommonUtil.GetAbbreviatedNumber(data.Reward.Amount)}";
        txtDays.Value = $"{data.Day}\n天";
        goVipSignTip.Active = data.VIP >= 1 && state != SignInState.AlreadySignIn;
        txtVipSignTip.Value = $"VIP\n{data.VIP}\n双倍";
        // NeedVIP counts as received because the normal reward is already taken; CanVipSignIn
        // still has something to give and lights goCanSignIn instead.
        goHadReward.Active = state is SignInState.AlreadySignIn or SignInState.NeedVIP;
        goCanSignIn.Active = state is SignInState.CanSign or SignInState.CanVipSignIn or SignInState.CanRemedySignIn;
        goRemedy.Active = state == SignInState.CanRemedySignIn;
        signInTip.Value = "补签";
        PlaxoGrey.SetGreyMaterail(imgDays, state != SignInState.AlreadySignIn);

        if (Dialog.playSigninItem != data.Day)
            return;
        // Cleared before the stamp plays, so that later refreshes of the same day don't play it
        // again.
        Dialog.playSigninItem = -1;
        stamp.Reset();
        stamp.Play();
    }

    public void OnPointerClick(PointerEvent e)
    {
        // The callbacks run later, when OnSetItemData may have given this item another day, so
        // they keep the day that was tapped.
        var day = data;
        if (day.GetState() == SignInState.CanRemedySignIn)
            AskRemedy(day);
        else
            Dialog.Sign(day, (normal, vip) => SignInGetDialog.Show(day, normal, vip, () => SignInDialog.ShowRewards(normal, vip)));
    }

    static void AskRemedy(SignInData day)
    {
        if (Client.SignIn.LeftRemedyCount < 1)
        {
            TextTip.Show("剩余补签次数不足，提升VIP等级可获得更多补签次数");
            return;
        }
        var vip = Client.Me.VIPLevel;
        var tail = vip.Level >= 1 ? $"\nVIP{Colored.DarkGreen(vip.Level)}每月可补签 {vip.Data.RemedyCount} 次" : "";
        // A cost below 1 asks without naming a price. A real cost also sets IsFocusNo on the
        // question.
        var question = day.RemedyCost < 1 ? $"是否补签该日签到？{tail}" : $"是否花费 {Colored.DarkGreen(day.RemedyCost)} 元宝补签该日签到？{tail}";
        NoticeTip.Show(new(question, () => Remedy(day)) { IsFocusNo = day.RemedyCost > 0 });
    }

    static void Remedy(SignInData day)
    {
        // Checked only after the player has agreed, against the amount held at that moment.
        if (Client.Me.Gem.Amount < day.RemedyCost)
        {
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
            return;
        }
        day.RemedySignIn((_, normal, second) =>
        {
            // The dialog may be gone when the reply comes. The stamp is then skipped, but the
            // rewards are still shown.
            if (SignInDialog.instance)
                Dialog.playSigninItem = day.Day;
            SignInDialog.ShowRewards(normal, second);
        });
    }
}
