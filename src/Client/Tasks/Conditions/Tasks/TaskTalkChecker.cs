namespace GameClient;

/// <summary>Met once a story talk has ended.</summary>
public sealed class TaskTalkChecker() : CountingChecker(EventEnum.Task_Talk)
{
    internal const string Heard = "IsTalked";

    protected override string StatKey => Heard;

    protected override int Amount(EventEnum eventType, object[] args) => TaskGoal - TaskProgress;
}
