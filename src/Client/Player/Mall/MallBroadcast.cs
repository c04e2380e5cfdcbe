namespace GameClient;

/// <summary>A line of a lottery's news: who bought shares or won gems.</summary>
public class MallBroadcast(JObject json, MallType type)
{
    public readonly MallType type = type;

    /// <summary>The coloured name and the verb.</summary>
    public readonly string nickname = type switch
    {
        MallType.One => Name(json) + "购买了",
        MallType.LuckyCat => Name(json) + "获得了",
        _ => "",
    };

    public readonly int amount = json["Amount"].AsInt();
    public readonly long timeStamp = json["Time"].AsLong();

    static string Name(JObject json) => UIData.StrColorLightGreen + PlayerText.Plain(json["Nickname"].OptString("游客")) + UIData.StrColorEnd;
}
