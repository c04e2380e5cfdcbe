/*
 * Uses the VIP level as progress and keeps the task hidden until that level reaches the goal.
 */
namespace GameClient;

public sealed class VIPLevelChecker : TaskChecker
{
    public override int TaskProgress => Client.Me.VIPLevel;
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Player_VIPLevelUp];
    public override bool IsShow(TaskInfo taskInfo) => base.IsShow(taskInfo) && TaskProgress >= TaskGoal;
}
