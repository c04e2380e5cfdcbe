namespace GameClient;

/// <summary>The counters that all carnival tasks of one day share.</summary>
public sealed class CarnivalTaskInfoStat(ActivityInfo activity) : ActivityTaskStat(activity)
{
    public int carnivalActivityID;
    public int day;

    /// <summary>The id of the sub-activity.</summary>
    public int index;
    public int taskId;

    public override Dictionary<string, long> Root => Client.Carnival.StatsOf(day);

    public void InitInfo(int carnivalID, int day, int index, int taskid)
    {
        carnivalActivityID = carnivalID;
        this.day = day;
        this.index = index;
        taskId = taskid;
    }

    protected override void Report(string key, long value) => TaskStats.Report("Carnival", "SetTaskStat", [carnivalActivityID, day, key], value);
}
