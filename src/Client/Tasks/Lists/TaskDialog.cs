namespace GameUI;

/// <summary>The notice board: the open story tasks, and on two tabs the daily tasks and the achievements.</summary>
public sealed class TaskDialog : DialogUI<TaskDialog>
{
    public const int DailyTab = 0;
    public const int AchieveTab = 1;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Task, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Misc/TaskDialog"]);

    /// <summary>While set, the main screen leads on to the adventure board when it comes back.</summary>
    [PerAccount] public static bool IsEnterFromAdv;

    /// <summary>What counts while the player only looks at the tasks: the heroes fight on, and the time online grows.</summary>
    internal static readonly EventEnum[] Progress = [EventEnum.Game_Campaign_Win, EventEnum.System_OnlineTime];

    static readonly Purpose<int> shownTab = new(DailyTab);

    public Text txtTitle;
    public MainTaskList storyList;
    public LoopListContent looplistDaily;
    public LoopListContent looplistAchieve;
    public Toggle togDaily;
    public Toggle togAchieve;
    public DailyScoreReward RewardScript;
    public CommonRedPoint redPointDailyTask;
    public CommonRedPoint redPointAchieveTask;
    public SceneObject goNoDailyTask;
    public SceneObject goNoAchieveTask;

    /// <summary>The tabs and their lists. Upright, they follow the story tasks.</summary>
    public RectPlace lists;

    float listsTop;

    public static void Show(int index, bool isEnterFromAdv)
    {
        if (!FuncLock.Pass(Client.Task.GetFunc()))
            return;
        IsEnterFromAdv = isEnterFromAdv;
        UI.Dialog.ShowUI<TaskDialog>(ThisInfo, () => shownTab.Value = index);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        listsTop = lists.OffsetMax.Y;
    }

    protected override void OnLateFrame()
    {
        if (!App.Television)
            lists.OffsetMax = lists.OffsetMax with { Y = listsTop + storyList.RoomLeft };
    }

    protected override void OnEnabled()
    {
        UI.Dialog.OnShow += OnDialogShown;
        Client.EventMgr.Listen(this, OnProgress, Progress);
    }

    protected override void OnDisabled() => UI.Dialog.OnShow -= OnDialogShown;

    public override void SetData()
    {
        txtTitle.Value = Client.Task.GetFunc()?.DisplayName ?? "";
        RewardScript.InitData();
        SelectTab();
        UpdateTaskInfo();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        SelectTab();
        UpdateTaskInfo();
    }

    public void UpdateTaskInfo()
    {
        redPointDailyTask.SetData(Client.Task.DailyTaskNotifyMark);
        redPointAchieveTask.SetData(Client.Task.AchieveTaskNotifyMark);
        storyList.Refresh();
        if (togDaily.On)
            FillDaily();
        else
            FillAchievements();
    }

    public void TogShowDailyTask(bool isOn)
    {
        if (!isOn || shownTab.Value == DailyTab)
            return;
        shownTab.Value = DailyTab;
        FillDaily();
    }

    public void TogShowAchieveTask(bool isOn)
    {
        if (!isOn || shownTab.Value == AchieveTab)
            return;
        shownTab.Value = AchieveTab;
        FillAchievements();
    }

    void SelectTab() => (shownTab.Value == AchieveTab ? togAchieve : togDaily).On = true;

    void FillDaily()
    {
        var tasks = Client.Task.GetDisplayTask(TaskMode.DailyTask);
        looplistDaily.Refill(tasks);
        goNoDailyTask.Active = tasks.Count == 0;
        RewardScript.ReFreshProgress();
    }

    /// <summary>Each chain shows only its first step that is not rewarded.</summary>
    void FillAchievements()
    {
        var tasks = Client.Task.GetDisplayTask(TaskMode.AchieveTask)
            .FindAll(task => task.State != TaskState.Rewarded && task.RequireTaskInfo is null or { State: TaskState.Rewarded });
        looplistAchieve.Refill(tasks);
        goNoAchieveTask.Active = tasks.Count == 0;
    }

    void OnDialogShown(UIStack last, UIStack now)
    {
        if (last.Dialog == UIType.Dialog_Task && now.Dialog == UIType.Dialog_GetItem)
            UpdateTaskInfo();
    }

    /// <summary>It waits until the tasks have heard of it, too.</summary>
    void OnProgress(EventEnum type, object[] args) => CallLater(UpdateTaskInfo, 0);
}
