/*
 * Draws one ConquestInfo at a time: SetData(info) keeps it in the property and in the static
 * shownStage, then fills the defenders, the chest and the row of steps. To move between stages,
 * the board asks ModConquest for the target and hands boxShow an action that calls SetData once
 * the clouds have passed. Meanwhile ShowLevelInfo(false) hides the stage. Replies to these moves
 * can arrive after the board is gone, so their callbacks check the board before touching it.
 */
namespace GameUI;

/// <summary>The conquest tower: the whole climb above, and one stage with its defenders or its chest below.</summary>
public sealed class ConquestBoard : DialogUI<ConquestBoard>
{
    const int ResetClouds = 2;

    public static BaseUIInfo ThisInfo = new(UIType.Menu_Conquest,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Conquest/ConquestBoard"])
    { SortIndex = 0 };

    /// <summary>Null until the board has shown a stage.</summary>
    static readonly Purpose<ConquestInfo?> shownStage = new(null);

    public ConquestBoxShow boxShow;
    public Text labResetTimes;
    /// <summary>Its parent is the plate.</summary>
    public Text labLevel;
    public Text labBattlePower;
    public Text btnLabel;
    public Text txtTip;
    public SceneObject sprPrevButton;
    public SceneObject sprNextButton;
    public CommonPlayerIcon usericon;
    public Button butStart;
    public SceneObject goLoading;
    public ConquestHero[] heroes = [];
    public ConquestStep[] steps = [];

    /// <summary>The stage that is shown.</summary>
    public ConquestInfo info { get; private set; } = null!;

    static ModConquest Conquest => Client.Conquest;

    public static void Show(bool isAudio)
    {
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        Show();
    }

    public static void Show()
    {
        if (!FuncLock.Pass(Conquest.GetFunc()))
            return;
        // The board opens only after a successful refresh; on failure nothing is opened here.
        Conquest.RefreshInfo(success =>
        {
            if (success)
                UI.Dialog.ShowUI<ConquestBoard>(ThisInfo, () => shownStage.Value = null);
        });
    }

    public override void SetData()
    {
        // shownStage is static and outlives the board, so a board that is built anew returns to
        // the stage it last showed.
        if (shownStage.Value is { } stage)
            SetData(stage);
        else
            ShowCurrent();
    }

    /// <summary>Climbs on when the player comes back from the rewards of the highest stage.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        if (info == null || boxShow.IsBusy) // A board that is made anew is filled after this.
            return;
        // With a current stage at hand, the shown one is only redrawn. Otherwise the next stage is
        // asked for, and ClimbTo moves up to it.
        if (Conquest.GetConquest() != null)
            SetData(info);
        else
            Conquest.GetNextConquest(info.Data.MapID, ClimbTo);
    }

    /// <summary>While the next stage is not fetched yet, the last one that was passed is shown.</summary>
    public void ShowCurrent()
    {
        if (Conquest.GetConquest() is { } current)
            SetData(current);
        else
            Conquest.GetConquest(Conquest.HighestStage, (_, passed) => SetData(passed));
    }

    void ClimbTo(bool success, ConquestInfo? next)
    {
        if (next == null || !this)
            return;
        // A template name that ends in '3' gives 3, so the number of cloud banks is drawn from
        // Range(3, 5). The name has to end in a digit for this to work.
        var clouds = next.Data.ChestPrefab[^1] - '0';
        boxShow.PlayChangeLevel(() => SetData(next), RandomStream.Looks.Range(clouds, clouds + 2));
    }

    public void SetData(ConquestInfo? info)
    {
        // A lookup can come back without a stage, as in ShowCurrent; the board then keeps what it
        // shows.
        if (info == null)
            return;
        // Set before the drawing below, because ShowChest, ShowSteps and ShowLevelInfo read the
        // property and not the parameter.
        this.info = shownStage.Value = info;
        var defender = info.EnemyPlayer!;
        labResetTimes.Value = $"今日剩余次数：{Colored.DarkGreen(Conquest.RemainResetTimes)}";
        labLevel.Value = $"第\n{CommonUtil.GetChineseNum(info.Data.MapID)}\n重";
        usericon.SetData(defender);
        labBattlePower.Value = Colored.DarkGreen($"{defender.Team?.TotalBattlePoint ?? 0:#,0}");
        btnLabel.Value = info.State == ConquestState.UnPass ? "挑战" : "领取";
        foreach (var (slot, hero) in heroes.Index())
        {
            // Damage is the lost share: 0.25 leaves the bar at 0.75, while 1 leaves 0 and hides
            // the slot. A slot beyond the end of the list counts as unhurt.
            var life = 1 - defender.Damage.ElementAtOrDefault(slot);
            hero.SetData(life > 0 ? defender.Team?.GetHero(slot) : null);
            hero.SetHP(life);
        }
        ShowChest();
        ShowSteps();
        ShowLevelInfo(true);
    }

    void ShowChest()
    {
        boxShow.SetBox(info.Data.ChestPrefab);
        boxShow.ShowBox(info.State != ConquestState.UnPass);
        if (info.CanGetReward)
            boxShow.SetCanOpen();
        else
            boxShow.SetOpened();
    }

    void ShowSteps()
    {
        // If the current stage is 5 and its chest is not taken yet, steps 1 to 4 are drawn as
        // rewarded. With no current stage, or one already rewarded, this reaches up to
        // HighestStage.
        var rewarded = Conquest.GetConquest() is { State: not ConquestState.Rewarded } current ? current.Data.MapID - 1 : Conquest.HighestStage;
        foreach (var (i, step) in steps.Index())
        {
            var stage = Conquest.GetConquestData(i + 1);
            step.Object.Active = stage != null;
            if (stage != null)
                step.SetData(stage, stage.MapID <= rewarded, stage == info.Data);
        }
    }

    /// <summary>
    /// boxShow calls this with false when the clouds start, which also clears the heroes. SetData
    /// calls it with true after filling them again.
    /// </summary>
    public void ShowLevelInfo(bool isShow)
    {
        var isRewarded = info.State == ConquestState.Rewarded;
        sprPrevButton.Active = isShow && !info.IsFirst;
        // The way up appears only once the chest is taken, the same condition that
        // ShowNextConquest checks.
        sprNextButton.Active = isShow && !info.IsLast && isRewarded;
        labLevel.Place.Parent!.Object.Active = isShow;
        butStart.Object.Active = isShow && !isRewarded;
        ShowLoading(!isShow);
        if (isShow)
            return;
        foreach (var hero in heroes)
            hero.SetData(null);
    }

    public void ShowLoading(bool isShow)
    {
        usericon.Object.Active = !isShow;
        goLoading.Active = isShow;
        txtTip.Value = isShow ? "正在登台中..." : "";
    }

    public void StartGame()
    {
        if (!FightGate.Pass(FightStep.Conquest))
            return;
        // One button serves both uses, as its label tells: a stage that is still unpassed leads to
        // the team preparation, any other to the chest.
        if (info.State != ConquestState.UnPass)
        {
            GetReward();
        }
        else
        {
            FightPrepareBoard.Show(FightPrepareClass.Conquest, info);
        }
    }

    /// <summary>
    /// A click on the chest also lands here, whatever the stage's state, so a chest that can't be
    /// claimed is answered with a tip.
    /// </summary>
    public void GetReward()
    {
        if (boxShow.IsBusy)
            return;
        // Held in a local, so that the reward is claimed for this stage even if info changes
        // before the action runs.
        var stage = info;
        if (stage.CanGetReward)
            boxShow.SetOpen(() => stage.GetReward(OnRewarded));
        else
            TextTip.Show(stage.State == ConquestState.Rewarded ? "该关卡奖励已领取" : "通关当前关卡即可获得丰厚奖励");
    }

    void OnRewarded(bool success, List<RewardItemInfo>? rewards)
    {
        if (rewards == null)
            return;
        // Only the redraw needs the board; the rewards are shown even when it is gone.
        if (this)
            SetData(info);
        GetItemDialog.Show("登仙台奖励", rewards);
    }

    /// <summary>
    /// Does nothing while boxShow is busy, since a second move would replace the action that is
    /// still waiting there.
    /// </summary>
    public void ShowPrevConquest()
    {
        if (info.IsFirst)
            TextTip.Show("当前已是第一阶！");
        else if (!boxShow.IsBusy)
            Conquest.GetPrevConquest(info.Data.MapID, (_, stage) =>
            {
                if (stage != null && this)
                    boxShow.PlayLastLevel(() => SetData(stage));
            });
    }

    public void ShowNextConquest()
    {
        if (info.IsLast)
            TextTip.Show("当前已是最后一阶！");
        else if (info.State != ConquestState.Rewarded)
            TextTip.Show(info.CanGetReward ? "请领取当前关卡奖励！" : "当前关卡未通关！");
        else
            Conquest.GetNextConquest(info.Data.MapID, (_, stage) =>
            {
                if (stage != null && this)
                    boxShow.PlayChangeLevel(() => SetData(stage), 1);
            });
    }

    public void ResetConquest() => NoticeTip.Warn($"是否重置{Conquest.GetFunc().DisplayName}？", SendReset);

    void SendReset()
    {
        if (Conquest.RemainResetTimes > 0)
        {
            // Hidden so that the stage can't be started while the reset is under way. OnReset ends
            // in ShowCurrent either way, and that redraw decides whether the button returns.
            butStart.Object.Active = false;
            Conquest.ResetConquest(OnReset);
        }
        else if (Client.VIP.NextWithMore(vip => vip.LimitResetConquest) is { } level)
        {
            NoticeTip.Ask("重置次数不足，提升VIP特权等级增加重置次数。", "查看特权", () => DiamondDialog.Show(true, level));
        }
        else
        {
            TextTip.Show("重置次数不足");
        }
    }

    void OnReset(bool success)
    {
        if (!this)
            return;
        if (success)
            boxShow.PlayResetLevel(ShowCurrent, ResetClouds);
        else
            ShowCurrent();
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Conquest.GetFunc());
}
