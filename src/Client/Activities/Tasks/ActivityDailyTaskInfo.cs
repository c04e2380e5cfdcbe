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

    public override void Enable()
    {
        if (!IsEnabled)
            Client.EventMgr.AddListener(EventEnum.System_OverDay, OnOverDay);
        base.Enable();
    }

    public override void Disable()
    {
        if (IsEnabled)
            Client.EventMgr.RemoveListener(EventEnum.System_OverDay, OnOverDay);
        base.Disable();
    }

    public override void SetState(TaskState state)
    {
        base.SetState(state);
        IsRewarded = state == TaskState.Rewarded;
    }

    internal void RestoreState() => SetState(IsRewarded ? TaskState.Rewarded : TaskState.Locked);

    void OnOverDay(EventEnum type, object[] args)
    {
        // The day's values are empty, unless another task of the activity has counted something since the day began.
        Activity.DailyStatValue.Clear();
        TaskStats.Read(Activity.Today("Stat"), Activity.DailyStatValue);
        RestoreState();
        CheckState();
    }
}
