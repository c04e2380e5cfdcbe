/*
 * Ties an activity task to the carnival through a CarnivalTaskInfoStat, which holds the ids that
 * address the task and its counters.
 */
namespace GameClient;

public sealed class CarnivalTaskInfo : ActivityTaskInfo
{
    public CarnivalTaskInfo(ActivityInfo activity, TaskData data, int carnivalActivityID, int day, int index, int taskId) : base(activity, data)
    {
        // CreateChecker must have run by now, as the stat it made receives its ids only here.
        if (TaskChecker.TaskStat is CarnivalTaskInfoStat stat)
            stat.InitInfo(carnivalActivityID, day, index, taskId);
        else
            Log.Error("TaskStat not a CarnivalTaskInfoStat ");
    }

    CarnivalTaskInfoStat Stat => (CarnivalTaskInfoStat)TaskChecker.TaskStat;

    public override (string Module, JArray Arguments) Address => ("Carnival", [Stat.carnivalActivityID, Stat.day, Stat.index, Stat.taskId]);

    public override void CreateChecker() => TaskChecker = NewChecker(new CarnivalTaskInfoStat(Activity));

    protected override void Announce()
    {
        base.Announce();
        // Keeps the count current between replies; UpdateActivityTask counts it afresh.
        if (Client.Carnival.Activity is { } carnival)
            carnival.TaskProgress++;
    }
}
