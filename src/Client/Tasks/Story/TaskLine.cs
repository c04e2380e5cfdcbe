namespace GameUI;

/// <summary>The title and the goal line of a task, as the small task widgets show them.</summary>
static class TaskLine
{
    static readonly string[] txtCompeletes = ["未完成", "[00FF00FF][u]已完成[/u][-]"];

    public static string Title(string name) => $"【{name}】";
    public static string Goal(MainTaskInfo task) => $"{task.CurTaskData.GoalDesc}（{txtCompeletes[task.IsCompleted ? 1 : 0]}）";
    public static string Goal(TaskInfo task) => $"{task.Data.Description}（{(task.CanGetReward ? txtCompeletes[1] : task.ProgressStr)}）";
}
