/*
 * Keeps the carnival in step with the server and with an encrypted copy on disk. InitInfo restores
 * it from that copy; GetCarnival then tells the server what is held, takes over the description
 * and the progress, and has CheckTasks bring the tasks up to date. The counters live in StatValue,
 * apart from the activity, so they outlast a replaced description. Inited turns true with the
 * first progress and false again in ResetInfo.
 */
using ZorvPlugin.Security;

namespace GameClient;

/// <summary>Holds the carnival and the counters of its tasks.</summary>
public class ModCarnival : ClientModule
{
    const string targetFile = "Carnival/CarnivalActivity";

    /// <summary>The tasks' counters by day.</summary>
    public readonly Dictionary<int, Dictionary<string, long>> StatValue = [];
    public readonly NotifyMark NotifyMark = new();

    public CarnivalActivity? Activity
    {
        get;
        private set
        {
            // The old sub-activities are released before the new carnival takes their place, and
            // also when null is assigned.
            foreach (var activity in field?.SubActivities ?? [])
                activity.Release();
            field = value;
        }
    }

    /// <summary>The player's progress has arrived from the server.</summary>
    public bool Inited { get; private set; }

    public bool CanShow => Activity is { IsShow: true } && GetFunc() is { Unlocked: true };

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Carnival");
    public CarnivalDayActivity? GetDayActivity(int day) => Activity?.DayActivites.Find(found => found.Day == day);

    public TaskInfo? GetTaskInfo(int day, int index, int taskindex)
    {
        // The index is compared with the sub-activity's ID, not with its place in the list.
        var task = Activity?.DayActivites.Where(found => found.Day == day)
            .SelectMany(found => found.ActivityInfos)
            .FirstOrDefault(activity => activity.ID == index)?.GetTaskInfo(taskindex);
        if (task is null)
            Log.Error($"No such task that  day={day}index = {index}taskindex ={taskindex}");
        return task;
    }

    internal Dictionary<string, long> StatsOf(int day)
    {
        // The first use of a day creates its counters, so all who ask for that day share one
        // dictionary.
        if (!StatValue.TryGetValue(day, out var stats))
            StatValue[day] = stats = [];
        return stats;
    }

    public void GetCarnival(Action<bool>? onDone)
    {
        // Sends nothing when no carnival is held, otherwise its ID and version, with a third value
        // as long as the progress has not arrived, as after a start from the cache.
        JArray held = Activity is null ? [] : Inited ? [Activity.ID, Activity.Version] : [Activity.ID, Activity.Version, 1];
        Client.DataPack.Request("Carnival", "GetCarnival", [held], reply =>
        {
            var hasCarnival = reply[2].OptBool(false);
            if (hasCarnival)
            {
                // The order matters: the progress is matched to the tasks of the new description,
                // and the checks need the counters and rewards in place.
                UpdateActivityList(reply[0].AsObject());
                UpdateActivityTask(reply[1].AsObject());
                CheckTasks();
            }
            else
            {
                Activity = null;
                DeleteLocalCacheFile();
            }
            // Sent in both cases, so listeners also learn that the carnival is gone.
            Client.EventMgr.SendEvent(EventEnum.System_CarnivalInited);
        }, onDone);
    }

    void CheckTasks()
    {
        foreach (var task in Activity?.SubActivities.SelectMany(activity => activity.TaskList.Values) ?? [])
        {
            task.TaskChecker.Check();
            task.CheckState();
        }
    }

    /// <param name="json">The carnival's description; empty when the cached one is current.</param>
    public void UpdateActivityList(JObject json)
    {
        if (json.Count == 0)
            return;
        DeleteLocalCacheFile();
        try
        {
            // Saved before it is parsed. If building the carnival fails, the copy is deleted below
            // so that the next start does not read it, and Activity keeps its former value.
            CacheFile.Save(targetFile, DESUtil.DefaultEncrypt(json.ToString()));
            Activity = new CarnivalActivity(json);
        }
        catch (Exception e)
        {
            DeleteLocalCacheFile();
            Log.Exception(e);
            Log.Error("活动数据解析错误");
        }
    }

    public void UpdateActivityTask(JObject json)
    {
        if (Activity is null)
            return;
        // The server's counters are read only with the first progress. Later replies leave the
        // ones held here as they are.
        if (!Inited)
            foreach (var day in json["Stat"].OptObject())
                TaskStats.Read(day, StatsOf(Number(day.Name!)));

        // Counted afresh from the rewards, so a repeated reply does not add to the old number.
        Activity.TaskProgress = 0;
        var rewards = json["Reward"].OptObject();
        foreach (var reward in rewards)
        {
            // A key reads day|index|id: "2|15|3" is task 3 of sub-activity 15 on day 2. The "Main"
            // entry has no such parts, so it is skipped here and read after the loop.
            if (!reward.OptBool(false) || reward.Name!.Split('|') is not [var day, var index, var id])
                continue;
            if (GetTaskInfo(Number(day), Number(index), Number(id)) is not { } task)
                continue;
            // After the end, a task that is still enabled would lock itself.
            if (!Activity.IsBegin)
                task.Disable();
            task.SetState(TaskState.Rewarded);
            Activity.TaskProgress++;
        }
        Activity.HasGetReward = rewards["Main"].OptBool(false);
        Inited = true;

        static int Number(string text) => int.TryParse(text, out var number) ? number : 0;
    }

    public void DeleteLocalCacheFile() => CacheFile.DeleteFile(targetFile);

    public override void InitInfo(JObject json)
    {
        if (!CacheFile.IsFileExist(targetFile) || !CacheFile.Read(targetFile, out var cached))
            return;
        try
        {
            Activity = new CarnivalActivity(JObject.Parse(DESUtil.DefaultDecrypt(cached)));
        }
        catch (Exception e)
        {
            // A copy that cannot be decrypted or parsed is deleted, and Activity stays as it was
            // until the server answers.
            DeleteLocalCacheFile();
            Log.Exception(e);
        }
    }

    public override void OnHeroGone(HeroInfo hero) => CheckTasks();

    public override void OnNewDay()
    {
        foreach (var activity in Activity?.DayActivites.SelectMany(day => day.ActivityInfos) ?? [])
            activity.BeginDay();
        GetCarnival(null); // Once it is over, rewards that nobody has claimed come by letter, and count too.
    }

    public override void ResetInfo()
    {
        Activity = null;
        NotifyMark.CleanSub();
        StatValue.Clear();
        // Lets the next progress fill the counters again, which were just cleared.
        Inited = false;
    }
}
