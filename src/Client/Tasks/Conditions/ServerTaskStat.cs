namespace GameClient;

/// <summary>Counts that the game server keeps, too. Of several changes that wait to be sent, only the last one goes.</summary>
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
