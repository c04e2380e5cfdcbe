/*
 * Hands out one shared instance through Create; Root looks up the dictionary on each access, so a
 * replaced one is used at once.
 */
namespace GameClient;

/// <summary>Counters for the current day.</summary>
public sealed class DailyTaskStat() : ServerTaskStat("Task", "SetDailyTaskStat")
{
    static readonly DailyTaskStat ins = new();

    public override Dictionary<string, long> Root => Client.Task.DailyStatValue;
    public static DailyTaskStat Create() => ins;
}
