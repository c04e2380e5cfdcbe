namespace GameClient;

/// <summary>
/// The daily chain of errands. The player picks one of the offered tasks, the hero walks to its place, and there its condition
/// must be met. The reward brings the next offer.
/// </summary>
public class ModRingTask : ClientModule
{
    public readonly NotifyMark NotifyMark = new();
    public readonly RingTaskTalkManager CurTalkManager = new();

    /// <summary>What the server will pay for each offered task, by the task's id.</summary>
    public readonly Dictionary<string, List<ItemAmount>> Rewards = [];

    /// <summary>A task of this many seconds or more leads to the next page of the map.</summary>
    public readonly int ChangeMapTime = 1800;

    readonly OrderedDictionary<string, RingTaskData> taskDataItems = [];
    readonly List<RingTaskRewardData> taskRewards = [];

    /// <summary>Null before the first offer. An id that the table lacks gives a null entry.</summary>
    public List<RingTaskData?>? CurTaskList { get; private set; }
    public RingTaskInfo? CurTaskInfo { get; private set; }

    /// <summary>The number of the ring in hand, counted through the week.</summary>
    public int RingCount { get; set; }

    public IReadOnlyDictionary<string, RingTaskData> TaskDataItems => taskDataItems;
    public RingTaskData? this[string id] => taskDataItems.GetValueOrDefault(id);

    public int MaxDailyCount => Client.System.GetMiscValue<int>("RingTask.MaxDailyCount");
    public int MaxWeekCount => Client.System.GetMiscValue<int>("RingTask.MaxWeekCount");

    /// <summary>Gems for each minute of the walk that is skipped.</summary>
    public int FinishNowCost => Client.System.GetMiscValue<int>("RingTask.FinishNowCost");

    public int RingTodayCount
    {
        get => Client.System.DailyValue["RingTodayCount"].OptInt(0);
        set => Client.System.DailyValue["RingTodayCount"] = value;
    }

    public int TodayRefreshedTimes
    {
        get => Client.System.DailyValue["RingTask_Refreshed"].OptInt(0);
        set => Client.System.DailyValue["RingTask_Refreshed"] = value;
    }

    public int TodayResetRefreshTimes
    {
        get => Client.System.DailyValue["RingTask_Reset"].OptInt(0);
        set => Client.System.DailyValue["RingTask_Reset"] = value;
    }

    public int TodayCanRefreshTimes => Client.VIP.VIPList[Client.Me.VIPLevel].RingTaskRefreshTimes;
    public int TodayResetCost => Client.System.GetMiscValue<int>("RingTask.RefreshCost") * (TodayResetRefreshTimes + 1);
    public bool IsInRingTask => CurTaskInfo is { State: RingTaskState.Doing } && GetFunc() is { Unlocked: true };
    public bool IsDayUsedUp => RingTodayCount >= MaxDailyCount;
    public bool IsWeekUsedUp => RingCount > MaxWeekCount;

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("RingTask");
    public List<RingTaskRewardData> GetAllRewardsList() => taskRewards;

    /// <param name="isPlayerRefreesh">The player wants other tasks, which counts against the day's refreshes.</param>
    public void RefreshInfo(bool isPlayerRefreesh, Action<bool>? onDone)
    {
        var count = Client.System.OnlyToday(() => TodayRefreshedTimes++);
        Client.DataPack.Request("RingTask", "RefreshInfo", [isPlayerRefreesh], reply =>
        {
            if (reply[0].GetArray() is not { } ids)
                return;
            DropTask();
            RingCount = reply[1].AsInt();
            Rewards.Clear();
            SetOffer(ids, reply[2].GetArray());
            if (isPlayerRefreesh)
                count();
            Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
        }, onDone);
    }

    /// <summary>Buys the day's refreshes anew.</summary>
    public void ResetRefresh(Action<bool>? onDone)
    {
        var count = Client.System.OnlyToday(() =>
        {
            TodayRefreshedTimes = 0;
            TodayResetRefreshTimes++;
        });
        Client.DataPack.Request("RingTask", "ResetRefresh", null, reply =>
        {
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            count();
            Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
        }, onDone);
    }

    /// <summary>At the daily or the weekly limit it does nothing and calls nobody back.</summary>
    public void StartTask(string taskId, Action<bool>? onDone)
    {
        if (IsDayUsedUp || IsWeekUsedUp)
            return;
        Client.DataPack.Request("RingTask", "StartTask", [taskId], reply =>
        {
            Client.Me.Gold.SetValue(reply[0].AsLong(), reply[1].AsLong());
            NewTask().Begin(taskId, reply[2].AsLong(), RingTaskState.Doing);
            Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
        }, onDone);
    }

    /// <summary>Takes the offered ids, and adds the reward lists to those that are known.</summary>
    internal void SetOffer(JArray? ids, JArray? rewardLists)
    {
        if (ids != null)
            CurTaskList = ids.ToList(id => this[id.AsString()]);
        foreach (var entry in rewardLists ?? [])
            Rewards[entry["TaskID"].AsString()] = entry["Rewards"].AsArray().ToList(item => new ItemAmount(item.AsObject()));
    }

    internal void DropTask()
    {
        CurTaskInfo?.Release();
        CurTaskInfo = null;
    }

    RingTaskInfo NewTask()
    {
        DropTask();
        return CurTaskInfo = new(NotifyMark);
    }

    static string PreferenceKey(string name) => Client.Me.PlayerID + name;

    /// <summary>Stores the hero's start point, end point and page on the map.</summary>
    public void SavePosData(int data0, int data1, int data2)
    {
        Preferences.Set(PreferenceKey("StartPosIndex"), data0);
        Preferences.Set(PreferenceKey("EndPosIndex"), data1);
        Preferences.Set(PreferenceKey("MapIndex"), data2);
    }

    /// <summary>The start point, the end point, the page, and a 0.</summary>
    public int[] ReadPosData()
    {
        var start = Preferences.GetInt(PreferenceKey("StartPosIndex"));
        var end = Preferences.GetInt(PreferenceKey("EndPosIndex"), 1);
        return [start == -1 ? 0 : start, end, Preferences.GetInt(PreferenceKey("MapIndex")), 0];
    }

    /// <summary>The start of the last task whose end has moved the hero on.</summary>
    public long LastWalk
    {
        get => long.Parse(Preferences.GetText(PreferenceKey("LastWalk"), "0"));
        set => Preferences.Set(PreferenceKey("LastWalk"), value.ToString());
    }

    public void SaveIsInCurMap(bool value) => Preferences.Set(PreferenceKey("IsIsInCurMap"), value.ToString());
    public bool ReadIsInCurMap() => bool.Parse(Preferences.GetText(PreferenceKey("IsIsInCurMap"), "true"));

    public override void InitData(DbAccess db)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        db.Read("RingTask", taskDataItems, row => new(row));
        foreach (var row in db.Rows("RingTaskReward"))
            taskRewards.Add(new(row));
        foreach (var row in db.Rows("RingTaskTalk"))
        {
            var line = new RingTaskTalkData(row);
            taskDataItems[line.TaskID].AddTalkData(line);
        }
        foreach (var row in db.Rows("RingTaskItem"))
            Client.Item[row.GetValue<int>("ItemID")]!.GetWayInfo.DroppedInRingTasks = true;
    }

    public override void InitInfo(JObject json)
    {
        if (json["RingTask"].GetObject() is not { Count: > 0 } state)
            return;
        SetOffer(state["List"].GetArray() is { Count: > 0 } ids ? ids : null, state["Reward"].GetArray());
        RingCount = state["WeekCount"].OptInt(0);
        if (state["Info"].GetObject() is not { Count: > 0 } info)
            return;
        var task = NewTask();
        task.InitInfo(info, state["Stat"].GetObject());
        task.Enabled = true;
    }

    public override void OnClockSet() => CurTaskInfo?.FollowClock();

    /// <summary>Only the server begins to count the rings anew. A task under way is not disturbed: its reward brings the count.</summary>
    public override void OnNewWeek()
    {
        if (CurTaskInfo == null && CurTaskList != null)
            RefreshInfo(false, null);
    }

    public override void ResetInfo()
    {
        CurTaskList = null;
        RingCount = 0;
        DropTask();
        Rewards.Clear();
        CurTalkManager.ResetInfo();
        Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
    }
}
