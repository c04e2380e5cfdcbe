/*
 * Stores an activity's counters and reports each one set through SetStat. A subclass can swap the
 * dictionary with Root and the destination with Report.
 */
namespace GameClient;

/// <summary>The counters that last as long as their activity.</summary>
public class ActivityTaskStat(ActivityInfo activity) : ITaskStat
{
    public readonly ActivityInfo Activity = activity;

    public virtual Dictionary<string, long> Root => Activity.StatValue;

    /// <summary>
    /// A missing key gives 0 and not null.
    /// </summary>
    public long? GetStat(string key) => Root.GetValueOrDefault(key);

    public void SetStat(string key, long value)
    {
        Root[key] = value;
        Report(key, value);
    }

    protected virtual void Report(string key, long value) => TaskStats.Report("Activity", "SetTaskStat", [Activity.ID, key], value);
}
