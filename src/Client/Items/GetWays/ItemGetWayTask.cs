/*
 * Opens TaskDialog on the tab that suits its TaskMode.
 */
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

    /// <summary>
    /// A mode other than AchieveTask lands on the daily tab, even one that takes its name from the
    /// base class.
    /// </summary>
    protected override void Open() =>
        TaskDialog.Show(Mode == TaskMode.AchieveTask ? TaskDialog.AchieveTab : TaskDialog.DailyTab, isEnterFromAdv: false);
}
