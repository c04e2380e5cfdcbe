namespace GameClient;

/// <summary>Keeps the progress of the ring task that was bound last, and reports it. Of changes that wait to be sent, only the last goes.</summary>
public sealed class RingTaskStat : ITaskStat
{
    public static readonly RingTaskStat Ins = new();

    public RingTaskInfo? Info { get; private set; }

    public Dictionary<string, long> Root => Info?.StatValue ?? [];

    public static RingTaskStat Create(RingTaskInfo info)
    {
        Ins.Info = info;
        return Ins;
    }

    public long? GetStat(string key) => Root.GetValueOrDefault(key);

    public void SetStat(string key, long value)
    {
        if (Info is not { State: RingTaskState.Doing, ID: var id })
            return;
        Root[key] = value;
        var waiting = Client.DataPack.FindPack(
            pack => pack is { M: "RingTask", A: "SetTaskStat" } && pack.P![0].AsString() == id && pack.P[1].AsString() == key);
        if (waiting != null)
            waiting.P![2] = value;
        else
            Client.DataPack.Request("RingTask", "SetTaskStat", [id, key, value], silent: true, mustArrive: true);
    }
}
