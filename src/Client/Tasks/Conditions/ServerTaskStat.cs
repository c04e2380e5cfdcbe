namespace GameClient;

/// <summary>Counters that the server stores too. Of several queued changes only the last is sent.</summary>
public abstract class ServerTaskStat(string module, string action) : ITaskStat
{
    public abstract Dictionary<string, long> Root { get; }

    public long? GetStat(string key) => Root.GetValueOrDefault(key);

    public void SetStat(string key, long value)
    {
        Root[key] = value;
        TaskStats.Report(module, action, [key], value);
    }
}
