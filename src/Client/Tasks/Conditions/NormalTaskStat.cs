/*
 * Keeps counters in Client.Task.StatValue and reports them under "Task"; Create hands every caller
 * the same instance.
 */
namespace GameClient;

public sealed class NormalTaskStat() : ServerTaskStat("Task", "SetTaskStat")
{
    static readonly NormalTaskStat ins = new();

    /// <summary>
    /// Read anew on each access, so a replaced dictionary is picked up.
    /// </summary>
    public override Dictionary<string, long> Root => Client.Task.StatValue;
    public static NormalTaskStat Create() => ins;
}
