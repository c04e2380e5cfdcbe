namespace GameClient;

/// <summary>Counts the gold that the player is given, and what grows by itself between two online ticks.</summary>
public sealed class GatherGoldChecker() : CountingChecker(EventEnum.System_ClientInited, EventEnum.Player_GoldSet, EventEnum.System_OnlineTime)
{
    /// <summary>The gold that has been counted up to; 0 before the first event.</summary>
    long lastValue;

    protected override int Amount(EventEnum eventType, object[] args)
    {
        var gold = Client.Me.Gold.NowValue;
        if (lastValue == 0)
            lastValue = gold;
        var gain = eventType switch
        {
            EventEnum.System_OnlineTime => gold - lastValue,
            EventEnum.Player_GoldSet when args is [long old, long now, ..] => now - old,
            _ => 0,
        };
        if (gain > 0)
            lastValue = gold;
        return int.CreateSaturating(gain);
    }
}
