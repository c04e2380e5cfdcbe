/*
 * Keeps a daily task's claimed flag among the activity's values for today, and counts with the
 * daily counters. BeginDay restores the state from that flag and then checks the task again.
 */
namespace GameClient;

/// <summary>An activity's task that begins anew each day.</summary>
public sealed class ActivityDailyTaskInfo(ActivityInfo activity, TaskData data) : ActivityTaskInfo(activity, data)
{
    /// <summary>Today's reward has been taken.</summary>
    public bool IsRewarded
    {
        get => Activity.Today("Reward")[$"{Data.ID}"].OptBool(false);
        set => Activity.Today("Reward")[$"{Data.ID}"] = value;
    }

    public override void CreateChecker() => TaskChecker = NewChecker(new ActivityDailyTaskStat(Activity));

    public override void SetState(TaskState state)
    {
        base.SetState(state);
        // Each state other than Rewarded writes false, so the flag follows the state both ways.
        IsRewarded = state == TaskState.Rewarded;
    }

    internal void RestoreState() => SetState(IsRewarded ? TaskState.Rewarded : TaskState.Locked);

    internal void BeginDay()
    {
        if (!IsEnabled)
            return;
        // Restoring comes first: without a flag for today, a task rewarded earlier goes back to
        // Locked before CheckState judges it.
        RestoreState();
        CheckState();
    }
}
