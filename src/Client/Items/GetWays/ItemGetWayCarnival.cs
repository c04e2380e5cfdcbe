/*
 * Leads to the carnival screen, at the day read from the activity's first task.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayCarnival(ActivityInfo activity) : FuncGetWay("Carnival")
{
    public readonly ActivityInfo DroppedActivity = activity;

    public override string GetName() => DroppedActivity.Title;

    protected override void Open()
    {
        // Without tasks, or with another kind of stat, this is null and no day is passed.
        var stat = DroppedActivity.TaskList.Values.FirstOrDefault()?.TaskChecker.TaskStat as CarnivalTaskInfoStat;
        CarnivalActivityBoard.Show(stat is null ? null : Client.Carnival.GetDayActivity(stat.day), DroppedActivity);
    }
}
