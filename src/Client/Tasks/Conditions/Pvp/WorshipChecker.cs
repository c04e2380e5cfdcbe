namespace GameClient;

/// <summary>Only those above the player can be worshipped, so the first of the arena need not.</summary>
public sealed class WorshipChecker() : CountingChecker(EventEnum.Achieve_Worship, EventEnum.System_OnlineTime)
{
    protected override int Amount(EventEnum eventType, object[] args) =>
        eventType == EventEnum.Achieve_Worship || Client.Arena.Ranking == 1 && TaskProgress < TaskGoal ? 1 : 0;
}
