using System.Collections;
using Game;

namespace GameUI;

/// <summary>The screen of a fight against a stage's boss. It starts the fight, and gives way to the adventure board when that ends.</summary>
public sealed class FightBossBoard : DialogUI<FightBossBoard>, IBattlePage
{
    const string ItemName = "UI/Dialog/Adventure/FightBossBoard";

    public static BaseUIInfo ThisInfo = Registration([ItemName, UIItemName.DIALOG_MAIN_BOTTOM]);

    /// <summary>On television the rail needs the top bar above it.</summary>
    static readonly BaseUIInfo televisionInfo = Registration([ItemName, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM]);

    static readonly Purpose<CampaignInfo?> shownStage = new(null);

    public Text txtLevel;
    public Text txtMapName;
    public Text txtName;
    public HUDProgressTeam enemyHPProgress;

    /// <summary>Announces the boss while he is shown alone.</summary>
    public SceneObject challengeTip;

    /// <summary>The boss's life, which would cover his face while he waits for the heroes.</summary>
    public SceneObject goLife;

    /// <summary>Darkens the fight before the next screens replace it.</summary>
    public SceneObject veil;

    /// <summary>The quit button.</summary>
    public SceneObject goButton;
    public SceneObject goHeros;
    public AdventureHeroItem[] figthHeroItems = [];
    public BuffList buffList;
    public BulletScreenPlay bulletScreenPlay;
    public SkillButton skiArtifact;
    public Image artifactIcon;

    /// <summary>No fight has begun here, or it has ended behind a dialog, which the player leaves first.</summary>
    bool isOver = true;

    static bool IsFighting => GameModeCampaign.Ins is { State: CampaignGameState.Fight };

    static BaseUIInfo Registration(List<string> items) => new(UIType.Menu_FightBoss, items) { SortIndex = 0, IsNotCloseClear = true };

    public static void Show(CampaignInfo? info)
    {
        if (UI.Dialog.CurrentMenu == UIType.Menu_FightBoss)
            return;
        UI.Dialog.ShowUI<FightBossBoard>(Client.Config.IsTVMode ? televisionInfo : ThisInfo, () => shownStage.Value = info);
        instance!.Begin();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.EventMgr.Listen(this, OnResult, EventEnum.Game_Campaign_Win, EventEnum.Game_Campaign_Fail);
        Client.Campaign.BossFightCancelled += End;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BattlePages.Unregister(this);
        Client.Campaign.BossFightCancelled -= End;
    }

    protected override void OnEnabled()
    {
        GameModeBase.gameUIInterface = this;
        BattlePages.EnterSight(true);
    }

    /// <summary>The fight goes on behind the next screen.</summary>
    protected override void OnDisabled()
    {
        BattlePages.EnterSight(false);
        if (GameModeCampaign.Ins is not { } mode || !QarnCamera.Instance)
            return;
        mode.ResumeCameraAngle();
        mode.ResumeCaremaMode();
    }

    public override void SetData()
    {
        txtMapName.Value = shownStage.Value?.Data.MapName ?? "";
        goButton.Active = false;
        buffList.RefreshBuffList();
        if (Client.Campaign.IsFightBoss)
            UpdateFightUI(false);
        else
            goHeros.Active = challengeTip.Active = false;
    }

    public void SetData(CampaignInfo? info)
    {
        shownStage.Value = info;
        SetData();
        Begin();
    }

    /// <summary>Starts the fight, unless it has begun without this screen.</summary>
    void Begin()
    {
        if (shownStage.Value is not { } stage)
        {
            Log.Error("CampaignInfo is null.");
            UI.Dialog.CloseUI();
            return;
        }
        isOver = false;
        if (Client.Campaign.IsFightBoss)
            return;
        stage.FightBoss(started =>
        {
            if (started && this && Object.ActiveInTree)
                UpdateFightUI(true);
        });
    }

    /// <summary>The player is back from another menu or a dialog, and the fight may be over.</summary>
    public override void ResumeUI()
    {
        var wasHidden = !Object.Active;
        base.ResumeUI();
        if (!wasHidden && !isOver)
            return;
        if (Client.Campaign.IsFightBoss)
            SetData(Client.Campaign.GetNowHookCampaign());
        else
            CallLater(End, 0);
    }

    public void UpdateFightUI(bool isShowBossComing)
    {
        goHeros.Active = true;
        for (var i = 0; i < figthHeroItems.Length; i++)
            figthHeroItems[i].SetFightData(Client.Campaign.Team.Heros.ElementAtOrDefault(i));
        challengeTip.Active = isShowBossComing;
        goLife.Active = !isShowBossComing;
        // A board that opens during an automatic fight has missed the boss's arrival.
        if (!enemyHPProgress.Object.Active && Boss.bossList is [.., var boss])
            ShowBossHP(boss.EnmeyCom!.enemyDef!, boss.characterHealth);
        GameModeCampaign.Ins?.SetCameraAngle();
        bulletScreenPlay.OnFightBoss(!isShowBossComing);
        StartRoutine(AwaitFight());
        if (Client.Campaign.IsFightBoss)
            AudioController.Instance.PlayBGM(AudioName.Audio_Show_Boss, true);
    }

    IEnumerator AwaitFight()
    {
        while (!IsFighting)
            yield return Wait.Seconds(.2f);
        goLife.Active = true;
        goButton.Active = true;
    }

    public void BtnQuit()
    {
        if (!IsFighting)
            return;
        var speed = Time.Scale;
        Time.Scale = 0;
        NoticeTip.Show(new("是否退出挑战大妖？", Quit, () => Time.Scale = speed) { IsFocusNo = true });
    }

    static void Quit()
    {
        GameModeCampaign.Ins?.Fail();
        Time.Scale = 1;
    }

    void OnResult(EventEnum type, object[] args)
    {
        const float darkening = .2f;
        if (!Object.ActiveInTree)
        {
            End();
            return;
        }
        // The result joins what waits to be told only after this event, and comes first then.
        veil.Active = type == EventEnum.Game_Campaign_Win;
        CallLater(End, veil.Active ? darkening : 0);
    }

    void End()
    {
        veil.Active = false;
        enemyHPProgress.characterHealths.Clear();
        enemyHPProgress.Object.Active = false;
        if (!Object.ActiveInTree)
            return;
        isOver = UI.Dialog.CurrentDialog != UIType.None;
        if (isOver)
            return;
        while (UI.Dialog.CurrentMenu == UIType.Menu_FightBoss && UI.Dialog.DialogStack.Count > 1)
            UI.Dialog.CloseUI();
        AdventurePlayBoard.Show();
        UI.EventMgr.Greetings.Update(); // The result comes at once, or the board would flash between the two.
    }

    public void ShowBossHP(EnemyDef bossInfo, CharacterHealth characterHealth)
    {
        BattlePages.ShowBoss(enemyHPProgress, bossInfo, characterHealth);
        txtName.Value = bossInfo.HeroData.Data.Name;
        txtLevel.Value = $"{bossInfo.Level}";
    }

    public void EnemyAndHeroInfo(List<Enemy> enemies, List<Hero?> heroes)
    {
        enemyHPProgress.characterHealths.Clear();
        enemyHPProgress.characterHealths.AddRange(enemies.Select(enemy => enemy.characterHealth));
    }

    public void InitArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo) =>
        BattlePages.ShowArtifact(skiArtifact, artifactIcon, skillInfo, artifactInfo);

    public void GetPackage() => BattlePages.CollectPackage();
}
