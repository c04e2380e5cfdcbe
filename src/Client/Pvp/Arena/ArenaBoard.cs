/*
 * Shows the player's place, power, remaining fights and cooldown, and leads to arena fights. Show
 * opens the board once RefreshInfo has succeeded; SetData and ResumeUI then redraw it through
 * UpdateBoardData, which reads its state from Client.Arena. Changing opponents, resetting the
 * cooldown and buying a ticket are requests whose replies redraw the board if it still exists.
 * While a cooldown runs, OnFrame keeps the clock current and swaps the buttons at its end. The
 * chosen opponent waits in the static EnemyInfo until the arena formation starts the fight.
 */
using System.Collections;

namespace GameUI;

/// <summary>The arena: the opponents on their stage, the leaderboard and the history, above the player's own place and tickets.</summary>
public sealed class ArenaBoard : DialogUI<ArenaBoard>
{
    public const int RankingTab = 1;
    const int LogTab = 2;
    const string NoGem = "元宝不足，是否充值？";

    public static BaseUIInfo ThisInfo = new(UIType.Menu_Arena,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Arena/ArenaBoard"])
    { SortIndex = 0 };

    public Text txtTitle;
    public Text labBattlePower;
    public Text labFightTimes;
    public Text labNextTime;
    public Text labDiamondNum;
    public Text labVIPTip;
    public Text[] txtMyRanking = [];
    public CommonPlayerIcon arenaEnermyIcon;
    public SceneObject goResetBtn;
    public SceneObject goChangeBtn;
    public SceneObject goDiamond;
    public SceneObject goBuyBtn;
    public LoopListContent loopListGo;
    public LoopListContent loopListRanking;
    public LoopListContent loopListLog;
    public SceneObject goNoInfo;
    public SceneObject goContent;
    public CommonRedPoint redPoint;
    public Toggle[] toggles = [];

    /// <summary>
    /// The count that the label shows. It starts at -1 so that the first UpdateRemain writes the
    /// label even when no fights are left.
    /// </summary>
    int fightChance = -1;
    int shownSeconds;
    /// <summary>
    /// Set once the opponents are on the stage. UpdateBoardData runs often, and this keeps it from
    /// rebuilding the list; ShowNewEnemies clears it when new opponents have arrived.
    /// </summary>
    bool inited;
    bool isShowTime;

    static readonly Purpose<ArenaEnemy?> challenged = new(null);

    /// <summary>The opponent whom the formation board's team will meet.</summary>
    public static ArenaEnemy? EnemyInfo { get => challenged.Value; set => challenged.Value = value; }

    static ModArena Arena => Client.Arena;

    public static void Show()
    {
        if (!FuncLock.Pass(Arena.GetFunc(), isSilent: true))
            return;
        Arena.RefreshInfo(success =>
        {
            if (success)
                UI.Dialog.ShowUI<ArenaBoard>(ThisInfo);
        });
    }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, RefreshEnemyInfo, EventEnum.Player_TitleRobed, EventEnum.System_OverDay);

    public override void SetData()
    {
        txtTitle.Value = Arena.GetFunc().DisplayName;
        UpdateBoardData();
        redPoint.SetData(Arena.RankingNotify);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        UpdateBoardData();
        if (toggles[RankingTab].On)
            LoadRanking(loopListRanking.Refill); // The champion may have been worshipped, or a new day may allow it again.
    }

    /// <summary>
    /// Runs when a title is taken or the day changes. The opponents are fetched again, while the
    /// labels are redrawn at once without waiting for the reply.
    /// </summary>
    public void RefreshEnemyInfo(EventEnum type, object[] args)
    {
        Arena.GetEnemy(ShowNewEnemies);
        UpdateBoardData();
    }

    public void UpdateBoardData()
    {
        labBattlePower.Value = $"{Arena.GetDefenceBattlePower():#,0}";
        labVIPTip.Value = $"VIP{Colored.LightRed(Arena.NoCDAtVIPLevel)}无等待时间";
        arenaEnermyIcon.SetData(Client.Me);
        foreach (var label in txtMyRanking)
            label.Value = $"我的排名：{Colored.DarkGreen(Arena.Ranking)}";
        UpdateButton();
        UpdateRemain();
        UpdateTime();
        SetEnemyList();
    }

    /// <summary>
    /// The four enter states map to one visible button: CanEnter offers new opponents, InCD a
    /// cooldown reset, and both Limited states a ticket. The price shows beside the last two,
    /// because changing opponents asks for its cost in its own notice.
    /// </summary>
    public void UpdateButton()
    {
        var state = Arena.GetArenaEnterState();
        goChangeBtn.Active = state == ArenaEnterState.CanEnter;
        goResetBtn.Active = state == ArenaEnterState.InCD;
        goBuyBtn.Active = state is ArenaEnterState.Limited or ArenaEnterState.BuyTicketLimited;
        goDiamond.Active = !goChangeBtn.Active;
        labDiamondNum.Value = $"{(goResetBtn.Active ? Arena.ResetCDGemCost : Arena.BuyTicketGemCost)}";
    }

    public void UpdateRemain()
    {
        if (fightChance == Arena.RemainPlayTimes)
            return;
        fightChance = Arena.RemainPlayTimes;
        labFightTimes.Value = $"挑战次数：{Colored.DarkGreen(fightChance)}/{Colored.DarkGreen(Arena.PlayLimit)}";
    }

    public void UpdateTime()
    {
        // Stores whether a cooldown runs, so OnFrame can return at once when there is none.
        isShowTime = labNextTime.Object.Active = Arena.GetArenaEnterState() == ArenaEnterState.InCD;
        shownSeconds = Arena.PlayCDTime;
        labNextTime.Value = CommonUtil.GetSimpleFormatTime(shownSeconds);
    }

    protected override void OnFrame()
    {
        // Does work only when the whole second differs from the one shown, not on each frame.
        if (!isShowTime || shownSeconds == Arena.PlayCDTime)
            return;
        UpdateTime();
        // UpdateTime has just found the cooldown over, so the reset button must give way to the
        // one for changing opponents.
        if (!isShowTime)
            UpdateButton();
    }

    public void SetEnemyList()
    {
        if (inited)
            return;
        inited = true;
        // Fills the stage from a copy of the list, then names the cells by their index once they
        // are there.
        loopListGo.setData(Arena.EnemiesToDisplayList.ToList(), () =>
        {
            foreach (var item in loopListGo.GetItemList())
                item.Object.Name = $"{item.itemIndex}";
        });
    }

    void ShowNewEnemies(bool success)
    {
        // The board may have been closed before the reply came. A failed request leaves the
        // present opponents standing.
        if (!success || !this)
            return;
        inited = false;
        SetEnemyList();
    }

    public void BtnRefreshEnemy() => UpdateBoardData();

    /// <summary>
    /// Loads the leaderboard when its tab is on and empties the list when it is off.
    /// </summary>
    public void RefreshRanking()
    {
        if (toggles[RankingTab].On)
            LoadRanking(loopListRanking.setData);
        else
            loopListRanking.ClearData();
    }

    /// <summary>
    /// Fetches the leaderboard and hands the rows to the given list method: setData when the tab is
    /// opened, Refill when the board resumes. Without rows the old list stays. The red dot and
    /// labels are redrawn afterwards, as the reply may have changed them.
    /// </summary>
    void LoadRanking(Action<IList, Action?> show) => Arena.GetLeaderBoard((_, rows, _) =>
    {
        if (rows == null || !this)
            return;
        show(rows, null);
        redPoint.SetData(Arena.RankingNotify);
        UpdateBoardData();
    });

    public void RefreshLog()
    {
        if (!toggles[LogTab].On)
        {
            loopListLog.ClearData();
            return;
        }
        Arena.GetBattleLog((_, logs) =>
        {
            if (!this)
                return;
            // Null and an empty list both show the notice that there is nothing, but null leaves
            // the list's own data untouched.
            goContent.Active = logs is { Count: > 0 };
            goNoInfo.Active = !goContent.Active;
            if (logs != null)
                loopListLog.setData(logs);
        });
    }

    public void ShowFightPrepare() => FightPrepareBoard.Show(FightPrepareClass.ArenaDefence);

    public void ShowArenaRuleDialog() => ArenaRuleDialog.Show();

    public void ChangeEnemy()
    {
        // The price is read once, so the check and the question name the same sum. At a cost of 0
        // the gem check cannot fail and the change goes ahead without a question.
        var cost = Arena.RefreshEnemyCost;
        if (Client.Me.Gem.Amount < cost)
            NoticeTip.Warn($"刷新敌人需花费 {Colored.DarkGreen(cost)} 元宝，您的元宝不足!\n是否充值？", "充值", DiamondDialog.Show);
        else if (cost < 1)
            Change();
        else
            NoticeTip.Warn($"是否支付 {Colored.DarkGreen(cost)} 元宝刷新对手", Change);

        void Change() => Arena.RefreshEnemy(ShowNewEnemies);
    }

    public void ResetCD()
    {
        if (!FuncLock.Pass(Arena.GetResetCDFunc(), isSilent: true))
            return;
        if (Arena.ResetCDGemCost < 1)
            SendResetCD();
        else
            NoticeTip.Warn($"是否支付 {Colored.DarkGreen(Arena.ResetCDGemCost)} 元宝重置战斗冷却时间，\n让你的队伍可以立即进入战斗？", SendResetCD);
    }

    /// <summary>
    /// Tests the state after the player has confirmed, because the cooldown may have run out or the
    /// gems may have been spent while the question was open.
    /// </summary>
    void SendResetCD()
    {
        switch (Arena.GetResetCDState())
        {
            case ResetArenaCDState.NotInCD:
                TextTip.Show("战斗冷却时间已结束，无需重置");
                break;
            case ResetArenaCDState.NoGem:
                UI.Interface.ShowNoGemTip(NoGem);
                break;
            default:
                Arena.ResetCD(success => OnPaid(success, "战斗冷却时间重置成功"));
                break;
        }
    }

    /// <summary>
    /// The question counts the coming purchase: with two tickets bought today it speaks of the
    /// third. Whether the purchase is allowed is tested in SendBuyTicket, after the answer. The
    /// opponents' cells call this method too.
    /// </summary>
    public void BuyTicket() => NoticeTip.Warn(
        $"这是您今天第 {Colored.DarkGreen(Arena.TodayBuyTicket + 1)} 次购买门票\n是否要支付 {Colored.DarkGreen(Arena.BuyTicketGemCost)} 元宝购买门票，增加 {Colored.DarkGreen(Arena.PlayLimit)} 次挑战机会？",
        SendBuyTicket);

    void SendBuyTicket()
    {
        switch (Arena.GetBuyTicketState())
        {
            case BuyArenaTicketState.HasRemainPlayTimes:
                TextTip.Show("挑战次数有剩余，无需购买门票");
                break;
            case BuyArenaTicketState.Limited:
                TextTip.Show($"达到 VIP{Colored.Green(Client.Me.VIPLevel.Level)} 购买次数上限");
                break;
            case BuyArenaTicketState.NoGem:
                UI.Interface.ShowNoGemTip(NoGem);
                break;
            default:
                Arena.BuyTicket(success => OnPaid(success, $"{Arena.GetFunc().DisplayName}门票购买成功"));
                break;
        }
    }

    /// <summary>
    /// The toast appears even if the board has been closed meanwhile. The board is redrawn after a
    /// failure as well, so that it shows the state that Client.Arena now holds.
    /// </summary>
    void OnPaid(bool success, string toast)
    {
        if (success)
            TextTip.Show(toast);
        if (this)
            UpdateBoardData();
    }
}
