using GameUI;

namespace GameClient;

/// <summary>
/// A task of the player. It is locked until the level and prerequisite task allow it; then its condition counts towards completion,
/// after which the reward can be claimed.
/// </summary>
public class TaskInfo(TaskData data)
{
    readonly NotifyMark notifyMark = new();
    bool enabled;
    bool isClaiming;

    public readonly TaskData Data = data;

    /// <summary>Raised when the reward is claimed.</summary>
    public event Action? OnGetReward;

    /// <summary>Lit while a reward waits.</summary>
    public NotifyMark NotifyMark => notifyMark;
    public TaskState State { get; private set; }

    /// <summary>The prerequisite task.</summary>
    public TaskInfo? RequireTaskInfo { get; private set; }
    public TaskChecker TaskChecker { get; protected set; }

    public int Progress => TaskChecker.TaskProgress;
    public int Goal => TaskChecker.TaskGoal;
    public string ProgressStr => TaskChecker.ProgressStr;
    public bool CanGetReward => State == TaskState.Completed;

    /// <summary>Whether the task lists show this task.</summary>
    public bool ShouldDisplay => TaskChecker is not (INotShowInTaskList or INotShowInTaskListButShowRedPoint) && TaskChecker.IsShow(this);

    protected bool IsEnabled => enabled;

    public virtual void CreateChecker() => TaskChecker = NewChecker(new NullTaskStat());

    protected TaskChecker NewChecker(ITaskStat stat) => TaskChecker.CreateChecker(Data.TaskType, Data.TaskParam, Data.TaskGoal, stat);

    /// <summary>Looks up the required task, or returns null.</summary>
    protected virtual TaskInfo? FindRequired(int taskID) =>
        Data.TaskMode is TaskMode.NormalTask or TaskMode.DailyTask or TaskMode.AchieveTask ? Client.Task[taskID] : null;

    /// <summary>Starts tracking the condition.</summary>
    public virtual void Enable()
    {
        if (enabled)
            return;
        enabled = true;
        TaskChecker.OnTaskComplete += CheckState;
        TaskChecker.OnTaskFail += CheckState;
        if (Data.RequireTaskID is { } required && FindRequired(required) is { } task)
        {
            RequireTaskInfo = task;
            task.TaskChecker.OnTaskComplete += CheckState;
        }
        CheckState();
    }

    public virtual void Disable()
    {
        if (!enabled)
            return;
        enabled = false;
        TaskChecker.OnTaskComplete -= CheckState;
        TaskChecker.OnTaskFail -= CheckState;
        if (RequireTaskInfo != null)
            RequireTaskInfo.TaskChecker.OnTaskComplete -= CheckState;
        RequireTaskInfo = null;
        State = TaskState.Locked;
        TaskChecker.Enabled = false;
        notifyMark.Reset();
    }

    public virtual void SetState(TaskState state)
    {
        if (State == state)
            return;
        State = state;
        CheckState();
    }

    protected virtual bool IsReached() => TaskChecker.Check();

    /// <summary>Recomputes the state. A rewarded or failed task keeps its state.</summary>
    public virtual void CheckState()
    {
        if (!enabled)
            return;
        if (State is TaskState.Fail or TaskState.Rewarded)
        {
            notifyMark.ChangeNotify(false);
            TaskChecker.Enabled = false;
            if (State == TaskState.Rewarded && !TaskChecker.Completed)
                TaskChecker.SetAsCompleted(); // The tasks that require this one listen to its condition.
            return;
        }

        if (RequireTaskInfo is { State: TaskState.Completed } required)
            required.CheckState();
        if (Client.Me.Level < Data.RequireLevel || RequireTaskInfo is { State: TaskState.Locked or TaskState.Doing })
            State = TaskState.Locked;
        else
            State = IsReached() ? TaskState.Completed : TaskState.Doing;
        notifyMark.ChangeNotify(State == TaskState.Completed && (ShouldDisplay || TaskChecker is INotShowInTaskListButShowRedPoint));
        TaskChecker.Enabled = State == TaskState.Doing;
    }

    /// <param name="onDone">Receives whether the claim succeeded, and the rewards.</param>
    public virtual void GetReward(Action<bool, List<RewardItemInfo>?>? onDone) => GetReward("Task", "GetTaskReward", onDone);

    public void GetRewardAndShow() => GetReward((success, rewards) =>
    {
        if (success && rewards is { Count: > 0 })
            GetItemDialog.Show(Data.Name, rewards, GetItemDialog.strContentTips[1]);
    });

    protected void GetReward(string module, string action, Action<bool, List<RewardItemInfo>?>? onDone, JArray? arguments = null)
    {
        if (!CanGetReward || isClaiming)
        {
            onDone?.Invoke(false, null);
            return;
        }
        isClaiming = true;
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request(module, action, arguments ?? [Data.ID], reply =>
        {
            rewards = [.. Data.RewardList.Select(reward => new RewardItemInfo(reward))];
            var counts = !IsOfEarlierDay(reply[1]);
            if (counts)
            {
                SetState(TaskState.Rewarded);
                OnRewarded();
            }
            OnGetReward?.Invoke();
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), rewards);
            if (counts)
                Announce();
        }, success =>
        {
            isClaiming = false;
            onDone?.Invoke(success, rewards);
        });
    }

    /// <summary>An answer that was lost before five o'clock may be repeated after it. The new day's task has then yet to be done.</summary>
    /// <param name="day">The start of the server's day on which the reward was paid.</param>
    bool IsOfEarlierDay(JToken day) =>
        Data.TaskMode is TaskMode.DailyTask or TaskMode.ActivityDailyTask && day.OptLong(long.MaxValue) < Client.System.Day.Start;

    protected virtual void OnRewarded() { }

    /// <summary>Runs after the reward has reached the bag.</summary>
    protected virtual void Announce() { }
}
