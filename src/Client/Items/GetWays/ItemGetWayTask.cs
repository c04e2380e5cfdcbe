using GameUI;

namespace GameClient;

public sealed class ItemGetWayTask(TaskMode mode) : FuncGetWay("Task")
{
    public readonly TaskMode Mode = mode;

    public override string GetName() => Mode switch
    {
        TaskMode.AchieveTask => "成就",
        TaskMode.DailyTask => "日常",
        _ => base.GetName(),
    };

    // TODO(tasks): TaskDialog.Show on its second tab for AchieveTask, else on its first
    protected override void Open() => ScreenButton.Open("TaskDialog", "Task");
}
