/*
 * Shows the field chosen in the lobby and keeps it fresh by events and by time. A general update
 * runs SetData, which takes the lobby's field anew, while the other events redraw only the
 * figures. OnFrame renews the clock and the revival lines when the second changes, and calls
 * RefreshLeaders about every five seconds. All of this needs a field stored by SetData; until then
 * the board shows only its title.
 */
namespace GameUI;

/// <summary>The state of an open field: the boss's floor, the player's standing, the leaders and the buffs.</summary>
public sealed class WorldBossInfoBoard : DialogUI
{
    const float LeaderSeconds = 5;

    public static BaseUIInfo ThisInfo = new(UIType.Menu_WorldBossInfo, [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/WorldBoss/WorldBossInfoBoard"])
    {
        SortIndex = 0,
    };

    public Text labTitle;
    public Text labTime;
    public Text labBossName;
    public Text labRewardLv;
    public Text labNextLv;
    public Text labMyDamage;
    public Text labMyRank;
    public Text labMyTimes;
    public Text labRelifeTime;
    public Text labRelifeCost;
    public Text labButtonText;

    /// <summary>Holds the wait and the price with their captions.</summary>
    public SceneObject goRelife;
    public SceneObject goNoLeader;
    public CommonPlayerIcon myIcon;
    public Slider bar;
    public WorldBossRewardItem nextChest;
    public LoopListContent rankList;
    public LoopListContent buffList;

    WorldBossInfo? info;
    /// <summary>
    /// The time stamp drawn last, which keeps OnFrame from rewriting the labels on frames within
    /// the same second.
    /// </summary>
    long shownSecond;
    float leaderTimer;

    static EventEnum[] Changes =>
    [
        EventEnum.Game_WorldBoss_Update, EventEnum.Game_WorldBoss_OnDamageChange,
        EventEnum.Game_WorldBoss_OnRankingChange, EventEnum.Game_WorldBoss_GemRevive,
    ];

    public static void Show() => UI.Dialog.ShowUI<WorldBossInfoBoard>(ThisInfo);

    protected override void OnEnabled()
    {
        SetData(WorldBossBoard.ShowWorldBossInfo);
        Client.EventMgr.Listen(this, OnChange, Changes);
    }

    void OnChange(EventEnum type, object[] args)
    {
        if (type == EventEnum.Game_WorldBoss_Update)
            SetData(WorldBossBoard.ShowWorldBossInfo);
        else if (info != null)
            ShowFigures(info);
    }

    public void SetData(WorldBossInfo? field)
    {
        labTitle.Value = Client.WorldBoss.GetFunc().DisplayName;
        if (field == null)
            return;
        // Stored before the leaders are requested, because ShowLeaders reads info and not the
        // argument.
        info = field;
        myIcon.SetData(Client.Me);
        labBossName.Value = field.Data.Boss.Data.Name;
        ShowFigures(field);
        field.UpdateLeader(ShowLeaders);
        buffList.Refill(Client.WorldBoss.GetBuffList());
    }

    void ShowFigures(WorldBossInfo field)
    {
        labMyDamage.Value = $"{field.MyDamage:#,0}";
        // A ranking below 1 means that the player has no place yet.
        labMyRank.Value = field.Ranking < 1 ? "暂无" : $"{field.Ranking}";
        labMyTimes.Value = $"{field.PlayedTimes}";
        labRewardLv.Value = $"Lv {field.CurrentDamageLevel}";
        // The cast keeps the fraction: 250 damage left of a life of 1000 gives 0.25, so the bar
        // shrinks as the next level comes nearer.
        var left = (double)field.DamageToNextLevel / field.Data.Life;
        bar.Value = (float)left;
        labNextLv.Value = $"当前级别血量剩余：{left:P2}";
        SetRelifeData(field);
        ShowNextChest();
    }

    /// <summary>Shows the first chest of the floors that is not opened yet, or else the last one.</summary>
    void ShowNextChest()
    {
        var tasks = WorldBossShareReward.FloorTasks();
        nextChest.Object.Active = tasks.Count > 0;
        // An empty list ends here, with the chest already hidden; otherwise the pattern also
        // yields the last task, whose goal is the maximum for InitData.
        if (tasks is not [.., var last])
            return;
        var next = tasks.Find(task => task.State != TaskState.Rewarded) ?? last;
        // Done before Refresh, which draws the chest from the task's state.
        next.CheckState();
        nextChest.InitData(next, last.Goal);
        nextChest.Refresh();
    }

    void ShowLeaders(bool success)
    {
        if (!success || !this)
            return;
        // Both requests for leaders are made with a field already in info, so it is not null here.
        goNoLeader.Active = info!.Leader.Count == 0;
        rankList.Refill(info.Leader.ToList());
    }

    protected override void OnFrame()
    {
        if (info == null)
            return;
        // Stands before the test of the second, which returns early on most frames and would hold
        // the timer back.
        if ((leaderTimer += Time.Delta) >= LeaderSeconds)
            RefreshLeaders(info);
        if (shownSecond == Client.System.NowTimeStamp)
            return;
        shownSecond = Client.System.NowTimeStamp;
        labTime.Value = CommonUtil.GetSimpleFormatTime(info.TimeBeforeClose);
        SetRelifeData(info);
    }

    /// <summary>The whole list is fetched only when the server has announced a new order.</summary>
    void RefreshLeaders(WorldBossInfo field)
    {
        leaderTimer = 0;
        // When the two marks agree the order still holds, so only the damage is fetched and the
        // present rows are redrawn.
        if (field.LeaderUpdated != field._LeaderUpdated)
            field.UpdateLeader(ShowLeaders);
        else
            field.UpdateLeaderDamage(success =>
            {
                if (success && this)
                    rankList.RefreshItemData();
            });
    }

    void SetRelifeData(WorldBossInfo field)
    {
        // A wait above 0 turns the button into a paid revival and tags it so; at 0 it starts the
        // fight and the tag is cleared.
        goRelife.Active = field.TeamReviveCD > 0;
        labRelifeTime.Value = $"{field.TeamReviveCD}";
        labRelifeCost.Value = $"{field.GemReviveCost:#,0}";
        labButtonText.Value = goRelife.Active ? "立即复活" : "开始挑战";
        var button = labButtonText.Object.GetAbove<Button>()!;
        button.Object.Tag = goRelife.Active ? "paid" : "";
        // Applies to both uses of the button: it is grey while the field is not open.
        PlaxoGrey.SetGrey(button, !field.IsOpening);
    }

    public void ChangeTeam() => FightPrepareBoard.Show(FightPrepareClass.WorldBoss);

    public void ShowGuildRanking() => Client.Leaderboard.GetTeamDamageLeaderBoard((success, rows) =>
    {
        if (success)
            CommonRankingDialog.Show("帮会伤害", rows, ListItemName.DamageRankingItem);
    });

    public void ShowNowReward() => WorldBossRewardTipDialog.Show();
}
