/*
 * Shows the player's guild as a header with icon, level, notice and ID above the member list.
 * SetData without arguments takes the guild from Client.Me and hands it to the overload, which
 * stores it and fills header and list. The same path runs on each OnGuildChange while the board is
 * enabled, and again when it resumes.
 */
namespace GameUI;

/// <summary>The guild's header above the list of its members.</summary>
public sealed class GuildMemberBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_GuildMember,
        [UIItemName.GUILD_MENU_BACKGROUND_NOCLICK, "UI/Dialog/Guild/GuildMemberBoard", UIItemName.DIALOG_GUILD_TOP, UIItemName.DIALOG_GUILD_BOTTOM])
    {
        SortIndex = 0,
    };

    public LoopListContent scrollContent;
    public Image sprIcon;
    public Text txtLevel;
    public Text txtMemberAmount;
    public Text txtNotice;
    public Text txtID;
    public Text? txtActiveValue;
    public SceneObject goChangeInvition;
    public SceneObject goExit;

    GuildInfo info;

    public static void Show() => Show(false);
    public static void Show(bool isAudio) => GuildScreens.Open<GuildMemberBoard>(ThisInfo, isAudio);

    protected override void OnEnabled() => Client.Guild.OnGuildChange += OnGuildChange;
    protected override void OnDisabled() => Client.Guild.OnGuildChange -= OnGuildChange;

    void OnGuildChange() => RefreshInfo();

    public override void ResumeUI()
    {
        base.ResumeUI();
        RefreshInfo();
        // The data at hand is already drawn by the call above, so the board does not stand empty
        // or stale until Reload is done.
        GuildScreens.Reload(this, RefreshInfo);
    }

    public override void SetData()
    {
        // Without a guild the board keeps what it last drew.
        if (Client.Me.Guild is { } guild)
            SetData(guild);
    }

    public void RefreshInfo() => SetData();

    public void SetData(GuildInfo info)
    {
        // Stored first, because SetListData reads the members from this field and not from a
        // parameter.
        this.info = info;
        GuildScreens.ShowIcon(sprIcon, info.IconID);
        txtLevel.Value = $"聚义厅 Lv：{info.Level}";
        txtMemberAmount.Value = $"帮会成员：{info.CurrentMembers}/{info.MembersLimit}";
        txtNotice.Value = PlayerText.Plain(info.Notice);
        txtID.Value = $"帮会ID：{info.ID}";
        goChangeInvition.Active = info.MyDuty == GuildDuty.Master;
        // Exactly one of the two is active: the master gets the invitation editor, and everybody
        // else gets the exit.
        goExit.Active = !goChangeInvition.Active;
        SetListData();
    }

    public void SetListData() => scrollContent.Refill(info.GetMemberList());

    public void BtnOpenStore()
    {
        if (FuncLock.Pass(Client.Shop.GetFunc(ShopType.Guild), isSilent: true))
            StoreBoard.Show(ShopType.Guild, false);
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Guild.GetFunc());
    public void BtnShowChangeInvitionDialog() => ChangeGuildInvitionDialog.Show();
    public void BtnClose() => MainUI.Show();
}
