namespace GameClient;

/// <summary>Met once a story talk has ended.</summary>
public sealed class TaskTalkChecker() : CountingChecker(EventEnum.Task_Talk)
{
    protected override string StatKey => "IsTalked";

    protected override int Amount(EventEnum eventType, object[] args) => TaskGoal - TaskProgress;
}
