namespace GameClient;

/// <summary>A store for the counters of conditions. Conditions that share a store share its keys.</summary>
public interface ITaskStat
{
    /// <summary>What is written here directly is not reported to the server.</summary>
    Dictionary<string, long> Root { get; }

    void SetStat(string key, long value);
    long? GetStat(string key);
}
