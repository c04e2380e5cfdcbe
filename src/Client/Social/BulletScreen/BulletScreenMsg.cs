namespace GameClient;

/// <summary>A comment that drifts across a boss fight.</summary>
public class BulletScreenMsg(string playerID, int level, string content, long startTime, int vipLevel, BulletMsgType type)
{
    public string PlayerID = playerID;

    /// <summary>The map id of the campaign stage.</summary>
    public int Level = level;
    public string Content = content;

    /// <summary>Seconds into the fight at which it was written.</summary>
    public long StartTime = startTime;
    public BulletMsgType Type = type;
    public int VipLevel = vipLevel;

    /// <summary>A comment that the player writes now.</summary>
    public BulletScreenMsg(MeInfo me, int level, string content, BulletMsgType type)
        : this(me.PlayerID, level, content, Math.Max(0, Client.BulletScreen.FightSeconds), me.VIPLevel, type) { }

    public BulletScreenMsg(JObject json) : this(
        json["PlayerID"].OptString(),
        json["Level"].OptInt(0),
        json["Content"].OptString(),
        json["StartTime"].OptLong(0),
        json["VipLevel"].OptInt(0),
        json["Type"].OptEnum(BulletMsgType.Campaign)) { }
}
