/*
 * Shows the state of the fight and takes most of it as calls from the game mode, which reaches the
 * screen through the static interface field set on creation. The clock and the boss's bar are
 * polled on timers in OnFrame instead, the bar from a damage object handed over once. A routine
 * waits for the player to exist and then listens for spawning heroes, until the screen is
 * disabled. The single hero's wait and the whole team's wait share the hidden fight parts and the
 * last written second, so both go through the same helpers.
 */
using System.Collections;
using Game;

namespace GameUI;

/// <summary>The screen of the world-boss fight.</summary>
public sealed class WorldBossPlayBoard : DialogUI, IBattlePage, IWorldBossUI, IEggsShower
{
    const float updateInterval = 1;
    const float bossHpInterval2 = .2f;
    const float TrailSeconds = .1f;
    const int WarningSeconds = 20;

    /// <summary>Seconds for which the last stand of the team is seen before the question about its revival covers it.</summary>
    const float FallSeconds = 3;

    public static BaseUIInfo ThisInfo = new(UIType.Menu_WorldBossPlay, ["UI/Dialog/WorldBoss/WorldBossPlayBoard"]) { SortIndex = 0 };

    public SceneObject goThis;
    public Group widThis;
    public Text TimeLabel;
    public SceneObject TimeOutTip;

    public Slider BossHPProgressFore;
    public Slider BossHPProgressMid;

    /// <summary>The bar has the colour of the current floor, its ground that of the next.</summary>
    public Image sprHpFG;
    public Image sprHpBG;
    public Color[] bossHpColor = [];
    public Image sprBossIcon;
    public Text labBossName;
    public Text labNowDamage;
    public Text labDamageLv;

    public BuffList myBuffList;

    /// <summary>The first icon of the column, and the template of the others.</summary>
    public WorldBossBuffIcon buffIcon;
    public SkillButton skiArtifact;
    public Image artifactIcon;
    public AutoButton? autoButton;

    /// <summary>Hidden while the heroes wait to revive.</summary>
    public SceneObject[] goDiedDisable = [];
    public Text labWaitingTime;
    public WorldBossBuyLifeDialog buyLife;
    public List<AdventureHeroItem> figthHeroItems = [];
    public SceneObject goHeroIcons;
    public SceneObject goTVBack;
    public WorldBossOtherPlayerItem[] otherPlayers = [];

    readonly List<WorldBossBuffIcon> buffList = [];
    FakeWorldBossDamageInfo? damageInfo;
    FakeWorldBossPlayer? player;
    float nowSpeed;
    /// <summary>
    /// Both timers start full, so the first frame already fills the clock and, if there is damage
    /// data, the bar.
    /// </summary>
    float markTime = updateInterval;
    float bossHptimer = bossHpInterval2;
    /// <summary>
    /// The second last written by WriteWait, shared by both countdowns; -1 forces the next write.
    /// </summary>
    int shownWait = -1;

    /// <summary>When the question about the revival opens; null after that.</summary>
    double? askAt;

    public static void Show(Action? onShown = null)
    {
        UI.Dialog.ShowUI<WorldBossPlayBoard>(ThisInfo);
        onShown?.Invoke();
        AudioController.Instance.OpenGameSfx();
        AudioController.Instance.StopUISfx();
        AudioController.Instance.PlayBGM(AudioName.Music_WorldBoss, true);
    }

    /// <summary>
    /// The mode casts this static field to IWorldBossUI once, when it wakes, so the screen has to
    /// be created before that.
    /// </summary>
    protected override void OnCreated()
    {
        GameModeBase.gameUIInterface = this;
        goHeroIcons.Active = goTVBack.Active = false;
    }

    protected override void OnDestroyed() => BattlePages.Unregister(this);

    protected override void OnStarted()
    {
        if (autoButton)
            autoButton.Object.Active = false;
        Client.Game.IsAutoFight = true;
        SetBuffList(Client.WorldBoss.GetBuffList());
        InitMyBuff();
    }

    protected override void OnEnabled()
    {
        StartRoutine(WatchPlayer());
        BattlePages.EnterSight(true);
        if (Client.Config.IsTVMode)
            StartRoutine(FillPicture());
    }

    protected override void OnDisabled()
    {
        if (player != null)
            player.OnHeroSpawn -= OnHeroSpawn;
        BattlePages.EnterSight(false);
    }

    /// <summary>
    /// The player exists only once the mode has started, which can be after this screen opens, so
    /// it is looked up again each frame until found.
    /// </summary>
    IEnumerator WatchPlayer()
    {
        while ((player = GameModeFakeWorldBoss.Ins?.MinePlayer) == null)
            yield return Wait.Frame;
        player.OnHeroSpawn += OnHeroSpawn;
    }

    static IEnumerator FillPicture()
    {
        yield return Wait.Until(() => LoadingBar.IsLoaded);
        if (FitGameCameraPixelRect.instance)
            FitGameCameraPixelRect.instance.EnableFullRect();
    }

    void OnHeroSpawn()
    {
        goHeroIcons.Active = true;
        goTVBack.Active = Client.Config.IsTVMode;
        // Cells are matched to living heroes by position; a cell beyond the last hero gets null.
        foreach (var (i, item) in figthHeroItems.Index())
            item.SetFightData(player!.MyAliveHeros.ElementAtOrDefault(i));
    }

    /// <summary>
    /// Icons are added but never removed. After a list of three, a list of one leaves three icons,
    /// two of them hidden for later use. The template itself serves as the first icon.
    /// </summary>
    public void SetBuffList(List<BossBuff> list)
    {
        while (buffList.Count < list.Count)
            buffList.Add(buffList.Count == 0 ? buffIcon : UI.CopyInstance(buffIcon.Place.Parent!, buffIcon.Object).Get<WorldBossBuffIcon>()!);
        foreach (var (i, icon) in buffList.Index())
        {
            icon.Object.Active = i < list.Count;
            if (i < list.Count)
                icon.SetData(list[i]);
        }
    }

    public void InitMyBuff() => myBuffList.RefreshBuffList();

    protected override void OnFrame()
    {
        if (IsDue(ref markTime, updateInterval))
            RefreshClock();
        if (IsDue(ref bossHptimer, bossHpInterval2) && damageInfo != null)
            RefreshBar(damageInfo);
        // The front bar jumps at each refresh, while this one glides after it every frame;
        // nowSpeed carries the speed from frame to frame.
        BossHPProgressMid.Value = Maths.Smooth(BossHPProgressMid.Value, BossHPProgressFore.Value, ref nowSpeed, TrailSeconds);
    }

    /// <summary>
    /// The firing frame resets the timer without adding its own time, and any excess is dropped.
    /// With an interval of 1 and frames of .25, four frames fill the timer and the fifth fires, so
    /// the real period is 1.25.
    /// </summary>
    static bool IsDue(ref float timer, float interval)
    {
        var isDue = timer >= interval;
        timer = isDue ? 0 : timer + Time.Delta;
        return isDue;
    }

    void RefreshClock()
    {
        var time = Math.Max(0, UIInterface.CurrentTime());
        TimeLabel.Value = CommonUtil.GetSimpleFormatTime(time);
        TimeOutTip.Active = time <= WarningSeconds;
    }

    void RefreshBar(FakeWorldBossDamageInfo damage)
    {
        BossHPProgressFore.Value = damage.T;
        labDamageLv.Value = $"Lv.{damage.Floor}";
        labNowDamage.Value = CommonUtil.Grouped(damage.MinePlayerDamage);
        // The colours repeat: with five of them, floor 4 takes index 4 and its ground index 0. The
        // array needs at least one entry, or the remainder divides by zero.
        sprHpFG.Color = bossHpColor[damage.Floor % bossHpColor.Length];
        sprHpBG.Color = bossHpColor[(damage.Floor + 1) % bossHpColor.Length];
    }

    public void BtnQuit() => NoticeTip.Warn("离开后队伍需要休整片刻，是否离开战场？", () => UI.Interface.ExitGame(UIBackType.Retry));

    public void ShowBossHP(EnemyDef bossInfo, FakeWorldBossDamageInfo damageInfo)
    {
        // Only the reference is kept. RefreshBar reads the object again at each poll, so later
        // damage needs no further call.
        this.damageInfo = damageInfo;
        sprBossIcon.Sprite = AtlasManager.GetSprite(bossInfo.HeroData.Data.Icon.Content);
        labBossName.Value = bossInfo.HeroData.Data.Name;
    }

    /// <summary>Lets the level in his life bar spring up, so that nothing hangs over him.</summary>
    public void ShowFloor()
    {
        // Without this the old level could spring up, as the next poll may be a moment away.
        if (damageInfo != null)
            RefreshBar(damageInfo);
        labDamageLv.Object.Get<TweenScale>()!.Replay();
    }

    public void ShowWaitingTime(int time)
    {
        ShowWait(labWaitingTime.Object, true);
        UpdateWaitingTime(time);
    }

    public void UpdateWaitingTime(int time) => WriteWait(labWaitingTime, time);

    public void CloseWaitingTime() => ShowWait(labWaitingTime.Object, false);

    /// <summary>
    /// Only hides the fight parts and sets the moment for the panel; UpdateTeamWaitingTime opens
    /// it. Called at 100, it lets the first update from 103 on do so.
    /// </summary>
    public void ShowTeamWaitingTime(int time)
    {
        ShowFightParts(false);
        askAt = Time.RealNow + FallSeconds;
    }

    public void UpdateTeamWaitingTime(int time)
    {
        // False while askAt is null, so clearing it makes the panel open once per wait and stay
        // closed if a purchase has hidden it.
        if (Time.RealNow >= askAt)
        {
            askAt = null;
            goHeroIcons.Active = false; // The panel takes their place until the team comes back.
            ShowWait(buyLife.Object, true);
        }
        WriteWait(buyLife.labTime, time);
    }

    public void CloseTeamWaitingTime()
    {
        // A team that is back within the first three seconds must not get the panel afterwards.
        askAt = null;
        ShowWait(buyLife.Object, false);
    }

    void ShowWait(SceneObject countdown, bool isWaiting)
    {
        ShowFightParts(!isWaiting);
        countdown.Active = isWaiting;
        // Both labels share this value; without the reset, a second just written to one would be
        // skipped on the other.
        shownWait = -1;
    }

    void ShowFightParts(bool show)
    {
        foreach (var part in goDiedDisable)
            part.Active = show;
    }

    /// <summary>
    /// Updates may repeat the same second, so the text is built only when the number changes.
    /// </summary>
    void WriteWait(Text label, int time)
    {
        if (time != shownWait)
            label.Value = $"{shownWait = time}";
    }

    /// <summary>
    /// Differs from ShowPlayUi by more than case: this sets the opacity of widThis, the other
    /// switches goThis on or off.
    /// </summary>
    public void ShowPlayUI() => widThis.Alpha = 1;

    public void ShowPlayUi(bool show) => goThis.Active = show;

    public void ShowOtherPlayersInfo(List<FakeWorldBossPlayerInfo> players)
    {
        // Items without a player get null and hide; players beyond the last item are not shown.
        foreach (var (i, item) in otherPlayers.Index())
            item.SetInfo(players.ElementAtOrDefault(i));
    }

    /// <summary>The hero cells are filled when the team spawns.</summary>
    public void ShowMyHeroInfo(List<HeroInfo> heroes) { }

    public void UnlockSkill(int heroIndex)
    {
        SkillActionCDShow.instance?.OffCD();
    }

    public void InitArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo) =>
        BattlePages.ShowArtifact(skiArtifact, artifactIcon, skillInfo, artifactInfo);

    public void SelectHero(int heroIndex) => Log.Error("未实现");

    public void GetPackage() => throw new NotImplementedException("The world boss drops nothing.");

    public void ShowNewEggs(WorldBossEgg egg)
    {
        var mine = GameModeFakeWorldBoss.Ins!.MinePlayer!;
        // Nobody lives who could use the egg, and the question about the revival covers the middle of the screen.
        if (mine.isAllMyHeroDied())
            return;
        if (Client.Config.IsLogEnable)
            Log.Info("掉落" + egg.SkillData.Name);
        EggItem.ShowDropItem(egg, WhereNobodyFights, mine);
    }

    /// <summary>The place for eggs in the sky: below the buffs that can be bought, beside the boss's arms.</summary>
    static Vector3 WhereNobodyFights => App.Television ? new(.93f * App.Width, .7f * App.Height) : new(.9f * App.Width, .81f * App.Height);
}
