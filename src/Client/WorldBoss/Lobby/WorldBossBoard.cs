/*
 * Opens the lobby, keeps it on the current field and guards the way into the fight. Show passes
 * the locks, picks the field and loads the scene before the dialog opens, and OnEnabled fills the
 * board through SetData. OnFrame then renews the countdown about once a second and changes fields
 * when the timetable does. Both ways onward go through Enter, which opens the next screen only
 * after the field has let the player in; LeaveField undoes that on quitting or on a change of
 * field.
 */
using Game;

namespace GameUI;

/// <summary>The lobby, which lies over a scene of its own: the boss, the countdown, the leaders and the way in.</summary>
public sealed class WorldBossBoard : DialogUI, IUpToDate
{
    /// <summary>
    /// Indexed by OpenDate - 1, so day 1 is Monday and day 7 is Sunday.
    /// </summary>
    const string Weekdays = "一二三四五六日";
    const float refreshTime = 1;

    public static BaseUIInfo ThisInfo = new(UIType.Menu_WorldBoss, ["UI/Dialog/WorldBoss/WorldBossBoard"]) { SortIndex = 0 };

    public static WorldBossBoard? Ins { get; private set; }

    public Text? labName;
    public Text labTime;
    public SceneObject goBan;
    public SceneObject goFight;
    public List<CommonPlayerIcon> rankPlayers = [];
    public Image bossIcon;

    WorldBossInfo? info;
    /// <summary>
    /// Starts full, so the first frame that has a field refreshes at once.
    /// </summary>
    float timeMark = refreshTime;

    /// <summary>The field that all screens of the world boss show.</summary>
    [field: PerAccount]
    public static WorldBossInfo? ShowWorldBossInfo
    {
        // A field of an earlier login is no longer the module's.
        get => field != null && Client.WorldBoss[field.ID] == field ? field : Client.WorldBoss.GetCurrentField();
        set;
    }

    public static void Show() => Show(false);

    public static void Show(bool isAudio)
    {
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        // The lobby's scene replaces that of the campaign, whichever way leads here.
        if (!FuncLock.Pass(Client.WorldBoss.GetFunc()) || !FightGate.Pass(FightStep.WorldBoss))
            return;
        ShowWorldBossInfo = Client.WorldBoss.GetCurrentField();
        LoadScene();
        UI.Dialog.ShowUI<WorldBossBoard>(ThisInfo);
    }

    static void LoadScene()
    {
        Client.Game.Mode = GameMode.WorldBoss;
        Client.Game.GameInfo.Team ??= Client.Campaign.Team;
        Client.Game.StartGame(UISceneName.SCENE_BOSSSHOW);
    }

    protected override void OnCreated() => Ins = this;

    /// <summary>The player may come back from a place whose fight has replaced the lobby's scene.</summary>
    protected override void OnEnabled()
    {
        // Show has already set the mode through LoadScene, so opening the lobby that way does not
        // load the scene twice.
        if (Client.Game.Mode != GameMode.WorldBoss && FightGate.RefusalOf(FightStep.WorldBoss) == null)
            LoadScene();
        ShowScene(true);
        SetData(ShowWorldBossInfo);
    }

    protected override void OnDisabled() => ShowScene(false);

    static void ShowScene(bool show)
    {
        BossShowCamera.instance?.camera.Active = show;
    }

    public void SetData(WorldBossInfo? field)
    {
        // Without a field the board keeps what it showed before.
        if (field == null)
            return;
        info = field;
        var boss = field.Data.Boss.Data;
        if (labName)
            labName.Value = boss.Name;
        bossIcon.Sprite = AtlasManager.GetSprite(boss.Icon.Content);
        RefreshTime(field);
        ShowLeaders();
    }

    void IUpToDate.ShowChanges() => ShowLeaders();

    void ShowLeaders()
    {
        // Not the field in info: once today's field has closed, info moves on to the next one
        // while today's leaders stay up.
        var field = Client.WorldBoss.GetTodaysField();
        field?.UpdateLeader(success =>
        {
            // The reply may come after the board is gone, hence the test of this.
            if (!success || !this)
                return;
            foreach (var (i, icon) in rankPlayers.Index())
            {
                icon.Object.Active = i < field.Leader.Count;
                icon.SetData(field.Leader.ElementAtOrDefault(i));
            }
        });
    }

    protected override void OnFrame()
    {
        if ((timeMark += Time.Delta) < refreshTime || info == null)
            return;
        timeMark = 0;
        if (Client.WorldBoss.GetCurrentField() is var current && current != info)
        {
            // Must come before SetData, which replaces info; otherwise the new field would be left
            // instead of the old one.
            LeaveField();
            SetData(ShowWorldBossInfo = current);
        }
        else
            RefreshTime(info);
    }

    void RefreshTime(WorldBossInfo field)
    {
        goBan.Active = !field.IsOpening;
        goFight.Active = field.IsOpening;
        // Counts down to the opening first, then to the closing. If neither time is positive, the
        // label keeps its last text.
        if (field.TimeBeforeOpen > 0)
            labTime.Value = "距离封印失效：" + CommonUtil.GetDayOrTime(field.TimeBeforeOpen);
        else if (field.TimeBeforeClose > 0)
            labTime.Value = "距离封印生效：" + CommonUtil.GetDayOrTime(field.TimeBeforeClose);
    }

    public void EnterWorldBossButton() => Enter(() => FightPrepareBoard.Show(FightPrepareClass.WorldBoss));

    public void ShowFieldInfo() => Enter(WorldBossInfoBoard.Show);

    void Enter(Action next)
    {
        if (info == null || !PassSeal(info))
            return;
        // The next screen waits for the reply, and is dropped if entry fails or the board has gone
        // meanwhile.
        info.Enter(success =>
        {
            if (success && this)
                next();
        });
    }

    /// <summary>Returns whether the field is open, and tells the player when it opens if not.</summary>
    internal static bool PassSeal(WorldBossInfo field)
    {
        if (field.IsOpening)
            return true;
        // Day 3 at hour 9 and minute 5 gives 三09:05.
        var opening = $"{Weekdays[field.OpenDate - 1]}{field.OpenHour:00}:{field.OpenMin:00}";
        NoticeTip.Tell($"太古邪神已被封印，其封印将于周{opening}失效，等待侠客们来挑战！");
        return false;
    }

    public void ShowRule() => WorldBossRuleDialog.Show();

    public void ShowRewards() => WorldBossRewardTipDialog.Show();

    public void ShowRankingBoard() => Client.Leaderboard.GetWorldBossLeaderBoard((success, _, _, rows) =>
    {
        if (success)
            CommonRankingDialog.Show("伤害排行", rows);
    });

    public void BtnQuit()
    {
        LeaveField();
        UI.Dialog.CloseUI();
        // If another mode has taken over, only the dialog closes and that game goes on.
        if (Client.Game.Mode == GameMode.WorldBoss)
            UI.Interface.ExitGame(UIBackType.Back);
    }

    void LeaveField()
    {
        // Only a field that was entered is left, so calling this again after leaving does no harm.
        if (info is { IsEnter: true })
            info.Leave(null);
    }
}
