/*
 * Reads one gift entry from JSON on demand, with a fallback for missing fields. GetDescription
 * picks the sentence by Type and fills it with the coloured player, count and item name.
 */
namespace GameClient;

/// <summary>A gift that the player has given or received. Logs sort newest first.</summary>
public class FriendLog(JObject? json) : IDayLog, IComparable
{
    /// <summary>
    /// A null entry becomes an empty object, which reads as a received gift at time 0.
    /// </summary>
    readonly JObject json = json ?? [];

    public FriendLogType Type => json["Self"].OptBool(false) ? FriendLogType.SendFavor : FriendLogType.ReceivedFavor;
    public long Time => json["Time"].OptLong(0);

    public string GetDescription(string color) => Type == FriendLogType.SendFavor
        ? $"我向 {Player(color)} 赠送了 {Count(color)} 个 {GiftName(color)}"
        : $"{Player(color)} 向我赠送了 {Count(color)} 个 {GiftName(color)}";

    public string Player(string color) => AddColor(PlayerText.Line(json["Player"].OptString()), color);
    public string Count(string color) => AddColor(json["Count"].GetValue(), color);
    public string GiftName(string color) => AddColor(Client.Item[json["Type"].OptInt(0)]?.Name, color);

    /// <summary>
    /// The colour comes without "#", which is added here. A missing value gives plain "" with no
    /// colour around it.
    /// </summary>
    public static string AddColor(object? value, string color) => value is null or "" ? "" : $"<color=#{color}>{value}</color>";

    /// <summary>
    /// The other log's time comes first in the comparison, so a log of time 200 sorts before one of
    /// time 100. Null throws, too.
    /// </summary>
    public int CompareTo(object? other) =>
        other is FriendLog log ? log.Time.CompareTo(Time) : throw new NotImplementedException("A log compares only with logs.");
}
