/*
 * Shows either the offered tasks or the task under way, and follows the latter until the hero
 * arrives. SetData is the full redraw: it takes the state from ModRingTask and runs again on
 * RingTask_RefreshInfo and on a new day. Between redraws OnFrame keeps the countdown going, until
 * the map calls Reached. Reached switches the task's condition on and sets up the button that fits
 * the kind of task. A completed task is collected as soon as it is drawn, and the reply brings the
 * next offer.
 */
namespace GameUI;

/// <summary>The screen of ring tasks: the hero's map, and below it the offered tasks or the one under way.</summary>
public sealed partial class RingTaskBoard : DialogUI<RingTaskBoard>
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_RingTask,
        [UIItemName.MENU_BACKGROUND_NOCLICK_NO_BORDER, "UI/Dialog/RingTask/RingTaskBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
    {
        SortIndex = 0,
    };

    public List<RingTaskItem> TaskList = [];
    public Text txtTitle;
    public Text txtRemainTime;
    public Text txtGoal;
    public Text txtGoalAmount;
    public TextEx txtDesc;
    public List<CommonItemIcon> RewardItems = [];
    public RingTaskItem ItemGoal;
    public CommonItemIcon IconGoal;
    public SceneObject goNoTask;
    public SceneObject goInTask;
    public RingTaskMap ringTaskMap;

    /// <summary>Appears on arrival, and leads to the talk, the hand-in or the task's screen.</summary>
    public TaskGoToButton btnGotoTask;

    /// <summary>The goal card, which leads to the task's screen as well.</summary>
    public TaskGoToButton gotoBtn;
    public Text txtFinish;
    public CommonRedPoint redPoint;
    public Text txtRefreshTimes;
    public SceneObject goRefresh;

    /// <summary>
    /// The module's task as of the last SetData; null while the offer is shown.
    /// </summary>
    RingTaskInfo? info;
    /// <summary>
    /// The RemainSecs last drawn, so that OnFrame rewrites the texts once a second and not on every
    /// frame.
    /// </summary>
    int shownSeconds;

    static ModRingTask Module => Client.RingTask;

    /// <summary>Whether the hero has arrived since the last <see cref="SetData"/>.</summary>
    public bool IsReached { get; private set; }

    public static void Show()
    {
        if (!FuncLock.Pass(Module.GetFunc()))
            return;
        // When the board is already the current menu it is not opened again; only a dialog lying
        // over it is closed.
        if (UI.Dialog.CurrentMenu == ThisInfo.Type)
        {
            if (UI.Dialog.CurrentDialog != UIType.None)
                UI.Dialog.CloseUI();
        }
        else if (Module.CurTaskInfo != null || Module.CurTaskList != null)
        {
            UI.Dialog.ShowUI<RingTaskBoard>(ThisInfo);
        }
        else
        {
            // With neither a task nor an offer SetData would log an error and close the board, so
            // the offer is fetched first.
            Module.RefreshInfo(false, success =>
            {
                if (success)
                    UI.Dialog.ShowUI<RingTaskBoard>(ThisInfo);
            });
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.EventMgr.Listen(this, OnRefreshInfo, EventEnum.RingTask_RefreshInfo, EventEnum.System_OverDay);
        Client.EventMgr.Listen(this, OnGoldChange, EventEnum.Player_GoldChange);
    }

    /// <summary>
    /// A hand-in task may ask for gold, so the owned amount has to follow it.
    /// </summary>
    void OnGoldChange(EventEnum type, object[] args) => SetItemGoal();

    protected override void OnFrame()
    {
        // After arrival the countdown must stay still, or it would overwrite the arrival text.
        if (info is not { Data: { } data } || IsReached || info.RemainSecs == shownSeconds)
            return;
        ShowRemainTime(info);
        // The goal text changes with the clock too: IsRunning turns true after one second, at 1799
        // left of 1800.
        ShowGoalState(info, data);
    }

    void OnRefreshInfo(EventEnum type, object[] args)
    {
        // Signing out empties the module while the board may still be open.
        if (Object.ActiveInTree && (Module.CurTaskInfo != null || Module.CurTaskList != null))
            SetData();
    }

    public override void SetData()
    {
        // An earlier arrival must not count for the task taken up now, as it would stop the
        // countdown in OnFrame.
        IsReached = false;
        info = Module.CurTaskInfo;
        ringTaskMap.ringTaskReached = Reached;
        ringTaskMap.SetData(info);
        // Refreshing is offered only without a task, because the reply to RefreshInfo drops the
        // one in hand.
        goNoTask.Active = goRefresh.Active = info == null;
        goInTask.Active = info != null;
        btnGotoTask.Object.Active = false;
        // Clears the jump left by the previous task; Reached sets it again for tasks that have a
        // screen of their own.
        gotoBtn.SetData(null, null, null);
        if (info is { Data: { } data })
        {
            ShowTask(info, data);
        }
        else if (info == null && Module.CurTaskList is { } offer)
        {
            ShowOffer(offer);
        }
        else
        {
            // Also reached by a task whose id the table lacks, since its Data is null.
            Log.Error("获取环任务信息出错！");
            UI.Dialog.CloseUI();
        }
    }

    void ShowOffer(List<RingTaskData?> offer)
    {
        txtTitle.Value = $"请选择第 {Module.RingCount} 环任务";
        // Cards beyond the offer get null: with three ids and four cards, the fourth is given
        // nothing to show.
        foreach (var (i, card) in TaskList.Index())
            card.InitInfo(offer.ElementAtOrDefault(i));
        ShowRefreshes();
    }

    void ShowRefreshes() => txtRefreshTimes.Value = $"刷新次数：{Module.TodayRefreshedTimes}/{Module.TodayCanRefreshTimes}";

    /// <summary>A new VIP level may bring more refreshes, and the player may have bought what the task asks for.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        ShowRefreshes();
        SetItemGoal();
    }

    void ShowTask(RingTaskInfo task, RingTaskData data)
    {
        var isCompleted = task.State == RingTaskState.Completed;
        txtFinish.Value = isCompleted ? "领取奖励" : "元宝完成";
        // Arrival raises the mark as well, so it is bound only when there is a reward to collect.
        redPoint.SetData(isCompleted ? task.NotifyMark : null);
        txtTitle.Value = $"{task.Ring} 环 {data.Name}";
        SetItemGoal();
        txtDesc.mContent = ringTaskMap.Describe(data);
        ShowRemainTime(task);
        RingTaskItem.ShowRewards(task.ID, RewardItems);
        // If the bag is full the task stays completed, and the button remains for another try. On
        // success the module drops the task before it sends the refresh event, so the redraw does
        // not collect twice.
        if (isCompleted)
            GetReward();
    }

    void ShowRemainTime(RingTaskInfo task)
    {
        shownSeconds = task.RemainSecs;
        txtRemainTime.Value = task.RemainTimeDesc();
    }

    public void Refresh() => SetItemGoal();

    void SetItemGoal()
    {
        if (info?.Data is not { } data)
            return;
        ShowGoalState(info, data);
        RingTaskItem.ShowDevoteItem(info.DevoteItem, IconGoal, txtGoalAmount);
        // A hand-in task shows its item in IconGoal, so the goal card gets null.
        ItemGoal.InitInfo(info.IsDevoteTask ? null : data);
    }

    void ShowGoalState(RingTaskInfo task, RingTaskData data) => txtGoal.Value = "任务目标 " + GoalState(task, data);

    /// <summary>
    /// The first matching case wins: completed, under a second since the start, no item asked for,
    /// then stock against demand. Owning 3 of 5 gives a red 3/5; owning 5 gives the green text.
    /// </summary>
    static string GoalState(RingTaskInfo task, RingTaskData data)
    {
        if (task.State == RingTaskState.Completed)
            return "";
        if (!task.IsRunning)
            return "<color=red>(正在前往)</color>";
        if (data.GetDevoteItem is not { } asked)
            return task.IsTalkTask ? "<color=red>（正在前往）</color>" : "<color=red>（待挑战）</color>";
        var owned = DevoteItemDialog.Owned(asked.Data);
        if (owned >= asked.Amount)
            return "<color=green>（待交付）</color>";
        return $"<color=red>（{CommonUtil.AmountText(owned)}/{CommonUtil.AmountText(asked.Amount)}）</color>";
    }

    /// <summary>The map calls it when the hero arrives.</summary>
    public void Reached()
    {
        if (info?.Data is not { } data)
            return;
        // Arrive enables the condition and checks it at once, so a condition that is already met
        // can complete the task here. SetData then draws it as completed and collects the reward,
        // and no button is needed.
        info.Arrive();
        if (info.State == RingTaskState.Completed)
        {
            SetData();
            return;
        }
        IsReached = true;
        txtRemainTime.Value = "已到达目的地";
        SetItemGoal();
        btnGotoTask.Object.Active = true;
        if (info.IsTalkTask)
        {
            SetBtnGoto("前往对话", Module.CurTalkManager.OnNextTalk);
            // The first talk opens by itself; once IsTalked is set, the player has to use the
            // button.
            if (!Module.CurTalkManager.IsTalked)
                Module.CurTalkManager.OnNextTalk();
        }
        else if (info.IsDevoteTask)
        {
            SetBtnGoto("前往捐赠", GoToDovateTask);
        }
        else
        {
            // Removes a click handler left by a talk or hand-in task and gives the button its jump
            // back, before GoToOperate fills in the target.
            SetBtnGoto("", null);
            GoToOperate(btnGotoTask, data);
            GoToOperate(gotoBtn, data);
        }
    }

    /// <param name="click">Takes the place of the jump to the task's screen; null keeps the jump.</param>
    void SetBtnGoto(string label, Action? click)
    {
        btnGotoTask.Active = click == null;
        var button = btnGotoTask.Object.Get<Button>()!;
        button.Text = label;
        // Without this, a second arrival would add a second handler and one click would run both.
        button.Click.Clear();
        if (click != null)
            button.Click.Add(click);
    }

    void GoToOperate(TaskGoToButton button, RingTaskData data)
    {
        button.SetData(data.GotoViewName, data.GotoViewArgs, data.GotoBtnText);
        button.SetChecker(info?.TaskChecker);
    }
}
