namespace GameClient;

/// <summary>The score of the daily tasks claimed today. Its tasks are the boxes on the score bar.</summary>
public sealed class DailyScoreGetChecker : TaskChecker, INotShowInTaskListButShowRedPoint
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Task_GetDailyTaskReward];
    public override int TaskProgress => Client.Task.DailyScoreGet;
}
