/*
 * Logs a missing task, then still hands it to the base row.
 */
namespace GameUI;

public sealed class CarnivalTaskItem : ActivityTaskItem
{
    public override void SetItemData(TaskInfo? task)
    {
        if (task is null)
            Log.Error("获取开服狂欢任务信息出错！");
        base.SetItemData(task);
    }
}
