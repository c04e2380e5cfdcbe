namespace GameClient;

/// <summary>A chain of tasks with deadlines, of which the player sees one at a time.</summary>
public class ModLimitTimeTask : ClientModule
{
    readonly Dictionary<string, LimitTimeTaskData> LimitTimeTaskDatas = [];

    public readonly NotifyMark NotifyMark = new();
    public readonly List<LimitTimeTaskInfo> TaskInfoList = [];
    public readonly Dictionary<string, LimitTimeTaskInfo> TaskInfoDic = [];

    /// <summary>The moment after which the running task has failed.</summary>
    long timeUp;

    /// <summary>The conditions' counters by task.</summary>
    public readonly Dictionary<string, Dictionary<string, long>> StatValue = [];

    /// <summary>When the first task's time began.</summary>
    public long StartTime { get; private set; }

    /// <summary>The server has sent the tasks since the login. Red dots wait for that.</summary>
    public bool IsLimitTaskInited { get; private set; }

    public bool IsShow => TaskInfoList.Exists(task => !task.Rewarded && (task.IsCompleted || !task.IsTimeUp));

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("LimitTimeTask");
    public LimitTimeTaskData? GetTaskData(string taskID) => LimitTimeTaskDatas.GetValueOrDefault(taskID);

    /// <summary>The first task whose reward waits, or else the first one that is still running.</summary>
    public LimitTimeTaskInfo? GetShowTask() =>
        TaskInfoList.Find(task => task.IsCompleted && !task.Rewarded) ?? TaskInfoList.Find(task => !task.IsCompleted && !task.IsTimeUp);

    internal Dictionary<string, long> StatsOf(string taskID)
    {
        if (!StatValue.TryGetValue(taskID, out var stats))
            StatValue[taskID] = stats = [];
        return stats;
    }

    public void UpdateInfo(Action<bool>? onDone) => Client.DataPack.Request("LimitTimeTask", "UpdateInfo", null, reply =>
    {
        if (reply[1].IsValid)
            StartTime = reply[1].OptLong(0);
        if (!reply[0].IsValid)
            return;
        if (reply[0] is JArray tasks)
        {
            SetTasks(tasks, rewarded: null);
            IsLimitTaskInited = true;
            TaskInfoList.ForEach(task => task.CheckNotify());
            AwaitTimeUp();
        }
        Client.EventMgr.SendEvent(EventEnum.System_LimitTimeTaskInited);
    }, onDone);

    /// <summary>Then the server ends the task, and the next one's time begins.</summary>
    void AwaitTimeUp()
    {
        Client.Timer.RemoveTimer(timeUp, OnTimeUp);
        if (GetShowTask() is { IsCompleted: false } running)
            Client.Timer.AddTimer(timeUp = Client.System.NowTimeStamp + running.RemainTime + 1, OnTimeUp);
    }

    void OnTimeUp() => UpdateInfo(null);

    void SetTasks(JCollection tasks, JObject? rewarded)
    {
        ClearTasks();
        foreach (var json in tasks)
        {
            var task = new LimitTimeTaskInfo(json.AsObject());
            if (task.Data is null)
                continue;
            if (rewarded != null)
                task.Rewarded = rewarded[task.ID].OptBool(false);
            task.CreateChecker();
            TaskInfoList.Add(task);
            TaskInfoDic[task.ID] = task;
        }
    }

    void ClearTasks()
    {
        foreach (var task in TaskInfoList)
        {
            task.Enabled = false;
            task.NotifyMark.Reset();
        }
        TaskInfoList.Clear();
        TaskInfoDic.Clear();
    }

    public override void InitData(DbAccess db)
    {
        LimitTimeTaskData? data = null;
        foreach (var row in db.Rows("LimitTime"))
        {
            data = new(row, previous: data);
            LimitTimeTaskDatas.Add(data.ID, data);
        }
    }

    public override void InitInfo(JObject json)
    {
        var state = json["LimitTimeTask"].OptObject();
        StartTime = state["StartTime"].OptLong(0);
        foreach (var stats in state["Stat"].OptObject())
            TaskStats.Read(stats, StatsOf(stats.Name!));
        SetTasks(state["Task"].OptObject(), state["Reward"].GetObject());
    }

    public override void ResetInfo()
    {
        ClearTasks();
        StatValue.Clear();
        NotifyMark.Reset();
        IsLimitTaskInited = false;
    }
}
