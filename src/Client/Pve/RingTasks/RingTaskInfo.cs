namespace GameClient;

/// <summary>The ring task under way. Its condition is switched on when the hero has arrived.</summary>
public class RingTaskInfo
{
    public readonly NotifyMark NotifyMark = new();
    public readonly Dictionary<string, long> StatValue = [];

    bool enabled;
    long arrivalTime;

    public RingTaskInfo(NotifyMark parentMark) => NotifyMark.SetParentNotify(parentMark);

    static ModRingTask Module => Client.RingTask;

    public string ID { get; private set; } = "";

    /// <summary>Null when the table lacks the id.</summary>
    public RingTaskData? Data { get; private set; }
    public RingTaskState State { get; set; }

    /// <summary>In seconds of the server's clock.</summary>
    public long StartTime { get; private set; }
    public TaskChecker TaskChecker { get; private set; } = new NullTaskChecker();

    public int Ring => Module.RingCount;
    public int Duration => Data?.Time ?? 0;
    public int RemainSecs => State == RingTaskState.Doing ? (int)Math.Max(0, StartTime - Client.System.NowTimeStamp + Duration) : Duration;

    /// <summary>At least a second has passed since the start.</summary>
    public bool IsRunning => State == RingTaskState.Doing && Duration - RemainSecs > 0;
    public string Progress => TaskChecker.ProgressStr;
    public string? TaskParam => Data?.TaskParam;
    public string? TaskDescription => Data?.Description;
    public List<RingTaskTalkData>? CurTaskTalkData => Data?.TalkItems;
    public int FinishNowCostGem => (Data?.GemCost ?? 0) + (int)MathF.Ceiling(RemainSecs / 60f * Module.FinishNowCost);
    public ItemAmount? DevoteItem => Data?.GetDevoteItem;

    public bool IsTalkTask => TaskChecker is RingTaskTalkChecker;
    public bool IsDevoteTask => TaskChecker is DevoteItemChecker;
    public bool IsOperateTask => TaskChecker is TaskOperateChecker;
    public bool IsArenaTask => TaskChecker is ArenaStartChecker;
    public bool IsConquestTask => TaskChecker is PlayConquestChecker;
    public bool IsFirstThreeTrialsTask => TaskChecker is TrialsTheFirstThreeChecker;
    public bool IsLastThreeTrialsTask => TaskChecker is TrialsTheLastThreeChecker;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (value)
                NotifyMark.ChangeNotify(State == RingTaskState.Completed);
            TaskChecker.Enabled = value;
            enabled = value;
            CheckState();
        }
    }

    public List<ItemAmount>? NowTaskReward() => Module.Rewards.GetValueOrDefault(ID);
    public List<RewardItemInfo> NowTaskRewardInfoList() => NowTaskReward()?.ConvertAll(item => new RewardItemInfo(item)) ?? [];

    public string RemainTimeDesc() => State switch
    {
        RingTaskState.Completed => "已完成",
        RingTaskState.NotStart when Module.IsDayUsedUp => "达到今日上限",
        RingTaskState.NotStart => Module.IsWeekUsedUp ? "达到本周上限" : "未领取",
        _ => $"倒计时：{RemainSecs / 60 % 60}分{RemainSecs % 60}秒",
    };

    public void InitInfo(JObject jInfo, JObject? jStat)
    {
        foreach (var key in jStat?.Keys ?? [])
            StatValue[key] = jStat![key].AsLong();
        Begin(jInfo["ID"].AsString(), jInfo["StartTime"].OptLong(0), (RingTaskState)jInfo["State"].AsInt());
    }

    internal void Begin(string id, long startTime, RingTaskState state)
    {
        ID = id;
        Data = Module[id];
        StartTime = startTime;
        State = state;
        CreateChecker();
    }

    /// <summary>Makes the task inert: its condition, its timer and its red dot end here.</summary>
    internal void Release()
    {
        Enabled = false;
        Client.Timer.RemoveTimer(arrivalTime, Arrive);
        NotifyMark.Reset();
    }

    /// <summary>Lets a walk that has begun by a clock that was ahead begin now, and one that has ended only by that clock go on.</summary>
    internal void FollowClock()
    {
        if (StartTime + Duration <= Client.System.NowTimeStamp)
            return;
        if (TaskChecker.Check())
            State = RingTaskState.Doing; // A task that was paid to end early has not met its condition.
        if (State != RingTaskState.Doing)
            return;
        NotifyMark.ChangeNotify(false);
        StartTime = Math.Min(StartTime, Client.System.NowTimeStamp);
        Client.Timer.RemoveTimer(arrivalTime, Arrive);
        CheckReach();
        Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
    }

    void CreateChecker()
    {
        if (Data == null)
            return;
        TaskChecker = TaskChecker.CreateChecker(Data.TaskType, Data.TaskParam, Data.TaskGoal, RingTaskStat.Create(this));
        TaskChecker.OnTaskComplete += CheckState;
        CheckReach();
    }

    void CheckReach()
    {
        arrivalTime = Client.System.NowTimeStamp + RemainSecs;
        Client.Timer.AddTimer(arrivalTime, Arrive);
    }

    /// <summary>From now on the condition counts. The map may get here a moment before the timer does.</summary>
    public void Arrive()
    {
        if (Module.CurTaskInfo != this)
            return;
        Enabled = true;
        NotifyMark.ChangeNotify(true);
    }

    public void CheckState()
    {
        if (!enabled || !TaskChecker.Check() || State != RingTaskState.Doing || RemainSecs >= 1)
            return;
        State = RingTaskState.Completed;
        NotifyMark.ChangeNotify(true);
    }

    /// <summary>Does nothing unless the task is completed.</summary>
    public void GetReward(Action<bool, List<RewardItemInfo>>? onDone)
    {
        if (State != RingTaskState.Completed)
            return;
        var rewards = NowTaskRewardInfoList();
        var count = Client.System.OnlyToday<int>(rings => Module.RingTodayCount = rings);
        Client.DataPack.Request("RingTask", "GetReward", [ID], reply =>
        {
            count(reply[0].AsInt());
            Module.RingCount = reply[1].AsInt();
            Client.Bag.ApplyItemAmount(reply[2].GetArray(), rewards);
            Module.Rewards.Remove(ID);
            Client.EventMgr.SendEvent(EventEnum.RingTask_GetTaskReward);
            Module.DropTask();
            Module.SetOffer(reply[3].AsArray(), reply[4].GetArray());
            Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
        }, success => onDone?.Invoke(success, rewards));
    }

    /// <summary>Pays gems to skip the walk and the condition, then collects the reward. A refused payment calls nobody back.</summary>
    public void FinishNow(Action<bool, List<RewardItemInfo>>? onDone)
    {
        if (State != RingTaskState.Doing)
            return;
        Client.DataPack.Request("RingTask", "FinishNow", [ID], reply =>
        {
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            State = RingTaskState.Completed;
            Enabled = false;
            GetReward(onDone);
        });
    }

    /// <summary>Hands in what a hand-in task asks for.</summary>
    public void Devote(Action<bool>? onDone)
    {
        if (!IsDevoteTask || DevoteItem is not { } asked)
            return;
        Client.DataPack.Request("RingTask", "DevoteItem", [ID, asked.Data.ID], reply =>
        {
            if (asked.Data.ItemType == ItemType.RewardGold)
                Client.Me.Gold.SetValue(reply[0].AsLong(), reply[1].AsLong());
            else
                asked.Data.SetAmount(reply[0].AsInt(), null);
            Client.EventMgr.SendEvent(EventEnum.Item_DevoteItem, asked.Data.ID, asked.Amount);
            Client.EventMgr.SendEvent(EventEnum.RingTask_RefreshInfo);
        }, onDone);
    }
}
