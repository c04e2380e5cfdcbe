/*
 * Pays for the rows of Task that are achievements, with counts and claims kept under Achieve in
 * State. SetAchieveStat stores the reported counts, while GetAchieveReward relies on RequireGoal
 * of the base class for the goal. Its checks all come before TakeOnce, so a refused step is not
 * marked as claimed.
 */
using Server.Game;

namespace Server.Modules;

sealed class AchieveModule : GoalModule
{
    const int AchieveTask = 6;

    JsonObject Stat => Me.State.Object("Achieve").Object("Stat");
    JsonObject Rewarded => Me.State.Object("Achieve").Object("Reward");

    /// <summary>The first step of each chain is rewarded.</summary>
    protected internal override void OnGrown()
    {
        // Finds the first steps backwards: these rows require another one, and the required row
        // that itself requires none begins the chain. An achievement that stands alone is
        // therefore not rewarded here.
        var steps = Tables["Task"].Where(task => task.Int("TaskMode") == AchieveTask && task.Has("RequireTask"));
        foreach (var first in steps.Select(step => Tables["Task"].Find(step.Int("RequireTask"))!).Where(step => !step.Has("RequireTask")))
        {
            Stat[first.Text("TaskType")] = first.Int("TaskGoal");
            Rewarded[first.Key] = true;
        }
    }

    public void SetAchieveStat(string name, long value) => Stat[name] = value;

    /// <summary>The steps of a chain may be claimed in any order once their goals are reached.</summary>
    public object?[] GetAchieveReward(int task)
    {
        var row = Tables["Task"].Find(task);
        if (row is null || row.Int("TaskMode") != AchieveTask)
            Fail(Code.BadRequest);
        if (Me.Level < row.Int("RequireLevel"))
            Fail(Code.NotYet);
        RequireGoal(row);
        TakeOnce(Rewarded, row.Key);
        Give(row.Pairs());
        return [Changes()];
    }
}
