using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// The screen of the idle fight. From here the player challenges the boss, collects boxes, speeds the rewards up and moves on
/// to the next stage.
/// </summary>
public sealed partial class AdventurePlayBoard : DialogUI<AdventurePlayBoard>
{
    const float CooldownStep = .1f;

    public static BaseUIInfo ThisInfo = new(UIType.Menu_AdventurePlay,
        ["UI/Dialog/Adventure/AdventurePlayBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
        { SortIndex = 0, IsNotCloseClear = true };

    /// <summary>Makes the board move on to the next stage when it is shown next.</summary>
    [field: PerAccount] public static bool NeedEnterNextLevel { get; set; }

    public Text txtIsle;
    public Text txtMapName;
    public Text txtWinRate;

    /// <summary>The colours of its text when the team is strong enough, nearly so, and too weak.</summary>
    public Color strong, close, weak;
    public Text txtAdventureValue;
    public EnemyItemIcon bossIcon;

    public Button btnFight;
    public Image imgFight;
    public Text txtFight;
    public SceneObject goFightEffect;

    /// <summary>Stands on the fight button, in place of its caption, during a run of automatic fights.</summary>
    public SceneObject goAutoFight;
    public Text txtAutoFightTimes;
    public Slider sldCooldown;
    public Sound? bossSound;

    public OnlineReward onlineReward;
    public OnlineAddtiveReward onlineAddtiveReward;
    public BuffList buffList;
    public List<AdventureHeroItem> heroItems = [];
    public SmallHookTip smallHookTip;

    CampaignInfo campaignInfo = null!;
    bool isFightBossWin = true;
    DelayedCall? cooldown;

    public bool IsFightBoss => Campaign.IsChallenging;

    static ModCampaign Campaign => Client.Campaign;

    public static void Show()
    {
        if (UI.Dialog.CurrentMenu != ThisInfo.Type || !instance)
            UI.Dialog.ShowUI<AdventurePlayBoard>(ThisInfo);
    }

    /// <summary>Opens the formation board for the campaign's team.</summary>
    public static void ShowFormation() => FightPrepareBoard.Show(FightPrepareClass.Adventure);

    /// <summary>Shows the board to a player who has just chosen his team. The boss is the next step.</summary>
    internal static void ShowWithNewTeam()
    {
        Show();
        if (instance && instance.btnFight.Object.Get<FocusItem>() is var next && next)
            FocusManager.Ins.Prefer(next);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        campaignInfo = Campaign.GetNowHookCampaign()!;
        Client.EventMgr.Listen(this, OnGameWin, EventEnum.Game_Campaign_Win);
        Client.EventMgr.Listen(this, OnGameFail, EventEnum.Game_Campaign_Fail);
        Client.EventMgr.Listen(this, OnStageStart, EventEnum.Game_Campaign_Start);
        Client.EventMgr.Listen(this, OnStoryMoved, EventEnum.Task_CompleteMainTask, EventEnum.Task_Talk);
        Campaign.BossFightCancelled += OnBossFightCancelled;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Campaign.BossFightCancelled -= OnBossFightCancelled;
    }

    protected override void OnEnabled()
    {
        BattlePages.EnterSight(true);
        AudioController.Instance.StopUISfx();
        Client.Timer.Repeat(this, 1, ShowAdventureValue);
        Client.Timer.Repeat(this, 1, ShowFight);
        UI.Input.OnBack += BackToCity;
    }

    protected override void OnDisabled()
    {
        BattlePages.EnterSight(false);
        cooldown?.Cancel();
        if (UI.Ins)
            UI.Input.OnBack -= BackToCity;
    }

    /// <summary>The board has no back button, so it answers the back key itself when nothing lies over it.</summary>
    static void BackToCity()
    {
        if (UI.Dialog.CurrentDialog == UIType.Dialog_HeroInfoTip) // It shows for as long as the boss's picture has the focus.
            HeroInfoTipDialog.Close();
        if (UI.Dialog.CurrentDialog == UIType.None && UI.Help.CurrentHelp == UIType.None && !LoadingBar.IsShowing && !Client.Script.IsScriptRunning)
            MainUI.Show();
    }

    public override void SetData()
    {
        Refresh();
        // The player has left the last fight from its pause dialog, and the board has nothing behind it.
        if (Client.Game.MapInfo == null && !Client.Script.IsScriptRunning)
            Campaign.EnterDefaultHook(null);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        Refresh();
    }

    /// <summary>The player may have changed heroes and buffs on the screens above.</summary>
    void Refresh()
    {
        InitInfo();
        if (!NeedEnterNextLevel)
            return;
        NeedEnterNextLevel = false;
        EnterNextLevel();
    }

    public void InitInfo()
    {
        campaignInfo = Client.Game.MapInfo as CampaignInfo ?? campaignInfo;
        var stage = campaignInfo.Data;
        txtIsle.Value = stage.Chapter is { } chapter ? $"{stage.PreMapName} {chapter.Index + 1}-{stage.Index + 1}" : stage.PreMapName;
        txtMapName.Value = stage.MapName;
        txtWinRate.Value = $"胜率：{campaignInfo.WinRate:P}";
        txtWinRate.Color = campaignInfo.WinRate switch { >= .9f => strong, >= .8f => close, _ => weak };
        bossIcon.SetData(stage.GetEnemyList(isBoss: true)[0]);
        ShowAdventureValue();
        buffList.RefreshBuffList();
        onlineReward.UpdateInfo();
        UpdateFightBossInfo();
        UpdateHeroInfo();
        if (Campaign.IsGetAllOnlineRewards)
            Campaign.RefreshOnlineReward(_ => OnlineReward.UpdateShown());
        WatchCooldown();
    }

    void ShowAdventureValue() => txtAdventureValue.Value = $"探索次数 {Client.Me.AdventureValue.NowValue}/{Client.Me.AdventureValue.MaxValue}";

    public void UpdateHeroInfo()
    {
        for (var i = 0; i < heroItems.Count; i++)
            heroItems[i].SetData(Campaign.Team.Heros.ElementAtOrDefault(i), i < Client.Me.MyHerosCount);
    }

    public void UpdateFightBossInfo()
    {
        EnableFightButton(!Campaign.IsVipAutoFightBoss);
        UpdateMusic();
    }

    /// <param name="isEnable">False only greys the button; a press still tells why it can't be used.</param>
    public void EnableFightButton(bool isEnable)
    {
        ShowFightCaption();
        txtFight.Object.Active = !Campaign.IsVipAutoFightBoss;
        goAutoFight.Active = Campaign.IsVipAutoFightBoss;
        txtAutoFightTimes.Value = $"{Campaign.VipAutoFightBosssLeftTimes:d2}/{Campaign.VipAutoFightBossTotalTimes:d2}";
        PlaxoGrey.SetGreyMaterailAll(imgFight, !isEnable);
        SetButtonEffect();
    }

    /// <summary>Lets the fight button glow when pressing it is the thing to do.</summary>
    public void SetButtonEffect() => SetEffect(campaignInfo.IsKillBoss
        ? !FightGate.IsFightingBoss && isFightBossWin && campaignInfo.NextCampaign is { CanEnter: true } && Campaign.Team.TotalBattlePoint >= campaignInfo.Data.BattlePoint
        : Campaign.MazeCountTime <= 0);

    public void SetEffect(bool isShow) => goFightEffect.Active = isShow;

    bool IsCoolingDown => !campaignInfo.IsKillBoss && Campaign.MazeCountTime > 0;

    void WatchCooldown()
    {
        cooldown?.Cancel();
        sldCooldown.Object.Active = IsCoolingDown;
        if (IsCoolingDown && Object.ActiveInTree)
            cooldown = CallLater(ShowMazeProgress, 0, CooldownStep);
    }

    public void ShowMazeProgress()
    {
        EnableFightButton(!IsCoolingDown);
        if (IsCoolingDown)
            sldCooldown.Value = 1 - Campaign.MazeCountTime / campaignInfo.Data.FightBossCdTime;
        else
            WatchCooldown();
    }

    public void UpdateMusic()
    {
        if (Client.Game.Mode != GameMode.Campaign)
            return;
        var audio = AudioController.Instance;
        if (FightGate.IsFightingBoss)
            audio.PlayBGM(AudioName.Audio_Show_Boss, true);
        else if (Object.ActiveInTree)
            audio.PlayMusicOf(campaignInfo.Data);
        else
            audio.PlayBGM(AudioName.Music_Menu, true);
    }

    public void SpeedUp()
    {
        if (FightGate.Pass(FightStep.SpeedUp))
            UseSpeedUpButton.Offer(campaignInfo);
    }

    public void OnClickLevelChoose()
    {
        if (FightGate.Pass(FightStep.ChooseStage))
            AdventureWorldBoard.Show();
    }

    public void ChangeTeam()
    {
        if (FightGate.Pass(FightStep.ChangeTeam))
            FightPrepareBoard.Show(FightPrepareClass.Adventure, campaignInfo);
    }
}
