/*
 * Stores task counts by name, the daily ones in Today and the others in State, and pays a task's
 * pairs after marking its claim in the section it belongs to.
 */
using Server.Game;

namespace Server.Modules;

sealed class TaskModule : Module
{
    public void SetTaskStat(string name, long value) => Me.State.Object("Task").Object("Stat")[name] = value;
    public void SetDailyTaskStat(string name, long value) => Me.Today.Object("DailyTask").Object("Stat")[name] = value;

    /// <summary>For daily, normal and maze tasks alike.</summary>
    public object?[] GetTaskReward(int task)
    {
        // The id's thousands pick the section: 1005 gives 1 and is daily, 8012 gives 8 and is a
        // maze task.
        var tasks = (task / 1000) switch
        {
            1 => Me.Today.Object("DailyTask"),
            8 => Me.State.Object("MazeTower"),
            _ => Me.State.Object("Task"),
        };
        TakeOnce(tasks.Object("Reward"), task.Key());
        Give(Tables["Task"].Find(task)!.Pairs());
        return [Changes()];
    }
}
