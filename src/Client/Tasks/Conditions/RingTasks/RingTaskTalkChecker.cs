namespace GameClient;

/// <summary>Met once the talk of a ring task has ended.</summary>
public sealed class RingTaskTalkChecker() : CountingChecker(EventEnum.RingTask_Talk)
{
    protected override string RequiredFunc => "RingTask";

    protected override int Amount(EventEnum eventType, object[] args) => TaskGoal - TaskProgress;
}
