/*
 * Keeps the day's counters and the shake logs, which ModMoneyTree writes and the dialog reads.
 * SetLogs either replaces the whole log or stores a new free or paid batch, which is also added to
 * the end of it.
 */
namespace GameClient;

/// <summary>Today's shakes.</summary>
public sealed class MoneyTreeInfo
{
    public int AlreadyFreeCount;
    public int AlreadyPayCount;
    public int AccumulatedGold;
    /// <summary>
    /// Stands at the time of creation until QueryMoneyTreeInfo brings the server's value.
    /// </summary>
    public long LastGetCoinTime = App.Clock.GetUtcNow().ToUnixTimeSeconds();
    public readonly List<MoneyTreeLog> Logs = [];

    /// <summary>The shakes of the last free request and of the last paid one.</summary>
    public readonly List<MoneyTreeLog> CurrentFreeLogs = [];
    public readonly List<MoneyTreeLog> CurrentPayLogs = [];

    public void SetLogs(JArray lines, MoneyTreeLogType type)
    {
        var logs = lines.ToList(line => new MoneyTreeLog(Time: line[0].AsLong(), Gold: line[1].AsInt(), CritRate: line[2].AsInt()));
        var replaced = type switch
        {
            MoneyTreeLogType.Free => CurrentFreeLogs,
            MoneyTreeLogType.Pay => CurrentPayLogs,
            _ => Logs,
        };
        replaced.Clear();
        replaced.AddRange(logs);
        // A whole log is already in Logs at this point; adding it again would double each entry.
        if (replaced != Logs)
            Logs.AddRange(logs);
    }
}
