/*
 * Ties a task to its activity: the activity supplies the counters, the required tasks and the
 * parent notify mark. CheckState disables the task unless the activity has begun, and otherwise
 * enables it before the usual check. Claims go to the server module named by Address.
 */
namespace GameClient;

/// <summary>A task that is enabled only while its activity runs.</summary>
public class ActivityTaskInfo : TaskInfo
{
    public readonly ActivityInfo Activity;

    public ActivityTaskInfo(ActivityInfo activity, TaskData data) : base(data)
    {
        Activity = activity;
        // Must follow the assignment of Activity, which CreateChecker reads. An override runs here
        // too, before its own class's constructor body.
        CreateChecker();
    }

    public override void CreateChecker() => TaskChecker = NewChecker(new ActivityTaskStat(Activity));

    protected override TaskInfo? FindRequired(int taskID) => Activity.GetTaskInfo(taskID);

    public override void Enable()
    {
        // CheckState calls Enable on each pass, so the mark is attached only when the task was not
        // yet enabled.
        if (!IsEnabled)
            NotifyMark.SetParentNotify(Activity.NotifyMark);
        base.Enable();
    }

    public override void CheckState()
    {
        if (!Activity.IsBegin)
        {
            Disable();
            return;
        }
        Enable();
        base.CheckState();
    }

    /// <summary>The server module that knows the task, and the arguments that name it there.</summary>
    public virtual (string Module, JArray Arguments) Address => ("Activity", [Activity.ID, Data.ID]);

    /// <summary>
    /// Address decides the target, so a subclass that overrides it redirects claims and also the
    /// requests of ExchangeChecker.
    /// </summary>
    public override void GetReward(Action<bool, List<RewardItemInfo>?>? onDone) => GetReward(Address.Module, "GetTaskReward", onDone, Address.Arguments);

    protected override void Announce() => Client.EventMgr.SendEvent(EventEnum.Activity_GetTaskReward, Activity.ID, Data.ID, Activity.Type);
}
