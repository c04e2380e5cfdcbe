/*
 * Switches one box between the current story task and the idle stage's yield, with isMain as the
 * shared state that decides which view may write to it. ShowView sets the coarse visibility and
 * then calls the update method of the chosen view, which fills in the details. Events and the
 * followed task's checker trigger later updates. Taps act only in the story view.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A small box with two views: the current story task, which a tap claims, or what the idle stage yields.</summary>
public sealed class MainTaskSimpleContent : Component, IPointerClick, IWorth
{
    static readonly EventEnum[] Events = [EventEnum.Task_MainTaskGetReward, EventEnum.Task_CompleteMainTask, EventEnum.Game_Campaign_Start];

    /// <summary>The selected look of the story tab and of the drop tab.</summary>
    public List<SceneObject> goSelects = [];
    public SceneObject goMainLoop;
    public SceneObject goDropLoop;
    public SceneObject goNoTaskTip;
    public SceneObject goDone;
    public SceneObject goDoing;
    public SceneObject goGold;
    public SceneObject goExp;
    public SceneObject goStamina;
    public Text txtGold;
    public Text txtExp;
    public Text txtStamina;
    public Text txtTitle;
    public Text txtReward;
    public TextEx txtExContent;
    public LoopListContent rewardsContent;
    public LoopListContent dropContent;

    bool isMain = true;
    MainTaskInfo? mainTaskInfo;

    /// <summary>
    /// Null only in the story view with a task that a tap can act on, that is, a completed one or a
    /// talk task; otherwise Spent.
    /// </summary>
    FirstChoice.Worth? IWorth.Worth => isMain && mainTaskInfo is { } task && (task.IsCompleted || task.IsTalkTask) ? null : FirstChoice.Worth.Spent;

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, OnChange, Events);
        // Each enabling returns to the story view, whichever was chosen before.
        isMain = true;
        ShowView();
    }

    /// <summary>
    /// Drops the checker's subscription, so a disabled box is no longer updated by it; enabling
    /// follows the task afresh.
    /// </summary>
    protected override void OnDisabled() => Follow(null);

    public void ChangeShow(bool isMain)
    {
        if (this.isMain == isMain)
            return;
        this.isMain = isMain;
        ShowView();
    }

    public void UpdateMainInfo()
    {
        // The checker stays subscribed while the drops are shown, and its call must not overwrite
        // the title that both views share.
        if (!isMain)
            return;
        // A rewarded task counts as none. The table's last row starts out rewarded, so at the end
        // of the story the tip appears.
        var task = Client.MainTask.CurTaskInfo is { State: not TaskState.Rewarded } open ? open : null;
        task?.CheckProgress();
        // Called for null too, which releases the former task.
        Follow(task);
        goNoTaskTip.Active = task == null;
        goMainLoop.Active = txtTitle.Active = txtReward.Active = txtExContent.Object.Active = task != null;
        // Without a task both patterns fail, so neither mark is shown.
        goDone.Active = task is { IsCompleted: true };
        goDoing.Active = task is { IsCompleted: false };
        if (task == null)
            return;
        txtTitle.Value = TaskLine.Title(task.CurTaskData.Name);
        txtExContent.mContent = TaskLine.Goal(task);
        txtReward.Value = "任务奖励：";
        rewardsContent.setData(task.GetTaskReward());
    }

    public void UpdateCampaignInfo()
    {
        // Without such a stage the texts and drops stay as they are.
        if (Client.Campaign.GetNowHookCampaign() is not { Data: var stage })
            return;
        txtTitle.Active = txtReward.Active = true;
        txtTitle.Value = TaskLine.Title(stage.MapName);
        txtReward.Value = "关卡掉落：";
        txtGold.Value = $"{stage.GoldPerMinute:#,0} /分钟";
        txtExp.Value = $"{stage.PlayerExpPerMinute:#,0} /分钟";
        txtStamina.Value = $"{stage.StaminaPerMinute} /分钟";
        dropContent.setData(stage.GetDropItems(DisplayDropType.All));
    }

    /// <summary>A talk task that is not completed plays its talk, which the player may have missed.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (!isMain || mainTaskInfo is not { } task)
            return;
        // Progress may have reached the goal without an event, and the state decides below between
        // claiming and talking.
        task.CheckProgress();
        if (task.IsCompleted && TaskClaim.Allows(task.State, task.GetTaskReward()))
            TaskClaim.Claim(task);
        else if (task is { IsTalkTask: true, IsCompleted: false })
            Client.MainTask.CurTalkManager.OnNextTalk();
    }

    void ShowView()
    {
        // Index 0 is the story tab and 1 the drop tab. The done and doing marks both light up
        // here; UpdateMainInfo then leaves at most one of them on.
        goSelects[0].Active = goMainLoop.Active = goDone.Active = goDoing.Active = txtExContent.Object.Active = isMain;
        goSelects[1].Active = goDropLoop.Active = goGold.Active = goExp.Active = goStamina.Active = !isMain;
        goNoTaskTip.Active = false;
        if (isMain)
            UpdateMainInfo();
        else
            UpdateCampaignInfo();
    }

    void Follow(MainTaskInfo? task)
    {
        // Removing before adding keeps a single subscription even when the same task is followed
        // again, as happens at each update.
        if (mainTaskInfo?.TaskChecker is { } old)
            old.OnTaskComplete -= UpdateMainInfo;
        mainTaskInfo = task;
        if (task?.TaskChecker is { } checker)
            checker.OnTaskComplete += UpdateMainInfo;
    }

    void OnChange(EventEnum type, object[] args)
    {
        // A started stage can change only the drops. The other events need no check of the view,
        // because UpdateMainInfo makes it itself.
        if (type != EventEnum.Game_Campaign_Start)
            UpdateMainInfo();
        else if (!isMain)
            UpdateCampaignInfo();
    }
}
