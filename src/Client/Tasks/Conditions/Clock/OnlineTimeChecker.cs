namespace GameClient;

/// <summary>Counts the intervals spent online, up to the goal.</summary>
public sealed class OnlineTimeChecker() : CountingChecker(EventEnum.System_OnlineTime)
{
    protected override int Amount(EventEnum eventType, object[] args) => TaskProgress < TaskGoal ? 1 : 0;
}
