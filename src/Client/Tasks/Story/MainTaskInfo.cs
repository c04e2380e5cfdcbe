using GameUI;

namespace GameClient;

/// <summary>A story task in play. While enabled it follows its condition.</summary>
public class MainTaskInfo
{
    readonly MainTaskData mTaskData;
    bool enabled;
    bool isClaiming;

    /// <summary>Lit while the reward waits.</summary>
    public readonly NotifyMark NotifyMark = new();

    public MainTaskInfo(MainTaskData data)
    {
        mTaskData = data;
        CreateChecker();
    }

    /// <summary>The current task of the login state. The table's last row counts as finished and has no condition.</summary>
    public MainTaskInfo(JObject json)
    {
        mTaskData = Client.MainTask.StepOrFirst(json["TaskId"]);
        if (mTaskData.NextData is null)
        {
            State = TaskState.Rewarded;
            return;
        }
        CreateChecker();
        Enabled = true;
    }

    public TaskState State { get; private set; }
    public TaskChecker? TaskChecker { get; private set; }

    public MainTaskData CurTaskData => mTaskData;
    public List<MainTaskTalkData>? CurTaskTalkData => mTaskData.TalkItems;

    /// <summary>The talk that fits what the player has done by now, or null.</summary>
    internal List<MainTaskTalkData>? PresentTalk => Progress >= Goal && mTaskData.DoneTalk is { } doneTalk ? doneTalk : mTaskData.TalkItems;

    public int Progress => TaskChecker?.TaskProgress ?? 0;
    public int Goal => TaskChecker?.TaskGoal ?? 0;
    public string ProgressStr => TaskChecker?.ProgressStr ?? "";
    public bool IsCompleted => State == TaskState.Completed;
    public bool IsTalkTask => TaskChecker is TaskTalkChecker;
    public bool IsCampaignTask => TaskChecker is TaskCampaignChecker;
    public bool IsPlayerLevelTask => TaskChecker is PlayerLevelChecker;

    /// <summary>Whether the step's talk was heard before its turn. A talk task is completed by that.</summary>
    internal bool IsTold
    {
        get => new MainTaskStat(this).GetStat(TaskTalkChecker.Heard) > 0;
        set => new MainTaskStat(this).SetStat(TaskTalkChecker.Heard, value ? 1 : 0);
    }

    /// <summary>A branch task is open while no number of the current step is below the same number of its parent.</summary>
    public bool IsUnlocked => mTaskData.IsMainTask || Client.MainTask.CurTaskInfo is { } current
        && Numbers(current.mTaskData.ID).Zip(Numbers(mTaskData.ParentID!)).All(pair => pair.First >= pair.Second);

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (value)
                Enable();
            else
                Disable();
        }
    }

    static IEnumerable<int> Numbers(string id) => id.Split('-').Select(part => int.Parse(part));

    public void CreateChecker() =>
        TaskChecker = TaskChecker.CreateChecker(mTaskData.GoalType, mTaskData.GoalParam, mTaskData.GoalNum, new MainTaskStat(this));

    public void Enable()
    {
        NotifyMark.SetParentNotify(Client.Task.MainTaskNotifyMark);
        if (mTaskData.IsBranchTask) // Only the task screen has its reward.
            NotifyMark.SetParentNotify(Client.Task.TaskNotifyMark);
        if (TaskChecker != null)
        {
            TaskChecker.OnTaskComplete += CheckState;
            TaskChecker.OnTaskFail += CheckState;
        }
        CheckState();
    }

    public void Disable()
    {
        if (TaskChecker != null)
        {
            TaskChecker.OnTaskComplete -= CheckState;
            TaskChecker.OnTaskFail -= CheckState;
            TaskChecker.Enabled = false;
        }
        State = TaskState.Locked;
        NotifyMark.Reset();
    }

    /// <summary>Lets the task count before its turn. A talk is left out, because the end of any other one would count as its own.</summary>
    internal void CountAhead()
    {
        if (State == TaskState.Locked && TaskChecker is CountingChecker and not TaskTalkChecker)
            TaskChecker.Enabled = true;
    }

    public void ResetInfo()
    {
        Enabled = false;
        TaskChecker?.Enabled = false;
    }

    public void SetState(TaskState state)
    {
        if (State == state)
            return;
        State = state;
        CheckState();
    }

    public void CheckState()
    {
        if (!enabled || TaskChecker is null)
            return;
        if (State == TaskState.Rewarded)
        {
            NotifyMark.ChangeNotify(false);
            TaskChecker.Enabled = false;
            return;
        }

        State = TaskChecker.Check() ? TaskState.Completed : TaskState.Doing;
        NotifyMark.ChangeNotify(IsCompleted);
        TaskChecker.Enabled = true;
        if (IsCompleted && TaskChecker is TaskOperateChecker or TaskCampaignChecker && !LoadingBar.IsShowing)
            TaskTip.Show("有主线任务已完成： " + mTaskData.Name);
    }

    /// <summary>Notices progress that no event has announced.</summary>
    public void CheckProgress()
    {
        if (State == TaskState.Doing && Progress >= Goal)
            SetState(TaskState.Completed);
    }

    public List<ItemAmount> GetTaskReward() =>
        mTaskData.RewardList.ConvertAll(reward => new ItemAmount(Client.Hero.CastLead(reward.Data.ID), reward.Amount));

    /// <param name="onDone">Receives whether the claim succeeded, and the rewards if so.</param>
    public void GetReward(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        if (!IsCompleted || isClaiming)
        {
            onDone?.Invoke(false, null);
            return;
        }
        isClaiming = true;
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request("MainTask", "GetTaskReward", [mTaskData.ID], reply =>
        {
            rewards = [.. GetTaskReward().Select(reward => new RewardItemInfo(reward))];
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), rewards);
            SetState(TaskState.Rewarded);
            if (mTaskData.IsMainTask)
                Client.MainTask.MoveOn(mTaskData, reply[1]);
            else
                Client.MainTask.RemoveBranch(mTaskData.ID);
            Client.EventMgr.SendEvent(EventEnum.Task_CompleteMainTask, mTaskData.IsMainTask, mTaskData.ID);
        }, success =>
        {
            isClaiming = false;
            onDone?.Invoke(success, rewards);
        });
    }
}
