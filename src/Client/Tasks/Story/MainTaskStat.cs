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
        var waiting = Client.DataPack.FindPack(pack =>
            pack is { M: "MainTask", A: "SetTaskStat" } && pack.P![0].AsString() == TaskID && pack.P[1].AsString() == key);
        if (waiting != null)
            waiting.P![2] = value;
        else
            Client.DataPack.Request("MainTask", "SetTaskStat", [TaskID, key, value], silent: true);
    }
}
