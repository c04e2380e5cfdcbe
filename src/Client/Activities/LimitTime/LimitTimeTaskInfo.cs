/*
 * Tracks one task from the server's JSON: its deadline, its progress and its red dot. The module
 * constructs it, drops it if Data is null, and otherwise calls CreateChecker, which starts the
 * condition's checker. A met condition runs CheckState, which writes the counter through TaskStat;
 * a changed counter can make the module fetch the list again and replace these objects. What must
 * outlast that is kept elsewhere, such as the read flag in a cache file.
 */
namespace GameClient;

/// <summary>A task with a deadline. Its texts and its progress are those of a campaign stage to clear.</summary>
public sealed class LimitTimeTaskInfo
{
    /// <summary>Stage numbers count up from here.</summary>
    const int FirstStage = 1000;

    bool enabled;

    public readonly NotifyMark NotifyMark = new();

    public string ID { get; private set; } = "";

    /// <summary>When the server saw the task end; 0 until then.</summary>
    public long EndTime { get; private set; }
    public bool Rewarded { get; set; }

    /// <summary>Null when the table has no such row; the module drops those tasks.</summary>
    public LimitTimeTaskData Data { get; private set; }
    public TaskChecker TaskChecker { get; private set; }
    public LimitTimeTaskStat TaskStat { get; private set; }
    public bool IsRead { get; private set; }

    public LimitTimeTaskInfo(JObject json) => InitInfo(json);

    static ModLimitTimeTask Module => Client.LimitTimeTask;

    string ReadFile => $"LimitTimeTaskReadPoint_{ID}";
    bool IsCampaign => TaskChecker is TaskCampaignChecker;

    public bool Enabled
    {
        get => enabled;
        set
        {
            // Stored before Enable runs, because CheckState returns at once while this is false.
            enabled = value;
            if (value)
                Enable();
            else
                Disable();
        }
    }

    public bool IsCompleted => TaskChecker.Completed;
    /// <summary>
    /// At exactly 0 the task still runs. The module's timer is set one second past the remaining
    /// time, when this has turned true.
    /// </summary>
    public bool IsTimeUp => RemainTime < 0;

    /// <summary>The stage to clear; 0 for other conditions.</summary>
    public int Goal => IsCampaign ? int.Parse(Data.TaskParam) : 0;
    /// <summary>
    /// With goal 1020 and clear level 1005 this is 5 / 20 = 0.25. Without the cast the integer
    /// division would give 0.
    /// </summary>
    public float Progress => IsCampaign ? (float)ClearedStages / (Goal - FirstStage) : 0;
    public string ProgressStr => IsCampaign ? $"{ClearedStages}/{Goal - FirstStage}" : "";

    static int ClearedStages => Math.Max(Client.Campaign.ClearLevel - FirstStage, 0);

    /// <summary>Seconds; negative when the time is over. Each unfinished task before this one uses up its own time first.</summary>
    public long RemainTime
    {
        get
        {
            var start = Module.StartTime;
            long waited = 0;
            // Walks back from the nearest earlier task. With times of 100, 200 and 300 and the
            // first ended at 80, the third has 80 + 200 + 300 - now left while the second is
            // unfinished.
            for (var row = Data.PrvData; row != null; row = row.PrvData)
            {
                var earlier = Module.TaskInfoDic.GetValueOrDefault(row.ID);
                if (earlier is { EndTime: not 0 })
                {
                    // The recorded end already covers whatever came before it, so the walk stops
                    // here.
                    start = earlier.EndTime;
                    break;
                }
                // A completed task without a recorded end adds nothing; one missing from the
                // dictionary adds its full time.
                if (earlier is not { IsCompleted: true })
                    waited += row.Time;
            }
            return start + waited + Data.Time - Client.System.NowTimeStamp;
        }
    }

    public string Desc
    {
        get
        {
            if (!IsCampaign)
                return "";
            var stage = Client.Campaign[Goal]!.Data;
            var place = Colored.SkyBlue($"{stage.Chapter!.Name}-{stage.MapName}");
            // Completion is tested first, since RemainTime goes on falling after the stage is
            // cleared and would make a finished task read as failed.
            return IsCompleted ? $"已通关\n{place}，{Data.Description}"
                : IsTimeUp ? "任务完成失败"
                : $"{Colored.Green(CommonUtil.GetDayOrTime(RemainTime))}内限时通关\n{place}，{Data.Description}";
        }
    }

    public void InitInfo(JObject json)
    {
        // Set first, because the table lookup and the name of the read file both depend on it.
        ID = json["ID"].AsString();
        Rewarded = json["Rewarded"].OptBool(false);
        EndTime = json["EndTime"].OptLong(0);
        Data = Module.GetTaskData(ID)!;
        // A missing file or a text that is not a boolean counts as unread.
        IsRead = CacheFile.IsFileExist(ReadFile) && CacheFile.Read(ReadFile, out var text) && bool.TryParse(text, out var isRead) && isRead;
        NotifyMark.SetParentNotify(Module.NotifyMark);
    }

    public void CreateChecker()
    {
        if (Data is null)
            return;
        TaskStat = new(this);
        TaskChecker = TaskChecker.CreateChecker(Data.TaskType, Data.TaskParam, Data.TaskGoal, TaskStat);
        TaskChecker.OnTaskComplete += CheckState;
        // Comes last, as it checks the condition at once and so needs the checker and TaskStat.
        // Rewarded must be right by then too, because SetStat ignores a claimed task.
        Enabled = true;
    }

    public void Enable()
    {
        TaskChecker?.Enabled = true;
        CheckState();
    }

    public void Disable() => TaskChecker?.Enabled = false;

    public void CheckState()
    {
        if (!enabled)
            return;
        if (TaskChecker.Check())
            TaskStat.SetStat("TaskCampaign", 1);
        // Until the server's list has arrived the dot stays untouched; UpdateInfo then calls
        // CheckNotify on the whole list.
        if (Module.IsLimitTaskInited)
            CheckNotify();
    }

    /// <summary>
    /// Only the task on show can have a dot: while unread, or once completed with its reward
    /// unclaimed. A task that is read and still running has none.
    /// </summary>
    public void CheckNotify() => NotifyMark.ChangeNotify(Module.GetShowTask() == this && (!IsRead || IsCompleted && !Rewarded));

    public void Read()
    {
        if (IsRead)
            return;
        IsRead = true;
        CacheFile.Save(ReadFile, bool.TrueString);
        CheckNotify();
    }

    public void GetReward(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        // Filled by the reply handler and handed on by the completion handler, so it stays null if
        // no reply was processed.
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request("LimitTimeTask", "GetReward", [ID], reply =>
        {
            rewards = Data.RewardList.ConvertAll(reward => new RewardItemInfo(reward));
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), rewards);
            Rewarded = true;
        }, success => onDone?.Invoke(success, rewards));
    }
}
