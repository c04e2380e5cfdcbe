using System.Text;

namespace GameClient;

/// <summary>An activity with a description, a go-to button and tasks, which count only while it runs.</summary>
public class ActivityInfo : ActivityInfoBase
{
    public string Detail;
    public readonly string? GotoBtnText;
    public readonly string? GotoViewName;
    public readonly string? GotoViewArgs;
    public readonly OrderedDictionary<int, TaskInfo> TaskList = [];
    public readonly DownloadTexture NoticePic;
    public readonly DownloadTexture DetailPic;
    public readonly DownloadTexture LoadingPic;

    /// <summary>Today's counters of the daily tasks.</summary>
    public readonly Dictionary<string, long> DailyStatValue = [];

    /// <summary>The tasks were last switched while the activity was running.</summary>
    public bool TaskEnabled { get; private set; }

    /// <remarks>Only carnival tasks use <paramref name="carnivalActivityID"/> and <paramref name="day"/>.</remarks>
    public ActivityInfo(JObject json, int carnivalActivityID = 1, int day = 1)
    {
        InitInfo(json);
        Detail = json["Detail"].OptString();
        Type = json["Type"].OptEnum(ActivityType.Normal);
        GotoBtnText = json["GotoBtnText"].GetString();
        GotoViewName = json["GotoViewName"].GetString();
        GotoViewArgs = json["GotoViewArgs"].GetString();
        NoticePic = Picture(json["PicURL"]);
        DetailPic = Picture(json["DetailPicURL"]);
        LoadingPic = Picture(json["LoadingPicURL"]);
        IsRead = json["IsRead"].OptBool(false);
        foreach (var task in json["Task"].OptObject())
            AddTask(task.AsObject(), carnivalActivityID, day);
        ExecLua();

        if (!_IsShow)
            return;
        if (IsShowInMenu)
            NotifyMark.SetParentNotify(Client.Activity.GetNotifyMark(ShowType));
        else if (Type == ActivityType.Notice)
            NotifyMark.SetParentNotify(Client.Activity.NoticeNotifyMark);
    }

    void AddTask(JObject json, int carnivalActivityID, int day)
    {
        if (!json["TaskMode"].IsNumber)
            json["TaskMode"] = (int)TaskMode.ActivityTask;
        var data = new TaskData(json);
        TaskInfo? task = data.TaskMode switch
        {
            TaskMode.ActivityTask => new ActivityTaskInfo(this, data),
            TaskMode.ActivityDailyTask => new ActivityDailyTaskInfo(this, data),
            TaskMode.CarnivalTask => new CarnivalTaskInfo(this, data, carnivalActivityID, day, ID, data.ID),
            _ => null,
        };
        if (task is null)
        {
            Log.Error($"Not Support TaskMode:{(int)data.TaskMode}");
            return;
        }
        TaskList.Add(data.ID, task);
        task.TaskChecker.OnInitTaskInfo(task, json);
        SetDroppedActivity(data);
    }

    public override bool IsShow => IsInShowTime && !IsGetAllRewards && _IsShow && !IsForUsedUpActivity;

    /// <summary>A poster or an advert goes together with the activity that it leads to.</summary>
    bool IsForUsedUpActivity => Type is ActivityType.Notice or ActivityType.RechageAD && GotoViewName == "ActivityNormalBoard"
        && int.TryParse(GotoViewArgs, out var id) && Client.Activity[id] is { IsGetAllRewards: true };

    /// <summary>The activity has no end and nothing left to give. Finding that out marks it as read.</summary>
    public bool IsGetAllRewards
    {
        get
        {
            if (!IsForever || TaskList.Count == 0 || TaskList.Values.Any(task => task.State is not (TaskState.Rewarded or TaskState.Fail)))
                return false;
            Read();
            return true;
        }
    }

    /// <summary>This activity's "Stat" or "Reward" among the values that are emptied each day.</summary>
    internal JObject Today(string name) => Client.System.DailyObject("Activity", $"{ID}", name);

    public void Read() => SetRead(true);

    internal void SetRead(bool isRead)
    {
        if (IsRead == isRead)
            return;
        IsRead = isRead;
        CheckNotify();
        Client.Activity.SaveIndex();
    }

    /// <summary>Runs once a second. It switches the tasks on at the start and off at the end, and the dot with the place in the list.</summary>
    public void Update()
    {
        if (!InfoInited)
            return;
        if (TaskEnabled != IsBegin)
        {
            CheckAllTask();
            TaskEnabled = IsBegin;
        }
        CheckNotify();
        if (GetState() == ActivityState.Ended && (IsForever || !IsInShowTime))
            Client.Timer.RemoveUpdateTimer(ModActivity.UpdateInterval, Update);
    }

    public override void UpdateState(JObject? json)
    {
        if (InfoInited)
            return;
        TaskStats.Read(json?["Stat"], StatValue);
        TaskStats.Read(Today("Stat"), DailyStatValue);
        foreach (var task in TaskList.Values)
        {
            task.Disable();
            if (IsBegin)
                task.Enable();
            if (task is ActivityDailyTaskInfo daily)
                daily.RestoreState();
        }

        foreach (var reward in json?["Reward"].GetObject() ?? [])
        {
            var taskID = int.Parse(reward.Name!);
            if (GetTaskInfo(taskID) is { Data.TaskMode: TaskMode.ActivityTask } task)
                task.SetState(reward.AsBool() ? TaskState.Rewarded : TaskState.Locked);
            else
                Log.Error($"UpdateActivityTask task id={taskID} not exists!");
        }
        CheckAllTask();
        InfoInited = true;
    }

    internal void BeginDay()
    {
        // The day's values are empty, unless something has been counted since the day began.
        DailyStatValue.Clear();
        TaskStats.Read(Today("Stat"), DailyStatValue);
        foreach (var task in TaskList.Values.OfType<ActivityDailyTaskInfo>())
            task.BeginDay();
    }

    /// <summary>Completed tasks first, then the others by their ids.</summary>
    public List<TaskInfo> GetTaskList()
    {
        CheckAllTask();
        return [.. TaskList.Values.OrderBy(task => task.CanGetReward ? int.MinValue : task.Data.ID)];
    }

    public TaskInfo? GetTaskInfo(int taskID) => TaskList.GetValueOrDefault(taskID);

    public void CheckAllTask()
    {
        foreach (var task in TaskList.Values)
            task.CheckState();
    }

    public void DisableAllTask()
    {
        foreach (var task in TaskList.Values)
            task.Disable();
    }

    /// <summary>Ends the script, the red dots and the tasks, and takes the activity out of the items' sources.</summary>
    public void Release()
    {
        if (GetLuaComponent() is var component && component)
            component.Object.Remove(component);
        ReadNotifyMark.Reset();
        DisableAllTask();
        NotifyMark.Reset();
        foreach (var reward in TaskList.Values.SelectMany(task => task.Data.RewardList))
        {
            reward.Data.GetWayInfo.DroppedActivityTasks.Remove(this);
            reward.Data.GetWayInfo.DroppedCarnival.Remove(this);
        }
    }

    /// <summary>The go-to arguments; the placeholders of a link are filled with the player's identity.</summary>
    public string? GetGotoViewArgs()
    {
        if (GotoViewName != "url" || GotoViewArgs?.Split('|') is not ["sc:" or "bd:", var link, ..])
            return GotoViewArgs;
        var account = Client.Login.QeldPass;
        var player = Convert.ToBase64String(Encoding.UTF8.GetBytes(Client.Me.PlayerID));
        return string.Format(link, account.AppID, player, Client.Network.NowServer?.UUID, ID, account.Token);
    }

    /// <summary>Records the activity as a source of the task's rewards.</summary>
    public void SetDroppedActivity(TaskData data)
    {
        if (!IsShow)
            return;
        foreach (var ways in data.RewardList.Select(reward => reward.Data.GetWayInfo))
        {
            if (IsShowInMenu && !ways.DroppedActivityTasks.Contains(this))
                ways.DroppedActivityTasks.Add(this);
            else if (Type == ActivityType.Carnival && !ways.DroppedCarnival.Contains(this))
                ways.DroppedCarnival.Add(this);
            else if (Type == ActivityType.FirstPay)
                ways.DroppedInFirstPay = true;
        }
    }

    public override JObject ToJson()
    {
        var tasks = new JObject();
        foreach (var (id, task) in TaskList)
            tasks[$"{id}"] = task.Data.ToJson();

        var json = base.ToJson();
        json["Detail"] = Detail;
        json["GotoBtnText"] = GotoBtnText;
        json["GotoViewName"] = GotoViewName;
        json["GotoViewArgs"] = GotoViewArgs;
        json["PicURL"] = NoticePic.URL;
        json["DetailPicURL"] = DetailPic.URL;
        json["LoadingPicURL"] = LoadingPic.URL;
        json["IsRead"] = IsRead;
        json["Task"] = tasks;
        return json;
    }
}
