/*
 * Shows the player's standing on the glory ladder from the state that ModGlory holds, and leads
 * from there into fights, tickets, chests and lists. Show refreshes that state first and opens the
 * board only if the refresh succeeds and the season is open. ShowState then writes all labels and
 * fills the chest slots, loading each chest figure into boxList before the slot's GloryChestBox
 * looks it up. BtnEnterGlory starts a fight by activating prepareDialog, whose component finds the
 * opponent. Answers can arrive after the board is gone, so the callbacks that touch it check that
 * it still exists.
 */
namespace GameUI;

/// <summary>The glory ladder: the season, the player's grade with its chests, the leaderboard and the history.</summary>
public sealed class GloryBoard : DialogUI<GloryBoard>
{
    const string SeasonClosed = "赛季未开启";
    const string SeasonNotYet = "赛季还未开启";

    public static BaseUIInfo ThisInfo = new(UIType.Menu_Glory,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Glory/GloryBoard"])
    { SortIndex = 0 };

    public Image imgGrade;
    public Text txtGradeName;
    public Text txtHistoryScore;
    public Text txtWinCount;
    public Text txtIntegral;
    public Text txtLastNum;
    public Text txtScoreTip;
    public Text txtLastTime;
    public Text txtMyRanking;
    public CommonPlayerIcon[] myIcon = [];
    public SceneObject goEmptyRanking;
    public SceneObject goEmptyLog;
    /// <summary>One entry of each for every chest slot: what stands there without a chest, the chest's parent, and its button.</summary>
    public SceneObject[] LockedChested = [];
    /// <summary>
    /// Pos, shows and LockedChested are indexed together by ShowState, so each needs an entry for
    /// every item in Glory.GloryChests, empty slots included.
    /// </summary>
    public Place[] Pos = [];
    public GloryChestBox[] shows = [];
    public LoopListContent loopListRanking;
    public LoopListContent loopListLog;
    public SceneObject prepareDialog;

    /// <summary>The chests by slot number.</summary>
    public readonly Dictionary<int, ChestFigure> boxList = [];
    /// <summary>
    /// The timestamp for which OnFrame last wrote the countdown.
    /// </summary>
    long shownSecond;

    static ModGlory Glory => Client.Glory;

    public static void Show()
    {
        if (!FuncLock.Pass(Glory.GetFunc(), isSilent: true))
            return;
        // The season check waits for the reply, because RefreshInfo brings the season number and
        // its end time.
        Glory.RefreshInfo(success =>
        {
            if (success && IsSeasonOpen(SeasonClosed))
                UI.Dialog.ShowUI<GloryBoard>(ThisInfo);
        });
    }

    /// <summary>Tells the player when it is not.</summary>
    static bool IsSeasonOpen(string refusal)
    {
        if (!Glory.IsOpen)
            TextTip.Show(refusal);
        return Glory.IsOpen;
    }

    public override void SetData() => UpdateInfo();

    public override void ResumeUI()
    {
        base.ResumeUI();
        // Calls ShowState and not UpdateInfo, so a search running in prepareDialog goes on. The
        // result is ignored: after a failed refresh the board shows the values it already had.
        Glory.RefreshInfo(_ => ShowState(), owner: this);
    }

    protected override void OnFrame()
    {
        // The countdown text is built only when the timestamp changes, not on every frame.
        if (shownSecond == Client.System.NowTimeStamp)
            return;
        shownSecond = Client.System.NowTimeStamp;
        var season = CommonUtil.GetChineseNum(Glory.season);
        txtLastTime.Value = Glory.IsOpen
            ? $"第{season}赛季（距结束还有{CommonUtil.GetDayOrTime(Glory.TimeBoforeClose)}）"
            : $"第{season}赛季（距下一场开始还有{CommonUtil.GetDayOrTime(Glory.TimeBeforeOpen)}）";
    }

    /// <summary>Shows the board anew, which calls off the search for an opponent.</summary>
    public void UpdateInfo()
    {
        ShowState();
        // Deactivating the dialog runs GloryPrepareDialog.OnDisabled, which cancels a fight that
        // is about to start.
        prepareDialog.Active = false;
    }

    void ShowState()
    {
        txtHistoryScore.Value = $"最高积分：{Colored.DarkGreen($"{Glory.HistoryScore:#,0}")}";
        txtWinCount.Value = $"胜场：{Colored.DarkGreen(Glory.WinCount)}";
        txtIntegral.Value = $"积分：{Glory.Score:#,0}";
        txtLastNum.Value = $"今日剩余次数：{Glory.RemainPlayTimes}/{Glory.PlayLimit}";
        imgGrade.Sprite = AtlasManager.GetSprite(Glory.CurrentGloryData.Icon);
        txtGradeName.Value = Glory.CurrentGloryData.GradeName;
        // A ScoreTip below 1 means that no higher grade is left to reach, so the text says so
        // instead of giving a distance.
        txtScoreTip.Value = Glory.ScoreTip < 1 ? "当前已是最高段位" : $"（距离下一段位还差{Glory.ScoreTip}分）";
        foreach (var icon in myIcon)
            icon.SetData(Client.Me);
        foreach (var (i, chest) in Glory.GloryChests.Index())
        {
            // This has to come before shows[i].UpdateInfo, which reads boxList under the chest's
            // slot number and would throw without an entry. Slots count from 1 and the arrays from
            // 0: i = 0 fills slot 1.
            if (chest != null)
                SetBox(chest, Pos[i], i + 1);
            shows[i].UpdateInfo(chest);
            shows[i].Object.Active = chest != null;
            LockedChested[i].Active = chest == null;
        }
    }

    public void SetBox(GloryChestInfo info, Place pos, int slot)
    {
        // ShowState runs on every refresh, so a slot that has its figure keeps it; otherwise the
        // instances would pile up under pos.
        if (!boxList.ContainsKey(slot))
            boxList[slot] = UI.LoadInstance(pos, info.Data.Prefab).Get<ChestFigure>()!;
    }

    public void BtnEnterGlory()
    {
        // The gate is asked first, and the season message appears only if it lets the player pass.
        if (!FightGate.Pass(FightStep.Glory) || !IsSeasonOpen(SeasonNotYet))
            return;
        // The pattern refuses both a team that is not loaded yet (null) and one without heroes.
        if (Glory.Team is not { ActualCount: > 0 })
        {
            TextTip.Show("请先设置出战队伍哦！");
            return;
        }
        AudioController.Instance.PlayUISfx(AudioName.Audio_Start_Fight);
        switch (Glory.GetGloryEnterState())
        {
            case GloryEnterState.CanEnter:
                // Activation alone starts the search, through GloryPrepareDialog.OnEnabled.
                prepareDialog.Active = true;
                break;
            case GloryEnterState.Limited:
                // With the attempts used up, the player is offered a ticket; confirming leads to
                // BuyTicketLimitedDesc, which asks again with the price.
                NoticeTip.Warn("挑战次数已用完，是否购买门票？", BuyTicketLimitedDesc);
                break;
            default:
                NoticeTip.Ask("挑战次数已用完，是否查看VIP？", ShowVip);
                break;
        }
    }

    static void ShowVip()
    {
        // The question can stay open past the end of the season, so the season is checked again on
        // confirmation.
        if (IsSeasonOpen(SeasonNotYet))
            DiamondDialog.Show(true, 0);
    }

    public void BuyTicketLimitedDesc()
    {
        if (!IsSeasonOpen(SeasonNotYet))
            return;
        // The count names the purchase about to be made: with 0 tickets bought today the text
        // speaks of the 1st.
        if (FuncLock.Pass(Glory.GetBuyTicketFunc(), isSilent: true))
            NoticeTip.Warn(
                $"这是您今天第{Glory.TodayBuyTicket + 1}次购买门票。\n是否要支付 {Glory.BuyTicketGemCost} 元宝购买门票，增加{Glory.PlayLimit}次挑战机会？", BuyTicket);
    }

    void BuyTicket()
    {
        // The state is judged at the moment of confirmation, since attempts, purchases or gems may
        // have changed while the question was open.
        switch (Glory.GetBuyTicketState())
        {
            case BuyGloryTicketState.HasRemainPlayTimes:
                TextTip.Show("挑战次数有剩余，无需购买门票");
                break;
            case BuyGloryTicketState.Limited:
                TextTip.Show("达到购买次数上限");
                break;
            case BuyGloryTicketState.NoGem:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            default:
                Glory.BuyTicket(OnTicketBought);
                break;
        }
    }

    /// <summary>
    /// The success message appears even if the board has been closed meanwhile; only the refresh
    /// needs a living board.
    /// </summary>
    void OnTicketBought(bool success)
    {
        if (!success)
            return;
        TextTip.Show("封神台门票购买成功");
        if (this)
            UpdateInfo();
    }

    public void BtnChangeDefence()
    {
        if (IsSeasonOpen(SeasonClosed))
            FightPrepareBoard.Show(FightPrepareClass.Glory);
    }

    public void BtnShowRule() => GloryRuleDialog.Show();

    public void BtnShowLog() => GloryLogDialog.Show();

    public void BtnShowStore() => StoreBoard.Show(ShopType.Glory, false);

    public void BtnNextBox() => TextTip.Show("达到指定段位后解锁");

    /// <summary>
    /// Toggle handler: switching the tab off also calls it, and only switching on fetches the rows.
    /// </summary>
    public void OnRefreshRanking(bool isOn)
    {
        if (!isOn)
            return;
        Glory.GetLeaderBoard((_, rows, ranking) =>
        {
            // Rows are null when the request failed; the list then keeps what it showed. An empty
            // list is a valid answer and brings up goEmptyRanking.
            if (rows == null || !this)
                return;
            goEmptyRanking.Active = rows.Count == 0;
            loopListRanking.setData(rows);
            // The place comes from the player's own row among those fetched, so a player without a
            // row gets 0 and reads as unranked.
            txtMyRanking.Value = $"我的排名：{Colored.DarkGreen(ranking < 1 ? "未上榜" : ranking)}";
        });
    }

    public void OnRefreshLog(bool isOn)
    {
        if (!isOn)
            return;
        Glory.GetBattleLog((_, logs) =>
        {
            if (logs == null || !this)
                return;
            goEmptyLog.Active = logs.Count == 0;
            loopListLog.setData(logs);
        });
    }
}
