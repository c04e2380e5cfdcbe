namespace GameClient;

/// <summary>Met at exactly the VIP level of the goal.</summary>
public sealed class AtVIPLevelChecker : TaskChecker
{
    const string RewardedKey = "AtVIPLevel";

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Player_VIPLevelUp];
    public override int TaskProgress => Client.Me.VIPLevel == TaskGoal ? TaskGoal : 0;

    public override bool IsShow(TaskInfo taskInfo) => base.IsShow(taskInfo) && TaskProgress >= TaskGoal && GetStat<int>(RewardedKey) != 1;

    /// <summary>Hides all daily tasks of this kind until tomorrow, so that rising a level brings no second gift.</summary>
    public void MarkRewarded() => SetStat(RewardedKey, 1);
}
