namespace GameClient;

/// <summary>An activity's counters of this day.</summary>
public sealed class ActivityDailyTaskStat(ActivityInfo activity) : ActivityTaskStat(activity)
{
    public override Dictionary<string, long> Root => Activity.DailyStatValue;

    protected override void Report(string key, long value)
    {
        // A new version of the activity reads its counters from the daily values.
        Activity.Today("Stat")[key] = value;
        TaskStats.Report("Activity", "SetDailyTaskStat", [Activity.ID, key], value);
    }
}
