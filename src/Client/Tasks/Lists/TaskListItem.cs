using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The row of a daily or maze task, with a button that leads to where it is done.</summary>
public sealed class TaskListItem : TaskRow
{
    public Text txtActivity;
    public TaskGoToButton goToButton;
    public Image button;

    public override void OnPointerClick(PointerEvent e)
    {
        if (info != null)
            TaskClaim.Claim(info, GetItemDialog.strContentTips[1], RefreshScreens);
    }

    protected override void ShowState(TaskInfo task)
    {
        var data = task.Data;
        goToButton.SetData(data.GotoViewName, data.GotoViewArgs, data.GotoBtnText);
        txtActivity.Object.Active = data.ScoreGet != 0;
        txtActivity.Value = Colored.DarkGreen($"活跃度+{data.ScoreGet}");
        if (task.State == TaskState.Fail)
            return;

        var isDone = task.State is TaskState.Completed or TaskState.Rewarded;
        labProgress.Value = task.State == TaskState.Locked ? "未开启" : task.ProgressStr;
        labProgress.Place.Parent!.Object.Active = !isDone;
        imgStateTag.Object.Active = isDone;
        imgStateTag.Sprite = Sprite.Find(task.CanGetReward ? "task-claim" : "task-claimed");
        goToButton.Object.Active = !isDone && !string.IsNullOrEmpty(data.GotoViewName);
        button.TakesHits = task.State != TaskState.Locked;

        // The remote control stops at the row to claim its reward, and otherwise only at its button.
        if (Object.Get<FocusItem>() is var row && row)
            row.IsActive = !goToButton.Object.Active;
    }

    static void RefreshScreens()
    {
        TaskDialog.instance?.UpdateTaskInfo();
        MainTaskContent.Refresh();
        MazeTaskDialog.instance?.UpdateTask();
    }
}
