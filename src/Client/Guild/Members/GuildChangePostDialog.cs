/*
 * Shows one member's duty and offers promotion, handover, demotion and expulsion, whose checks and
 * requests live in GuildPlayer. SetData stores the member and derives labels and grey buttons from
 * those checks, both on opening and on each OnGuildChange while the dialog is enabled. The buttons
 * go through Confirm, which tests the state, asks the player, sends the request and runs the
 * success action.
 */
using static GameUI.GuildCallBackMsg;

namespace GameUI;

/// <summary>Promotes, demotes or expels one member. A grey button still answers, with the reason why it is grey.</summary>
public sealed class GuildChangePostDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GuildChangePost, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Guild/GuildChangePostDialog"]);

    public CommonPlayerIcon playerIcon;
    public Button butUp;
    public Button butDown;
    public Button butKickout;
    public Text labDuty;
    public Text labUpButton;
    public Text labDownButton;
    public Text? labKickout;

    GuildPlayer info;

    string Nickname => PlayerText.Line(info.GetNickName());

    public static void Show(GuildPlayer showPlayer) => UI.Dialog.ShowUI<GuildChangePostDialog>(ThisInfo, dialog => dialog.SetData(showPlayer));

    /// <summary>
    /// Must be undone in OnDisabled, or the event would go on redrawing a disabled dialog.
    /// </summary>
    protected override void OnEnabled() => Client.Guild.OnGuildChange += Redraw;
    protected override void OnDisabled() => Client.Guild.OnGuildChange -= Redraw;

    /// <summary>A reload of the guild replaces the member's record.</summary>
    void Redraw() => SetData(Client.Me.Guild!.GetMember(info.PlayerID) ?? info);

    public void SetData(GuildPlayer member)
    {
        const GuildOperationState ok = GuildOperationState.OK;
        info = member;
        playerIcon.SetData(member);
        // The up button serves promotion and handover, so it is grey only if both are refused. For
        // an Elder the next duty is Master (10), and CanSetHigherDuty would demand rank 11, so
        // only CanSetAsMaster can light it.
        PlaxoGrey.SetGrey(butUp, member.CanSetHigherDuty() != ok && member.CanSetAsMaster() != ok);
        PlaxoGrey.SetGrey(butDown, member.CanSetLowerDuty() != ok);
        PlaxoGrey.SetGrey(butKickout, member.CanKickout() != ok);
        labUpButton.Value = member.HigherDuty switch
        {
            GuildDuty.None => "不可升职",
            GuildDuty.Master => "转让帮主",
            var duty => $"升为{GetGuildDutyName(duty)}",
        };
        labDownButton.Value = member.LowerDuty == GuildDuty.None ? "不可降职" : $"降为{GetGuildDutyName(member.LowerDuty)}";
        labDuty.Value = $"当前职位为：{GetGuildDutyName(member.Duty)}";
    }

    public void DutyUpButton()
    {
        // Follows the label of the up button: a next duty of Master means a handover, which has
        // its own check and request.
        if (info.HigherDuty == GuildDuty.Master)
            Confirm(info.CanSetAsMaster(), $"确认将{Word}转让给侠士“{Nickname}”？", info.SetAsMaster, OnHandedOver);
        else
            Confirm(info.CanSetHigherDuty(), $"确认将侠士“{Nickname}”升职为{GetGuildDutyName(info.HigherDuty)}？", info.SetHigherDuty,
                () => TextTip.Show("升级职位成功"));
    }

    public void DutyDownButton() =>
        Confirm(info.CanSetLowerDuty(), $"确认将侠士“{Nickname}”降职为{GetGuildDutyName(info.LowerDuty)}？", info.SetLowerDuty,
            () => TextTip.Show("降低职位成功"));

    public void MemberLeaveButton() => Confirm(info.CanKickout(), $"确认将侠士“{Nickname}”请离{Word}？", info.Kickout, () =>
    {
        TextTip.Show("请离侠士成功");
        // The member has left the guild, so the dialog has nobody left to act on.
        UI.Dialog.CloseDialog(ThisInfo.Type);
    });

    static void OnHandedOver()
    {
        UI.Dialog.CloseDialog(ThisInfo.Type);
        // After the handover the player is an Elder, whom the GuildMasterTab tabs of this menu
        // turn away, so the menu closes too.
        if (UI.Dialog.CurrentMenu == UIType.Menu_GuildManager)
            UI.Dialog.CloseUI();
        TextTip.Show($"{Word}转让成功");
    }

    static void Confirm(GuildOperationState check, string question, Action<Action<GuildOperationState>> send, Action onDone)
    {
        // A failed check ends here without a question. The send methods of GuildPlayer check again
        // on confirmation, since duties may change while the question is open.
        if (Passes(check))
            GuildNoticeTip.Show(new(question, () => send(OnSuccess(onDone))) { IsFocusNo = true });
    }
}
