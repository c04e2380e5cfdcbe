namespace GameClient;

/// <summary>The counts of one story task. Of several changes that wait to be sent, only the last one goes.</summary>
public sealed class MainTaskStat(MainTaskInfo info) : ITaskStat
{
    string TaskID => info.CurTaskData.ID;

    public Dictionary<string, long> Root
    {
        get
        {
            if (!Client.MainTask.StatValue.TryGetValue(TaskID, out var stats))
                Client.MainTask.StatValue[TaskID] = stats = [];
            return stats;
        }
    }

    public long? GetStat(string key) => Root.GetValueOrDefault(key);

    public void SetStat(string key, long value)
    {
        Root[key] = value;
        TaskStats.Report("MainTask", "SetTaskStat", [TaskID, key], value);
    }
}
