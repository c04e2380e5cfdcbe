/*
 * Takes the tower tasks that are up for display, sorts them by task ID and refills the loop list,
 * with goNoTip shown when there are none. Show opens the dialog only if FuncLock passes the maze's
 * function.
 */
namespace GameUI;

/// <summary>Lists the tasks of the maze tower.</summary>
public sealed class MazeTaskDialog : DialogUI<MazeTaskDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MazeTask, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/MazeChallenge/MazeTaskDialog"]);

    public LoopListContent looplistDaily;
    public SceneObject goNoTip;

    public static void Show()
    {
        if (FuncLock.Pass(Client.Maze.GetFunc()))
            UI.Dialog.ShowUI<MazeTaskDialog>(ThisInfo);
    }

    public override void SetData() => UpdateTask();

    public void UpdateTask()
    {
        List<TaskInfo> tasks = [.. Client.Task.GetDisplayTask(TaskMode.MazeTower).OrderBy(task => task.Data.ID)];
        goNoTip.Active = tasks.Count == 0;
        looplistDaily.Refill(tasks);
    }
}
