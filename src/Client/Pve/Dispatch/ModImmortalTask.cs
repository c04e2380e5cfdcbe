namespace GameClient;

/// <summary>The guild's dispatch tasks: the player sends heroes away for a while, and they return with items and honour.</summary>
public class ModImmortalTask : ClientModule
{
    const int Hour = 3600;

    public readonly NotifyMark NotifyMark = new();

    /// <summary>The hours of the day at which the server renews the list, in ascending order.</summary>
    public List<int> RefreshTime = [];

    /// <summary>Lit while a renewed list waits. It stands beside the tasks' marks, so that it never darkens them.</summary>
    readonly NotifyMark renewalMark = new();
    readonly Dictionary<int, ImmortalTaskData> taskDataList = [];
    readonly Dictionary<int, ImmortalHeroType> heroType = [];
    readonly Dictionary<int, ItemAmount> taskRewardList = [];
    List<ImmortalTaskInfo> taskInfoList = [];
    long lastTime;

    public float FinishNowCostPerMin => Client.System.GetMiscValue<float>("Immortal.FinishNowCostPerMin");
    public float HonourPerMin => Client.System.GetMiscValue<float>("Immortal.HonourPerMin");
    public int TodayCanRefreshTimes => Client.Me.Guild?.LevelData.ImmortalRefresh ?? 0;

    public int TodayRefreshedTimes
    {
        get => Client.System.DailyValue["ImmortalTask_Refreshed"].OptInt(0);
        set => Client.System.DailyValue["ImmortalTask_Refreshed"] = value;
    }

    /// <summary>Tasks that were given up don't count.</summary>
    public int TodayStartedTimes
    {
        get => Client.System.DailyValue["ImmortalTask_Started"].OptInt(0);
        set => Client.System.DailyValue["ImmortalTask_Started"] = value;
    }

    public bool IsDayUsedUp => TodayStartedTimes >= Client.Me.Guild?.LevelData.ImmortalCount;

    /// <summary>Sorts the tasks and returns them: the completed, the running, then the rest, each group longest first.</summary>
    public List<ImmortalTaskInfo> TaskInfoList => taskInfoList =
    [
        .. taskInfoList
            .OrderBy(task => task.GetState() switch { ImmortalTaskState.Completed => 0, ImmortalTaskState.Doing => 1, _ => 2 })
            .ThenByDescending(task => task.Data.Duration),
    ];

    /// <summary>A renewed list waits. <see cref="UpdateInfo"/> brings it without using a refresh.</summary>
    public bool IsRenewed => Client.Me.Guild != null && GetFunc().Unlocked && IsAutoRefresh();

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("ImmortalTask")!;
    public ImmortalTaskData? GetTaskData(int taskID) => taskDataList.GetValueOrDefault(taskID);
    public ImmortalHeroType? GetHeroType(int id) => heroType.GetValueOrDefault(id);
    public ItemAmount? GetTaskReward(int id) => taskRewardList.GetValueOrDefault(id);
    public List<ImmortalTaskInfo> GetTaskInfoList() => taskInfoList;

    public bool IsWorkingHero(int heroId) => taskInfoList.Exists(task => task.IsWorkingHero(heroId));

    public void SetLastRefreshTime(long timestamp) => lastTime = timestamp;

    /// <summary>Returns the hour of the next renewal; from 24 on it is tomorrow.</summary>
    public int GetNextAutoRefreshTime() => RefreshTime.FirstOrDefault(hour => hour > Client.System.NowTime.Hour, RefreshTime[0] + 24);

    /// <summary>Returns whether the server has renewed the list since the client received it.</summary>
    public bool IsAutoRefresh() =>
        lastTime < TodayAt(RefreshTime.LastOrDefault(hour => hour <= Client.System.NowTime.Hour, RefreshTime[^1] - 24));

    static long TodayAt(int hour) => DateTimeExt.GetDayStart(Client.System.NowTimeStamp) + hour * Hour;

    public void AutoUpdateInfo() => renewalMark.ChangeNotify(IsRenewed);

    /// <summary>Asks for the list only when it is empty or out of date.</summary>
    public void UpdateInfo(Action<bool>? onDone)
    {
        if (taskInfoList.Count == 0 || IsAutoRefresh())
            Client.DataPack.Request("Immortal", "UpdateInfo", null, ReadList, onDone);
        else
            onDone?.Invoke(true);
    }

    /// <summary>Asks for other tasks, which uses one of the day's refreshes.</summary>
    public void RefreshInfo(Action<bool>? onDone, Component? owner = null)
    {
        var count = Client.System.OnlyToday(() => TodayRefreshedTimes++);
        Client.DataPack.Request("Immortal", "RefreshInfo", null, reply =>
        {
            ReadList(reply);
            count();
        }, onDone, owner: owner);
    }

    void ReadList(JArray reply)
    {
        if (reply[0] is not JArray tasks)
        {
            lastTime = Client.System.NowTimeStamp; // The list that the player has is the newest.
            return;
        }
        DropTasks();
        taskInfoList = tasks.ToList(task => new ImmortalTaskInfo(task.AsObject()));
    }

    public override void CheckNotify()
    {
        AutoUpdateInfo();
        foreach (var task in taskInfoList)
            task.CheckNotify();
    }

    void DropTasks()
    {
        taskInfoList.ForEach(task => task.Release());
        taskInfoList = [];
    }

    public override void InitData(DbAccess db)
    {
        NotifyMark.SetParentNotify(Client.Guild.NotifyMark);
        renewalMark.SetParentNotify(NotifyMark);
        db.Read("ImmortalTask", taskDataList, row => new(row));
        db.Read("ImmortalTaskHeroType", heroType, row => new(row));
        foreach (var row in db.Rows("ImmortalTaskReward"))
        {
            var reward = new ItemAmount(row.GetValue<int>("ItemID"), row.GetValue<int>("ItemAmount"));
            reward.Data.GetWayInfo.DroppedInImmortals = true;
            taskRewardList.Add(row.GetValue<int>("ID"), reward);
        }
        var hours = Client.System.GetMiscValue<string>("Immortal.AutoRefresh").Split('|');
        RefreshTime = [.. hours.Select(hour => int.Parse(hour))];
    }

    public override void InitInfo(JObject json)
    {
        DropTasks();
        foreach (var task in json["Immortal"].GetObject() ?? [])
            taskInfoList.Add(new(task.AsObject()));
    }

    /// <summary>Lets heroes who were sent away by a clock that was ahead set out now.</summary>
    public override void OnClockSet()
    {
        lastTime = Math.Min(lastTime, Client.System.NowTimeStamp);
        foreach (var task in taskInfoList)
            task.StartTime = Math.Min(task.StartTime, Client.System.NowTimeStamp);
    }

    public override void ResetInfo()
    {
        DropTasks();
        renewalMark.ChangeNotify(false);
        lastTime = 0;
    }
}
