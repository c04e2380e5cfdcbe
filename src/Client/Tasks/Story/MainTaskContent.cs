namespace GameUI;

/// <summary>
/// The main screen's task panel: the open story tasks and the first daily task. On television, where it would cover buildings, only the
/// first of them. A tap opens the task screen.
/// </summary>
public sealed class MainTaskContent : Singleton<MainTaskContent>, IPointerClick
{
    static int MostStoryRows => Client.Config.IsTVMode ? 1 : 5;

    readonly List<MainBoardTaskItem> mainTaskItems = [];
    MainDailyTaskItem? mainDailyItem;

    public Place goMainTask;
    public SceneObject noTaskTip;

    /// <summary>Updates the panel if it exists.</summary>
    public static void Refresh()
    {
        if (instance)
            instance.UpdateTask();
    }

    protected override void OnStarted() => UpdateTask();

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnProgress, TaskDialog.Progress);

    /// <summary>It waits until the tasks have heard of it, too.</summary>
    void OnProgress(EventEnum type, object[] args) => CallLater(UpdateTask, 0);

    public void OnPointerClick(PointerEvent e) => TaskDialog.Show(TaskDialog.DailyTab, isEnterFromAdv: false);

    public void UpdateTask()
    {
        var mainTaskInfos = Client.MainTask.NowTaskList().Take(MostStoryRows).ToList();
        while (mainTaskItems.Count < mainTaskInfos.Count)
            mainTaskItems.Add(NewRow<MainBoardTaskItem>());
        for (var i = 0; i < mainTaskItems.Count; i++)
        {
            mainTaskItems[i].Object.Active = i < mainTaskInfos.Count;
            if (i < mainTaskInfos.Count)
                mainTaskItems[i].SetItemData(mainTaskInfos[i]);
        }

        var isFull = Client.Config.IsTVMode && mainTaskInfos.Count > 0;
        var dailyTaskInfo = isFull ? null : Client.Task.GetDisplayTask(TaskMode.DailyTask).FirstOrDefault();
        noTaskTip.Active = mainTaskInfos.Count == 0 && dailyTaskInfo == null;
        if (!mainDailyItem)
            mainDailyItem = NewRow<MainDailyTaskItem>();
        mainDailyItem.Object.Active = dailyTaskInfo != null;
        mainDailyItem.Place.ToFront();
        if (dailyTaskInfo != null)
            mainDailyItem.SetItemData(dailyTaskInfo);
    }

    T NewRow<T>() where T : Component => UI.LoadMenuAsInstance(goMainTask, typeof(T).Name).Get<T>()!;
}
