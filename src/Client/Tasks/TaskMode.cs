namespace GameClient;

/// <summary>The kinds of tasks, by where they stand and when they begin anew.</summary>
public enum TaskMode
{
    NormalTask = 1,
    DailyTask,
    ActivityTask,
    ActivityDailyTask,
    CarnivalTask,
    AchieveTask,
    MazeTower = 8,
}
