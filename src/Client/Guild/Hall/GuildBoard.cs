/*
 * Shows the guild's hall and pays out the daily salary. Show goes through GuildScreens.Open, which
 * loads the guild before the menu opens, and SetData then fills the fields from Client.Me.Guild.
 * When the menu comes back on top, ResumeUI draws the guild at hand and draws it again once the
 * reload has answered. The info field keeps the guild that was drawn last, and the salary button
 * works on that one.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The guild's hall: its notice, its level and the daily salary.</summary>
public sealed class GuildBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_Guild,
        [UIItemName.GUILD_MENU_BACKGROUND_NOCLICK, "UI/Dialog/Guild/GuildBoard", UIItemName.DIALOG_GUILD_TOP, UIItemName.DIALOG_GUILD_BOTTOM],
        sort: 0, changeStack: true, async: false);

    public Text txtNotice;
    public Text txtUpgrade;
    public Text? txtNeedMat;
    public Text txtNowDevotion;
    public Text txtExp;
    public Text txtNowTitle;
    public Text txtNextTitle;
    public Text txtNowAttr;
    public Text txtNextAttr;
    public SceneObject goNextLevel;
    public Image imgWelfareButton;
    public Image? imgDonateButton;
    public Slider sliExp;
    public CommonRedPoint redPointGetWelfare;
    public List<CommonItemIcon> nowDailyReward = [];
    public List<CommonItemIcon> nextDailyReward = [];

    GuildInfo info;

    public static void Show() => Show(false);
    public static void Show(bool isAudio) => GuildScreens.Open<GuildBoard>(ThisInfo, isAudio);

    public override void ResumeUI()
    {
        base.ResumeUI();
        // Draws what is already known, so that the hall has content while the request below is
        // still running.
        RefreshInfo();
        GuildScreens.Reload(this, () =>
        {
            RefreshInfo();
            FocusManager.Ins.NeedUpdate = true;
        });
    }

    public override void SetData() => RefreshInfo();

    public void RefreshInfo()
    {
        // Without a guild nothing is drawn and the former texts stay. Sending such a player to the
        // join board is left to GuildScreens.
        if (Client.Me.Guild is { } guild)
            SetData(guild);
    }

    public void SetData(GuildInfo info)
    {
        this.info = info;
        var level = info.Level;
        txtNotice.Value = PlayerText.Plain(info.Notice);
        redPointGetWelfare.SetData(Client.Guild.DailyRewardMark);
        // The cast makes the division fractional: 300 of 1,200 fills a quarter of the bar. At the
        // highest level the bar is simply full and nothing is divided.
        sliExp.Value = level.IsMaxLevel ? 1 : (float)level.NowLevelExp / level.NowLevelMaxExp;
        txtExp.Value = level.IsMaxLevel ? "已满级" : $"{level.NowLevelExp:#,0}/{level.NowLevelMaxExp:#,0}";
        txtUpgrade.Value = level.IsMaxLevel ? $"帮会已达最大等级（{level}）" : $"帮会升级进度（Lv.{level} -> Lv.{level + 1}）";
        txtNowDevotion.Value = $"{Client.Me.GuildCoin.Amount:#,0}";
        txtNowTitle.Value = $"当前等级属性 Lv.{level}";
        ShowLevel(info.LevelData, txtNowAttr, nowDailyReward);
        // At the highest level the panel is hidden, and NextLevelData is not read.
        goNextLevel.Active = !level.IsMaxLevel;
        if (!level.IsMaxLevel)
        {
            txtNextTitle.Value = $"下一级等级属性 Lv.{level + 1}";
            ShowLevel(info.NextLevelData, txtNextAttr, nextDailyReward);
        }
        PlaxoGrey.SetGreyMaterailAll(imgWelfareButton, info.TodayGetGuildReward);
    }

    static void ShowLevel(GuildLevelData level, Text attributes, List<CommonItemIcon> icons)
    {
        attributes.Value = level.GetLevelDesc();
        // Zip pairs icons and rewards by position and stops at the end of the shorter list.
        foreach (var (icon, reward) in icons.Zip(level.DailyReward))
            icon.SetItemIconData(reward.Data, reward.Amount, "");
    }

    public void BtnGetDailyReward()
    {
        // A salary already taken ends here, before a request is sent. The greyed button shows the
        // same flag.
        if (info.TodayGetGuildReward)
        {
            TextTip.Show("今日俸禄已领取");
            return;
        }
        Client.Guild.GetMyGuildInfo(null); // The salary follows the guild's level, which others may have raised since the hall was opened.
        info.GetDailyReward((state, rewards) =>
        {
            // The rewards are used only after Passes has accepted the state, which is why the null
            // check is waived.
            if (GuildCallBackMsg.Passes(state))
                GetItemDialog.Show("帮会俸禄", rewards!);
        });
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Guild.GetFunc());
    public void BtnDonate() => GuildDevotionDialog.Show();
    public void BtnOpenStore() => StoreBoard.Show(ShopType.Guild, false);
    public void BtnClose() => MainUI.Show();
}
