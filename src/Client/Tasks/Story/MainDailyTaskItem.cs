namespace GameUI;

/// <summary>The daily task in the main screen's task panel.</summary>
public sealed class MainDailyTaskItem : Component
{
    public Text txtTaskName;
    public TextEx txtExTaskGoal;

    public void SetItemData(TaskInfo task)
    {
        txtTaskName.Value = TaskLine.Title(task.Data.Name);
        txtExTaskGoal.mContent = TaskLine.Goal(task);
    }
}
