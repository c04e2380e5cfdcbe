/*
 * Ties a task's mark to the tower's mark as the task goes from disabled to enabled.
 */
namespace GameClient;

public class MazeTaskInfo : TaskInfo
{
    public MazeTaskInfo(TaskData data) : base(data) => CreateChecker();

    public override void Enable()
    {
        if (!IsEnabled)
            NotifyMark.SetParentNotify(Client.Task.MazeTowerNotifyMark);
        base.Enable();
    }
}
