namespace GameClient;

/// <summary>The kinds of tasks, which differ in where they are listed and when they reset.</summary>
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
