/*
 * Wraps one JSON log record and reads its fields at each access, with a fallback where one is
 * missing. The second constructor writes the same keys, so entries made by the client, as in
 * ModHome.OnChange, read like those made from a record.
 */
namespace GameClient;

/// <summary>A visit to a home, or a help given there.</summary>
public class HomeLog(JObject? json) : IDayLog
{
    /// <summary>
    /// A null record becomes an empty one, which reads as type Unknown and time 0 instead of
    /// throwing.
    /// </summary>
    readonly JObject json = json ?? new();

    public HomeLog(string playerID, HomeLogType type, long time) : this(new() { ["PlayerID"] = playerID, ["Time"] = time, ["Type"] = (int)type }) { }

    public HomeLogType Type => json["Type"].OptEnum(HomeLogType.Unknown);
    public long Time => json["Time"].OptLong(0);
    public string PlayerID => json["PlayerID"].OptString();

    /// <summary>The client's own entries carry no name, because they are always about the player or a friend.</summary>
    public string NickName => json["Nickname"].GetString()
        ?? (PlayerID == Client.Me.PlayerID ? Client.Me.Nickname : Client.Friend[PlayerID]?.Nickname ?? "");

    public string GetDescription() => GetDescription(Type);
    /// <summary>
    /// The color is ignored, because the description gives the name a fixed dark green.
    /// </summary>
    string IDayLog.GetDescription(string color) => GetDescription();

    /// <summary>
    /// The wording follows the argument and not the entry's own Type, so a caller can pass another
    /// type. A type without a text leaves the name alone.
    /// </summary>
    public string GetDescription(HomeLogType type) => Colored.DarkGreen(PlayerText.Line(NickName)) + type switch
    {
        HomeLogType.Pass => "路过，随手摘下了一朵小花。",
        HomeLogType.Sweep => "帮你打扫了，清洁度又增加了 ~",
        HomeLogType.ChestSpeed => "帮你加速了天鉴",
        HomeLogType.Watering => "帮你浇水了，结缘树长高了一点 ~",
        _ => "",
    };

    public string GetPlayerName(string color) => Player(color);
    public string Player(string color) => AddColor(PlayerText.Line(NickName), color);
    /// <summary>
    /// Expects the color without its leading #, which is added here. An empty or null value gives
    /// an empty string and not a pair of tags around nothing.
    /// </summary>
    public static string AddColor(string? value, string color) => string.IsNullOrEmpty(value) ? "" : $"<color=#{color}>{value}</color>";
}
