namespace GameClient;

/// <summary>For conditions that count nothing.</summary>
public sealed class NullTaskStat : ITaskStat
{
    public Dictionary<string, long> Root => [];
    public void SetStat(string key, long value) { }
    public long? GetStat(string key) => null;
}
