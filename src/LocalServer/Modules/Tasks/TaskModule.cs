using Server.Game;

namespace Server.Modules;

/// <summary>Daily, normal and maze tasks.</summary>
sealed class TaskModule : GoalModule
{
    const int NormalTask = 1;
    const int DailyTask = 2;
    const int MazeTask = 8;

    JsonObject Daily => Me.Today.Object("DailyTask");

    /// <summary>Two of the day's tasks are rewarded, which fills the first box, and one waits to be claimed.</summary>
    protected internal override void OnGrown()
    {
        foreach (var task in Tables["Task"].Where(task => task.Int("TaskMode") == DailyTask))
        {
            var type = task.Text("TaskType");
            if (type is "UpgradeHero" or "HeroUpgradeSkill" or "PlayCampaign")
                Daily.Object("Stat")[type] = task.Int("TaskGoal");
            if (type is "UpgradeHero" or "HeroUpgradeSkill")
                Daily.Object("Reward")[task.Key] = true;
        }
    }

    public void SetTaskStat(string name, long value) => Me.State.Object("Task").Object("Stat")[name] = value;
    public void SetDailyTaskStat(string name, long value) => Daily.Object("Stat")[name] = value;

    /// <summary>[changes, the start of the day for which a daily task counts]</summary>
    public object?[] GetTaskReward(int task)
    {
        var row = Tables["Task"].Find(task);
        var tasks = row?.Int("TaskMode") switch
        {
            NormalTask => Me.State.Object("Task"),
            DailyTask => Daily,
            MazeTask => Me.State.Object("MazeTower"),
            _ => null,
        };
        if (row is null || tasks is null)
            Fail(Code.BadRequest);
        if (Me.Level < row.Int("RequireLevel") || row.Text("TaskType") == "DailyScoreGet" && DailyScore() < row.Int("TaskGoal"))
            Fail(Code.NotYet);
        RequireGoal(row);
        TakeOnce(tasks.Object("Reward"), row.Key);
        Give(row.Pairs());
        return [Changes(), Me.Day.Start];
    }

    int DailyScore() => Tables["Task"].Where(task => Daily.Object("Reward")[task.Key].Is()).Sum(task => task.Int("TaskScore"));
}
