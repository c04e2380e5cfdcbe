namespace GameClient;

/// <summary>One fight in the player's history on a ladder.</summary>
public abstract class BattleLog(JObject json)
{
    public readonly PlayerInfo Enemy = PlayerInfo.From(json);
    /// <summary>Server seconds. The time also identifies the entry.</summary>
    public readonly long Time = json["Time"].AsLong();
    public readonly bool Win = json["Win"].AsBool();

    public long TimeBefore => Client.System.NowTimeStamp - Time;
}
