/*
 * Fills one stage's cell and answers its two ways into a fight. RefreshData hands over to
 * SetItemData, which draws the cell from info. EnterGameLevel puts the stage through a chain of
 * checks that ends at the formation board, while GotoButton saves a team of one hero and starts
 * the stage directly. Both presses need info to be set, whereas drawing skips a null one.
 */
namespace GameUI;

/// <summary>A stage in the list of the world map.</summary>
public sealed class AdventureLevelItem : ListCell<CampaignInfo?>
{
    public Text txtLevelName;
    public Text txtDescription;
    public Image imgIcon;
    public SceneObject[] stars = [];
    public LoopListContent loopListDropItem;
    public SceneObject goEnterButton;
    public Image imgButton;

    /// <summary>Stands in the place of the other button on the stage where the heroes are, and leads to them.</summary>
    public SceneObject goHookButton;
    public SceneObject goHookAnim;
    public SceneObject goSelected;

    public override void RefreshData() => SetItemData();

    public void SetItemData()
    {
        if (info is not { Data: var stage })
            return;
        Object.Name = $"{stage.MapID}";
        if (stage.Icon is { } icon)
            imgIcon.Sprite = AtlasManager.GetSprite(icon);
        txtLevelName.Value = $"<color=#359040>{stage.PreMapName}</color>  {stage.MapName}";
        txtDescription.Value = stage.Description;
        // ClearRank counts the lit stars from index 0: at rank 2 of 3, stars 0 and 1 are on and
        // star 2 is off.
        for (var i = 0; i < stars.Length; i++)
            stars[i].Active = i < info.ClearRank;
        goEnterButton.Active = !info.IsOnHook;
        goHookButton.Active = goHookAnim.Active = info.IsOnHook;
        PlaxoGrey.SetGreyMaterailAll(imgButton, !info.Unlocked);
        goSelected.Active = AdventureWorldBoard.battleLevel == info;
        // The tag goes to the selected stage or, while none is selected, to an unlocked one whose
        // boss is unbeaten. Both buttons get it because just one of them is active at a time.
        goEnterButton.Tag = goHookButton.Tag = goSelected.Active || AdventureWorldBoard.battleLevel == null && info.Unlocked && !info.IsKillBoss ? "first" : "";
        loopListDropItem.setData(stage.GetDropItems(DisplayDropType.All));
    }

    /// <summary>
    /// Null means the story has no objection. A level task objects until its reward is claimed, a
    /// campaign task once it is completed.
    /// </summary>
    static string? StoryRefusal() => Client.MainTask.CurTaskInfo switch
    {
        { IsPlayerLevelTask: true, State: not TaskState.Rewarded, CurTaskData.GoalParam: var level } =>
            $"完成主线到达 {Colored.Green(level)} 级并领取奖励再来挑战下一关吧",
        { IsCampaignTask: true, IsCompleted: true } => "去完成主线任务再来挑战下一关吧",
        _ => null,
    };

    public void EnterGameLevel()
    {
        var stage = info!;
        if (!stage.Unlocked)
        {
            TextTip.Show("此关卡尚未解锁");
            return;
        }
        if (!FightGate.Pass(FightStep.EnterStage))
            return;
        // A stage whose boss is already beaten can be entered again whatever the story task says.
        if (!stage.IsKillBoss && StoryRefusal() is { } reason)
        {
            TextTip.Show(reason);
            return;
        }
        switch (stage.GetEnterState())
        {
            // Too little battle power only warns; confirming leads to the same board as CanEnter.
            case CampaignEnterState.RequireBattlePoint:
                NoticeTip.Ask($"下一关卡建议战斗力为 {Colored.DarkGreen($"{stage.Data.BattlePoint:#,0}")} ， 是否决定前往？", Prepare);
                break;
            case CampaignEnterState.CanEnter:
                Prepare();
                break;
            case var refusal:
                CampaignEnterMsg.ShowEnterState(refusal, stage);
                break;
        }

        void Prepare() => FightPrepareBoard.Show(FightPrepareClass.Adventure, stage);
    }

    /// <summary>Sends the lead hero alone, without the formation board; for guides of a player who has no other hero yet.</summary>
    public void GotoButton()
    {
        var stage = info!;
        UIInfo.GetItemPlace = false;
        if (!stage.CanEnter)
        {
            CampaignEnterMsg.ShowEnterState(stage.GetEnterState(), stage);
            return;
        }
        var team = new TeamInfo();
        team.SetHero(Client.Me.GetMyHero(Client.Me.AvatarID) ?? Client.Me.GetMyHero(Client.Me.DefaultRoleID), -1);
        // The stage starts only after the team is saved; a failed save leaves the player where he
        // is.
        Client.Campaign.SaveTeam(team, saved =>
        {
            if (!saved)
                return;
            AudioController.Instance.PlayUISfxWithPauseBgm(AudioName.Audio_Start_Fight);
            stage.StartGame(null);
        });
    }
}
