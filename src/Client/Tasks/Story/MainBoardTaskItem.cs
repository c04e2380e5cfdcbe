/*
 * Shows a story task's title, type and goal, and rewrites the goal whenever the task's checker
 * reports completion. SetItemData may be called again with another task, since Follow moves the
 * subscription along.
 */
namespace GameUI;

/// <summary>A story task in the main screen's task panel.</summary>
public sealed class MainBoardTaskItem : Component
{
    public Color colMainNameColor;
    public Color colBranchNameColor;
    public Text txtTaskName;
    public Image imgTaskType;
    public TextEx txtExTaskGoal;

    MainTaskInfo? info;

    /// <summary>
    /// Otherwise the checker would keep calling a destroyed row.
    /// </summary>
    protected override void OnDestroyed() => Follow(null);

    public void SetItemData(MainTaskInfo task)
    {
        task.CheckProgress();
        Follow(task);
        var data = task.CurTaskData;
        Object.Name = data.ID;
        txtTaskName.Value = TaskLine.Title(data.Name);
        txtTaskName.Color = data.IsMainTask ? colMainNameColor : colBranchNameColor;
        imgTaskType.Sprite = AtlasManager.GetSprite(AtlasManager.UIAtlasMenu, data.IsMainTask ? "Text_Task_Main" : "Text_Task_Other");
        ShowGoal();
    }

    void Follow(MainTaskInfo? task)
    {
        // Must come before info is replaced, because the old checker is reached only through it.
        if (info?.TaskChecker is { } old)
            old.OnTaskComplete -= ShowGoal;
        info = task;
        if (info?.TaskChecker is { } checker)
            checker.OnTaskComplete += ShowGoal;
    }

    /// <summary>
    /// Runs only after Follow has stored a task, so info is not null here.
    /// </summary>
    void ShowGoal() => txtExTaskGoal.mContent = TaskLine.Goal(info!);
}
