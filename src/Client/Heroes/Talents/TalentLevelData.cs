namespace GameClient;

/// <summary>The strength and the price of a talent of one rating at one level.</summary>
public class TalentLevelData(SqliteDataReader reader)
{
    public readonly int Rating = reader.GetValue<int>("Rating");
    public readonly int Level = reader.GetValue<int>("Level");

    /// <summary>The rating's factor on the talent's bonus.</summary>
    public readonly float RkRatio = Ratio(reader, "Rkratio");

    /// <summary>The level's factor on the talent's bonus.</summary>
    public readonly float LvRatio = Ratio(reader, "Lvratio");

    /// <summary>The powder that the next level costs.</summary>
    public readonly int Upgrade = reader.GetValue<int>("Upgrade");

    /// <summary>The powder that counts as spent on reaching this level.</summary>
    public readonly int Total = reader.GetValue<int>("Total");
    public readonly SpriteData Frame = Client.Icon[reader.GetValue<int>("Frame")];

    /// <summary>The column may hold numbers or text.</summary>
    static float Ratio(SqliteDataReader reader, string column) =>
        Convert.ToSingle(reader.GetValue(column));
}
