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

    /// <summary>Forgotten are also the boxes that all finished tasks fill, the chests that all players have opened, and what a card brings on each day that the player comes.</summary>
    protected internal override void OnNewDay()
    {
        var ended = Me.EndedDay!.Object("DailyTask");
        var claimed = ended.Object("Reward");
        var floor = BossField.OfDay(World, Me.ID, Me.LastCame)?.Floor;
        var tasks = Tables["Task"].Where(task => task.Int("TaskMode") == DailyTask && task.Int("RequireLevel") <= Me.Level).ToList();
        var done = tasks.FindAll(task => claimed[task.Key].Is() || floor >= FloorOf(task) || HasCard(task, Me.LastCame)
            || IsCounted(ended.Object("Stat"), task.Text("TaskType"), task.Text("TaskParam"), task.Int("TaskGoal")));
        var score = done.Sum(task => task.Int("TaskScore"));
        done.AddRange(tasks.Where(task => task.Text("TaskType") == "DailyScoreGet" && task.Int("TaskGoal") <= score));
        Me.Forgotten.AddRange(done.Where(task => !claimed[task.Key].Is()).SelectMany(task => task.Pairs()));
    }

    /// <summary>The floor to which all players together must drive the world boss.</summary>
    static int? FloorOf(Row task) => task.Text("TaskType") == "WorldBossFloor" ? task.Int("TaskGoal") : null;

    /// <summary>The client counts most tasks under their type, and the others under type and parameter.</summary>
    internal static bool IsCounted(JsonObject counts, string type, string param, int goal) =>
        Math.Max(counts[type].Long(), counts[$"{type}_{param}"].Long()) >= goal;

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
