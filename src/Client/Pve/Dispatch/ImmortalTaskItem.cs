/*
 * Shows one dispatch task with its clock and the buttons that fit its state. SetItemData draws the
 * whole row and remembers the state in shownState; OnFrame compares that with the current state
 * and redraws the row when time has moved the task on. The buttons start, give up, finish or claim
 * the task, and both ways to a reward end in the callback from ShowRewards.
 */
namespace GameUI;

/// <summary>A dispatch task on the board. A tap on its picture shows the heroes who were sent in place of the rewards.</summary>
public sealed class ImmortalTaskItem : BaseLoopListItem
{
    /// <summary>
    /// In seconds. The time left is counted in whole seconds, so a shorter interval keeps the
    /// countdown from skipping one at ordinary frame rates.
    /// </summary>
    const float ClockInterval = .8f;

    public SceneObject goTeam;
    public SceneObject goNoTeam;
    public SceneObject goRewards;
    public Image imgIcon;
    public Text txtTitle;
    public Text txtTime;
    public Text txtRequirement;
    public Text txtHonour;
    public List<CommonItemIcon> Rewards = [];
    public CommonHeroIconBase[] Heros = [];
    public SceneObject goFightButton;
    public SceneObject goGiveUp;
    public SceneObject goFinishNow;
    public SceneObject goGetReward;
    public SceneObject goDoing;
    public SceneObject goCompleted;
    public CommonRedPoint redPoint;

    /// <summary>
    /// The state that the row was last drawn for. It can lag behind the task by up to one
    /// ClockInterval, so the button handlers ask GetState again.
    /// </summary>
    ImmortalTaskState shownState;
    float updateTime;

    public ImmortalTaskInfo? info { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        SetItemData(obj as ImmortalTaskInfo);
    }

    public override void RefreshData() => SetItemData(info);

    public void SetItemData(ImmortalTaskInfo? info)
    {
        if (info == null)
            return;
        var state = info.GetState();
        // Compared before the fields are overwritten. A row that gets another task or a new state
        // returns to the rewards, while a plain refresh keeps the view that the player chose.
        if (info != this.info || state != shownState)
            ShowTeam(false);
        (this.info, shownState) = (info, state);
        redPoint.SetData(info.NotifyMark);
        txtTitle.Value = info.Data.Title;
        imgIcon.Sprite = AtlasManager.GetSprite(info.Data.Icon);
        txtRequirement.Value = info.RequirementStr;
        txtTime.Value = info.LeftTimeStr;
        txtHonour.Value = $"{info.Honour:#,0}";
        foreach (var (i, icon) in Rewards.Index())
        {
            // Icons beyond the rewards are hidden: with 2 rewards, only icons 0 and 1 stay.
            // Rewards beyond the icons are not drawn.
            icon.Object.Active = i < info.RewardList.Count;
            if (icon.Object.Active)
                icon.SetItemIconData(info.RewardList[i].Data, info.RewardList[i].Amount, "");
        }
        foreach (var (slot, icon) in Heros.Index())
            icon.SetData(info.Team.GetHero(slot));
        goNoTeam.Active = info.HeroCount == 0;

        goFightButton.Active = shownState == ImmortalTaskState.None;
        goGiveUp.Active = goFinishNow.Active = goDoing.Active = shownState == ImmortalTaskState.Doing;
        goGetReward.Active = goCompleted.Active = shownState == ImmortalTaskState.Completed;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        updateTime += Time.RealDelta;
        // The timer is not reset on this way out, so a row that had to wait is updated on the
        // first frame that allows it.
        if (updateTime < ClockInterval || info == null || !Client.IsInited)
            return;
        updateTime = 0;
        if (info.GetState() == shownState)
            txtTime.Value = info.LeftTimeStr;
        else
            RefreshData();
    }

    public void ToggleTeam() => ShowTeam(!goTeam.Active);

    void ShowTeam(bool isShown)
    {
        goTeam.Active = isShown;
        goRewards.Active = !isShown;
    }

    public void BtnSetTeam()
    {
        if (info == null)
            return;
        if (Client.ImmortalTask.IsDayUsedUp)
        {
            TextTip.Show("今日的差事已经派完了");
            return;
        }
        // Set before the formation board is shown, since that board takes its task from here.
        ImmortalTaskBoard.NowInfo = info;
        FightPrepareBoard.Show(FightPrepareClass.ImmortalTask);
    }

    public void BtnGetReward()
    {
        if (info?.GetState() == ImmortalTaskState.Completed && RoomCheck.Fits(info.RewardList))
            info.GetReward(ShowRewards(info.Data.Title));
    }

    public void BtnGiveUp()
    {
        // The local keeps the task that the warning is about; the row may be given another one
        // before the player confirms.
        if (info is not { } task || task.GetState() != ImmortalTaskState.Doing)
            return;
        NoticeTip.Warn("立即结束任务将无法获得奖励，结束后该任务将不会消失，是否确定结束？", () => task.GiveUp(success =>
        {
            if (success && this)
                RefreshData();
        }));
    }

    public void BtnFinishNow()
    {
        if (info is not { } task || task.GetState() != ImmortalTaskState.Doing)
            return;
        // The message keeps the price of this moment, while FinishNow works it out again from the
        // seconds then left. Part minutes are rounded up: at a rate of 1 a minute, 61 seconds cost
        // 2 and 60 cost 1.
        var price = Colored.DarkGreen(task.FinishNowCost);
        if (Client.Me.Gem.Amount < task.FinishNowCost)
            NoticeTip.Warn($"立即完成任务需花费{price}元宝，您的元宝不足!\n是否充值？", "充值", DiamondDialog.Show);
        else if (RoomCheck.Fits(task.RewardList))
            NoticeTip.Warn($"是否花费{price}元宝，立即完成任务并获得所有奖励？", () => task.FinishNow(ShowRewards(task.Data.Title)));
    }

    /// <param name="title">Read before the request, because the reply turns the task into the next one.</param>
    Action<bool, List<RewardItemInfo>?> ShowRewards(string title) => (success, rewards) =>
    {
        if (!success)
            return;
        // The row may be gone by now, but the player still gets to see the rewards.
        if (this)
            RefreshData();
        // Claim reads the rewards from the reply before it reports success, so they are not null
        // here.
        GetItemDialog.Show(title, rewards!);
    };
}
