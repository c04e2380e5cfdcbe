namespace GameUI;

/// <summary>The daily task in the main screen's task panel.</summary>
public sealed class MainDailyTaskItem : Component
{
    public Text txtTaskName;
    public TextEx txtExTaskGoal;

    TaskInfo? info;

    protected override void OnEnabled() => Client.EventMgr.AddListener(EventEnum.System_OnlineTime, OnOnlineTime);
    protected override void OnDisabled() => Client.EventMgr.RemoveListener(EventEnum.System_OnlineTime, OnOnlineTime);

    public void SetItemData(TaskInfo task)
    {
        info = task;
        txtTaskName.Value = TaskLine.Title(task.Data.Name);
        txtExTaskGoal.mContent = TaskLine.Goal(task);
    }

    void OnOnlineTime(EventEnum type, object[] args)
    {
        if (info?.TaskChecker is OnlineTimeChecker or DailyTimeChecker)
            MainTaskContent.Refresh();
    }
}
