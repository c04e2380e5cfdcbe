/*
 * Shows one slot and starts an attack, an occupation, an abandonment or a change of the defending
 * team. Show leaves the slot in Mine.CurrentMine, and SetData reads it from there, also after a
 * resume. An attack or occupation has to pass CanChallenge before Prepare opens the formation
 * board. Since a player's old holding must be settled before a new one is taken, BtnOccupy may
 * first collect from it or abandon it.
 */
namespace GameUI;

/// <summary>One slot with its output and its holder, and what the player can do with it.</summary>
public sealed class MineInfoDialog : DialogUI
{
    const string AbandonQuestion = "将丢弃现有的资源位并领取收益，是否继续？";

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MineInfo, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Mine/MineInfoDialog"]);

    public SceneObject goPlayerInfo;
    public CommonPlayerIcon playerIcon;
    public CommonHeroIconBase[] teamHeros = [];
    public MineData mineData;
    public Text txtServer;
    public Text txtGuildName;
    public Text txtPower;
    public Text txtRemainTimes;
    public Text txtRobTip;
    public SceneObject goFree;
    public Button btnAttack;
    public Button btnOccupy;
    public Button btnAbandon;
    public Button btnChangeTeam;
    public List<ItemAmountTipItem> OutPutItemAmounts = [];
    public List<ItemAmountTipItem> RobItemAmounts = [];

    GameClient.MineInfo info;
    long shownSecond;

    static ModMine Mine => Client.Mine;

    public static void Show(GameClient.MineInfo info)
    {
        Mine.CurrentMine = info;
        UI.Dialog.ShowUI<MineInfoDialog>(ThisInfo);
    }

    public override void SetData() => SetData(Mine.CurrentMine!);

    public override void ResumeUI()
    {
        // Draws twice: below at once with the slot at hand, and here again when the board's page
        // has loaded. The dialog may be gone by then, hence the test.
        if (MineBoard.instance)
            MineBoard.instance.Reload(_ =>
            {
                if (this)
                    SetData();
            });
        SetData();
        base.ResumeUI();
    }

    public void SetData(GameClient.MineInfo info)
    {
        this.info = info;
        mineData.SetData(info.Data);
        // The data gives the output per minute, the label promises it per hour: 5 a minute is
        // shown as 300.
        MineWidgets.ShowAmounts(OutPutItemAmounts, info.Data.OutPutItems.ConvertAll(item => new ItemAmount(item.Data, item.Amount * 60)), "每小时");
        SetButton();
        SetPlayers();
        SetRobTip();
        UpdateTipText();
    }

    protected override void OnFrame()
    {
        // Frames can come before SetData has supplied a slot.
        if (info == null || shownSecond == Client.System.NowTimeStamp || !Client.IsInited)
            return;
        shownSecond = Client.System.NowTimeStamp;
        // Shades, amounts and texts follow the clock, as when a protection runs out. Which buttons
        // are visible depends on the holder and is settled in SetData.
        UpdateButtonEnable();
        SetRobTip();
        UpdateTipText();
    }

    void SetButton()
    {
        // A free slot offers occupation alone, another player's slot both attack and occupation,
        // and the player's own slot abandonment and a change of team.
        btnAttack.Object.Active = info.IsOccupied && !info.IsMyMine;
        btnOccupy.Object.Active = !info.IsMyMine;
        btnAbandon.Object.Active = btnChangeTeam.Object.Active = info.IsMyMine;
        UpdateButtonEnable();
    }

    void UpdateButtonEnable()
    {
        // CanChallenge repeats these tests when a button is pressed, and there tells the player
        // the reason.
        var isClosed = info.InSafeTime || info.IsLocked;
        PlaxoGrey.SetGrey(btnAttack, isClosed || Mine.RemainAttackTimes <= 0);
        PlaxoGrey.SetGrey(btnOccupy, isClosed || Mine.RemainOccupyTimes <= 0);
    }

    void SetPlayers()
    {
        goPlayerInfo.Active = info.IsOccupied;
        if (info.CurrentOwner is not { } holder)
            return;
        // A page reload brings the player's own slot without its team.
        var team = holder.Team ?? (info.IsMyMine ? Mine.Team : null);
        playerIcon.SetData(holder);
        txtServer.Value = holder.ServerName;
        txtGuildName.Value = holder.Guild is { } guild ? PlayerText.Line(guild.Name) : $"未加入{Client.Guild.GetFunc().DisplayName}";
        // A power of 12345 appears with a group separator. Without a team the power is 0 and the
        // hero icons are set to null.
        txtPower.Value = $"{team?.TotalBattlePoint ?? 0:#,0}";
        foreach (var (slot, icon) in teamHeros.Index())
            icon.SetData(team?.GetHero(slot));
    }

    void SetRobTip()
    {
        var canBeRobbed = info.IsOccupied && !info.IsMyMine;
        MineWidgets.ShowAmounts(RobItemAmounts, canBeRobbed ? info.ExpectRobProfit : null);
        // The amounts show for any slot held by another player, but this line waits for the first
        // robbery, as it would otherwise speak of 0 robberies.
        txtRobTip.Object.Active = canBeRobbed && info.RobCount > 0;
        txtRobTip.Value = $"已被抢夺{info.RobCount}次，预计可夺资源：";
        goFree.Active = !info.IsOccupied;
    }

    /// <summary>
    /// The first case that holds wins. The player's own slot under protection therefore shows the
    /// time left, and the hint about abandoning it only afterwards.
    /// </summary>
    void UpdateTipText() => txtRemainTimes.Value =
        info.InSafeTime ? $"剩余保护时间：{CommonUtil.GetFullFormatTime(info.RemainSafeTime)}"
        : info.IsLocked ? $"该{info.Data.Name}正在被抢夺，请稍后再来"
        : info.IsMyMine ? $"占领新的资源位之前需要丢弃这个{info.Data.Name}"
        : $"剩余抢夺：{Mine.RemainAttackTimes}次，剩余占领：{Mine.RemainOccupyTimes}次";

    /// <summary>
    /// Finds the slot's tier through its ID and compares it with the player's level. A slot without
    /// a map entry is refused and logged.
    /// </summary>
    bool LevelCheck()
    {
        if (!Mine.MineMapDatas.TryGetValue(info.ID, out var position))
        {
            Log.Error("MineMapData 数据错误");
            return false;
        }
        if (Mine.Admits(position.Page0, Client.Me.Level))
            return true;
        TextTip.Show($"当前等级无法进入该区域，请选择第{CommonUtil.GetChineseNum(Mine.GetRequireMinePage(Client.Me.Level))}幻境或者黑市");
        return false;
    }

    /// <summary>Returns whether the player may go for the slot, and tells the reason when not.</summary>
    bool CanChallenge(int timesLeft, string noTimesText)
    {
        // The && binds tighter than the ||, so FightGate is asked only about an occupied slot; a
        // free one is taken without a fight. It comes last, after ownership and level have been
        // cleared.
        if (info.IsMyMine || !LevelCheck() || info.IsOccupied && !FightGate.Pass(FightStep.Mine))
            return false;
        if (info.IsLocked)
            TextTip.Show("资源位正在被攻打");
        else if (info.InSafeTime)
            TextTip.Show("资源位处于保护时间");
        else if (timesLeft <= 0)
            NoticeTip.Ask(noTimesText, () => DiamondDialog.Show(true, 0));
        else
            return true;
        return false;
    }

    void Prepare(MineOperationType operation)
    {
        // The formation board receives this same object, so the operation must be written before
        // the board opens.
        info.OperationType = operation;
        FightPrepareBoard.Show(FightPrepareClass.Mine, info);
    }

    public void BtnAttack()
    {
        if (CanChallenge(Mine.RemainAttackTimes, "今日攻打次数已用完，是否查看VIP？"))
            Prepare(MineOperationType.Attack);
    }

    public void BtnOccupy()
    {
        if (!CanChallenge(Mine.RemainOccupyTimes, "今日占领次数已用完，是否查看VIP？"))
            return;
        // Three cases: with no holding the player goes straight to the formation, an expired
        // holding is collected first, and a running one is given up after a question.
        if (Mine.MyMine is not { } own)
            Prepare(MineOperationType.Occupy);
        else if (own.IsOutDate)
            CollectAndOccupy();
        else
            AskToAbandon(own, () => Prepare(MineOperationType.Occupy));
    }

    void CollectAndOccupy() => Mine.GetOccupyReward((success, received, _, _) =>
    {
        if (!success)
            return;
        // The formation board opens first, because it would cover the rewards.
        if (this)
            Prepare(MineOperationType.Occupy);
        GetItemDialog.Show("成功收取", received);
    });

    /// <summary>
    /// The slot given up is the player's holding, which differs from info when another slot is to
    /// be occupied. Only a success with the dialog still open runs onAbandoned: BtnOccupy then goes
    /// on to the formation, while BtnAbandon closes the dialog.
    /// </summary>
    void AskToAbandon(GameClient.MineInfo slot, Action onAbandoned) => NoticeTip.Warn(AbandonQuestion, () => slot.Abandon(success =>
    {
        if (!this)
            return;
        if (success)
            onAbandoned();
        else
            UI.Dialog.CloseDialog(ThisInfo.Type); // Another player has taken the slot, which the board below then shows.
    }));

    public void BtnAbandon()
    {
        if (info.IsMyMine)
            AskToAbandon(info, () => UI.Dialog.CloseDialog(ThisInfo.Type));
    }

    public void BtnChagneTeam()
    {
        if (info.IsMyMine)
            FightPrepareBoard.Show(FightPrepareClass.MineDefence);
    }
}
