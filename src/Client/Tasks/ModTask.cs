using System.Collections;

namespace GameClient;

/// <summary>The player's daily tasks, other tasks, achievements and maze tower tasks.</summary>
public class ModTask : ClientModule, IEnumerable<TaskInfo>
{
    readonly OrderedDictionary<int, TaskData> taskDataList = [];
    readonly OrderedDictionary<int, TaskInfo> taskInfoList = [];

    /// <summary>The red dots of the task screen, of its two lists, of the story and of the maze tower.</summary>
    public readonly NotifyMark TaskNotifyMark = new(), DailyTaskNotifyMark = new(), AchieveTaskNotifyMark = new(), MainTaskNotifyMark = new(), MazeTowerNotifyMark = new();

    public readonly Dictionary<string, long> StatValue = [], DailyStatValue = [], AchieveStatValue = [];

    /// <summary>The number of daily tasks whose reward was claimed today.</summary>
    public int FinishedDailyTask { get; private set; }
    public int DailyScoreGet { get; private set; }

    public int AchieveTotalScore => taskInfoList.Values.Where(task => task.Data.TaskMode == TaskMode.AchieveTask).Sum(task => task.Data.ScoreGet);

    public TaskInfo? this[int taskID] => taskInfoList.GetValueOrDefault(taskID);
    public TaskData? GetTaskData(int taskID) => taskDataList.GetValueOrDefault(taskID);
    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Task");

    public IEnumerator<TaskInfo> GetEnumerator() => taskInfoList.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Returns the tasks of a mode after checking their conditions.</summary>
    public List<TaskInfo> GetTask(TaskMode mode) => Checked(taskInfoList.Values.Where(task => task.Data.TaskMode == mode));

    /// <summary>Returns the tasks to list, the claimable ones first.</summary>
    public List<TaskInfo> GetDisplayTask(TaskMode mode) =>
        [.. Checked(taskInfoList.Values.Where(task => task.Data.TaskMode == mode && task.ShouldDisplay))
            .OrderBy(task => task.CanGetReward ? int.MinValue : task.Data.Sort)];

    static List<TaskInfo> Checked(IEnumerable<TaskInfo> tasks)
    {
        List<TaskInfo> list = [.. tasks];
        foreach (var task in list)
            task.TaskChecker.Check();
        return list;
    }

    internal void CountDaily(TaskData data)
    {
        FinishedDailyTask++;
        DailyScoreGet += data.ScoreGet;
    }

    public override void InitData(DbAccess db)
    {
        TaskNotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        DailyTaskNotifyMark.SetParentNotify(TaskNotifyMark);
        AchieveTaskNotifyMark.SetParentNotify(TaskNotifyMark);
        MainTaskNotifyMark.SetParentNotify(Client.Campaign.NotifyMark);
        db.Read("Task", taskDataList, row => new(row));
    }

    public override void InitInfo(JObject json)
    {
        foreach (var data in taskDataList.Values)
            if (NewTask(data) is { } task)
                taskInfoList.Add(data.ID, task);

        var (tasks, daily, achievements) = (json["Task"].OptObject(), Client.System.DailyValue["DailyTask"].OptObject(), json["Achieve"].OptObject());
        Load(tasks, StatValue);
        Load(daily, DailyStatValue);
        Load(achievements, AchieveStatValue);
        foreach (var rewarded in (JObject[])[tasks, daily, achievements, json["MazeTower"].OptObject()])
            LoadRewarded(rewarded);

        Client.EventMgr.AddListener(EventEnum.Player_LevelUp, OnLevelUp);
        foreach (var task in taskInfoList.Values)
            task.Enable();
    }

    static TaskInfo? NewTask(TaskData data) => data.TaskMode switch
    {
        TaskMode.NormalTask => new NormalTaskInfo(data),
        TaskMode.DailyTask => new DailyTaskInfo(data),
        TaskMode.AchieveTask => new AchieveTaskInfo(data),
        TaskMode.MazeTower => new MazeTaskInfo(data),
        _ => null,
    };

    static void Load(JObject state, Dictionary<string, long> stats)
    {
        var counted = state["Stat"].OptObject();
        foreach (var name in counted.Keys)
            stats[name] = counted[name].AsLong();
    }

    void LoadRewarded(JObject state)
    {
        var rewarded = state["Reward"].OptObject();
        foreach (var id in rewarded.Keys)
        {
            if (!rewarded[id].OptBool(false) || this[int.Parse(id)] is not { } task)
                continue;
            task.SetState(TaskState.Rewarded);
            if (task.Data.TaskMode == TaskMode.DailyTask)
                CountDaily(task.Data);
        }
    }

    void OnLevelUp(EventEnum type, object[] args) => CheckStates();

    /// <summary>For changes that decide which tasks are open or listed.</summary>
    internal void CheckStates()
    {
        foreach (var task in taskInfoList.Values)
            task.CheckState();
    }

    /// <summary>A completed condition no longer listens, so nothing else would turn off the red dot when its hours are over.</summary>
    public override void CheckNotify()
    {
        foreach (var (_, task) in taskInfoList)
            if (task is { CanGetReward: true, TaskChecker: DailyTimeChecker })
                task.TaskChecker.Check();
    }

    public override void OnNewDay()
    {
        ForgetDay();
        foreach (var task in taskInfoList.Values)
            if (task.Data.TaskMode == TaskMode.DailyTask)
            {
                task.Disable();
                task.Enable();
            }
    }

    void ForgetDay()
    {
        FinishedDailyTask = DailyScoreGet = 0;
        DailyStatValue.Clear();
    }

    public override void ResetInfo()
    {
        foreach (var task in taskInfoList.Values)
            task.Disable();
        taskInfoList.Clear();
        ForgetDay();
        StatValue.Clear();
        AchieveStatValue.Clear();
        Client.EventMgr.RemoveListener(EventEnum.Player_LevelUp, OnLevelUp);
    }

    public override void ResetData()
    {
        base.ResetData();
        TaskChecker.ClearRegistedChecker();
    }
}
