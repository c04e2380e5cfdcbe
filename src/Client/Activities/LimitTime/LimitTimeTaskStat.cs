namespace GameClient;

/// <summary>The counters of one limited-time task. They are frozen once the task is over.</summary>
public sealed class LimitTimeTaskStat(LimitTimeTaskInfo info) : ITaskStat
{
    public readonly LimitTimeTaskInfo Info = info;

    public Dictionary<string, long> Root => Client.LimitTimeTask.StatsOf(Info.ID);

    public long? GetStat(string key) => Root.GetValueOrDefault(key);

    public void SetStat(string key, long value)
    {
        if (Info.Rewarded || Info.EndTime != 0)
            return;
        var isNew = Root.GetValueOrDefault(key) != value;
        Root[key] = value;
        if (!Info.IsTimeUp)
            TaskStats.Report("LimitTimeTask", "SetLimitTimeTaskStat", [Info.ID, key], value);

        // The server notes when the task ended, in time or not, and the next one's time counts from then.
        if (isNew && Client.IsInited)
            Client.LimitTimeTask.UpdateInfo(null);
    }
}
