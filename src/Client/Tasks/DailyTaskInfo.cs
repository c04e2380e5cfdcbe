/*
 * Gives the base task its daily parts: counters from DailyTaskStat, a parent notify mark, a tip on
 * completion and an event for the reward.
 */
using GameUI;

namespace GameClient;

/// <summary>A task that resets each day.</summary>
public class DailyTaskInfo : TaskInfo
{
    public DailyTaskInfo(TaskData data) : base(data) => CreateChecker();

    public override void CreateChecker() => TaskChecker = NewChecker(DailyTaskStat.Create());

    public override void Enable()
    {
        // Tested before the base call, so enabling an enabled task again doesn't set the parent
        // again.
        if (!IsEnabled)
            NotifyMark.SetParentNotify(Client.Task.DailyTaskNotifyMark);
        base.Enable();
    }

    public override void CheckState()
    {
        base.CheckState();
        // Hidden conditions and a visible loading bar suppress the tip.
        if (CanGetReward && TaskChecker is not INotShowInTaskList && !LoadingBar.IsShowing)
            TaskTip.Show("有日常任务已完成： " + Data.Name);
    }

    protected override void OnRewarded() => Client.Task.CountDaily(Data);

    protected override void Announce()
    {
        (TaskChecker as AtVIPLevelChecker)?.MarkRewarded();
        Client.EventMgr.SendEvent(EventEnum.Task_GetDailyTaskReward, Data.ID);
    }
}
