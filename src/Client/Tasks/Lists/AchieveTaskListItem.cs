/*
 * Fills the parts of a task row that achievements add, a progress bar, a count and a mark for
 * finished tasks, and tries to claim the reward on a click.
 */
namespace GameUI;

/// <summary>The row of an achievement, with a bar for its progress.</summary>
public sealed class AchieveTaskListItem : TaskRow
{
    public Slider sliProgress;

    protected override bool FollowsClock => base.FollowsClock || info?.Data.TaskType == "GatherGold";

    public override void OnPointerClick(PointerEvent e)
    {
        if (info != null)
            TaskClaim.Claim(info, contentTip: null);
    }

    protected override void ShowState(TaskInfo task)
    {
        // A goal of 0 leaves the bar as it was; 3 of 12 gives .25.
        if (task.Goal != 0)
            sliProgress.Value = (float)task.Progress / task.Goal;
        labProgress.Value = task.ProgressStr;
        imgStateTag.Object.Active = task.State is TaskState.Completed or TaskState.Rewarded;
    }
}
