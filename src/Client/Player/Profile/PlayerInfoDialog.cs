/*
 * Shows the local player's guild, office, battle power and experience, and opens the screens for
 * avatar, name, guild, options and account. SetPlayerInfo reads everything from Client.Me, both
 * when the dialog is shown and when it resumes; an experience event redraws only the bar. Renaming
 * runs through ChangeNameDialog, whose result comes back to Rename for the cost check and the
 * request.
 */
namespace GameUI;

/// <summary>The local player's profile, with links to the account's screens.</summary>
public sealed class PlayerInfoDialog : DialogUI
{
    /// <summary>
    /// Given to ChangeNameDialog as the limit of its field and the number in its hint.
    /// </summary>
    const int LongestName = 8;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Player_Info, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Player/PlayerInfoDialog"]);

    /// <summary>The page of the customer service.</summary>
    public static string FeedBack_Url = "https://example.com/feedback";

    public Text txtGuildName;
    public Text txtGuildID;
    public Text txtOfficer;
    public Text txtPower;
    public Text txtExp;
    public Slider sldExp;
    public CommonPlayerIcon playerIcon;
    public CommonRedPoint redPoint;
    public SceneObject goUserCenter;
    public SceneObject goFeedBack;

    public static void Show() => UI.Dialog.ShowUI<PlayerInfoDialog>(ThisInfo);

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnExpChange, EventEnum.Player_ExpChange);

    public override void ShowUI()
    {
        SetPlayerInfo();
        base.ShowUI();
        redPoint.SetData(Client.Player.NotifyMark);
    }

    public override void ResumeUI()
    {
        // The guild, office and power lines follow no event, so they are read again in case they
        // changed meanwhile.
        SetPlayerInfo();
        base.ResumeUI();
    }

    public void SetPlayerInfo()
    {
        var me = Client.Me;
        playerIcon.SetData(me);
        redPoint.SetData(Client.Player.NotifyMark);
        txtGuildName.Value = $"所属帮会：{Green(me.Guild?.Name)}";
        txtGuildID.Value = $"帮会ID：{Green(me.Guild?.ID)}";
        txtOfficer.Value = me.Officer?.Name ?? "无";
        txtPower.Value = $"{me.GetTotalBattlePower():#,0}";
        ShowExp();
        goUserCenter.Active = !Client.Config.IsInReview;
        // Any text but exactly "false" hides the button, even "False".
        goFeedBack.Active = !Client.Config.IsInReview && Client.Config.GetValue("HideFeedback", "false") == "false";

        static string Green(string? text) => Colored.DarkGreen(text ?? "无");
    }

    void OnExpChange(EventEnum type, object[] args) => ShowExp();

    void ShowExp()
    {
        var (now, max) = (Client.Me.Level.NowLevelExp, Client.Me.Level.NowLevelMaxExp);
        // The cast keeps the fraction: 250 of 1000 gives 0.25, where whole-number division would
        // give 0.
        sldExp.Value = (float)now / max;
        txtExp.Value = $"{now:#,0}/{max:#,0}";
    }

    public void ShowChangeAvater() => HeadIconDialog.Show();
    public void ShowOptions() => OptionDialog.Show();
    public void ShowUserCenter() => Client.Login.OpenUserCenter();

    public void ShowFeedBack() => OpenCustomerService();

    /// <summary>A television has no browser, so it shows the address as a QR code.</summary>
    internal static void OpenCustomerService()
    {
        if (Client.Config.IsTVMode)
            QRCodeDialog.Show(FeedBack_Url);
        else
            App.OpenAddress(FeedBack_Url);
    }

    public void ShowLogout() => AskToLogOut();

    internal static void AskToLogOut() => NoticeTip.Show(new("是否确定注销登录？", Client.Login.Logout) { IsFocusNo = true });

    public void ShowGuildBoard()
    {
        // With a guild menu already open underneath, closing the profile is enough, and no second
        // guild screen is opened.
        if (UI.Dialog.CurrentMenu is UIType.Menu_Guild or UIType.Menu_GuildManager)
            UI.Dialog.CloseUI();
        else if (Client.Me.Guild != null)
            GuildBoard.Show();
        else
            GuildJoinBoard.Show();
    }

    /// <summary>
    /// The field starts empty, while the current nickname is passed along only so that an unchanged
    /// name can be refused.
    /// </summary>
    public void ShowChangeName() => ChangeNameDialog.Show(Client.Me.Nickname, Rename, "修改昵称", true, "", LongestName);

    static void Rename(string name)
    {
        var cost = Client.Me.RenameGemCost;
        // Affordability comes first. With a cost of 100, a player who can't pay is offered a
        // recharge and one who can is asked to confirm; at a cost of 0 the request goes out at
        // once.
        if (!Client.Me.CanRename)
            NoticeTip.Warn($"更换昵称需花费{cost}元宝，您的元宝不足!\n是否充值？", "充值", Recharge);
        else if (cost > 0)
            NoticeTip.Warn($"更换昵称需花费{cost}元宝。\n是否继续？", Send);
        else
            Send();

        static void Recharge()
        {
            UI.Dialog.CloseUI();
            DiamondDialog.Show();
        }

        void Send() => Client.Me.Rename(name, success =>
        {
            // After a failure the name dialog stays open with its text, so the player can try
            // again. Success closes it here, because ChangeNameDialog doesn't close itself after
            // passing on a name.
            if (!success)
                return;
            UI.Dialog.CloseDialog(ChangeNameDialog.ThisInfo.Type);
            TextTip.Show("更改昵称成功");
        });
    }
}
