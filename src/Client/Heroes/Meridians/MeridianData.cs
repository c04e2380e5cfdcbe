namespace GameClient;

/// <summary>One point of the meridian chart.</summary>
public class MeridianData(SqliteDataReader reader)
{
    public readonly int Rank = reader.GetValue<int>("Rank");

    /// <summary>The point's number within its rank, from 1.</summary>
    public readonly int Level = reader.GetValue<int>("Level");

    /// <summary>The stones that light the point.</summary>
    public readonly int UpgradeStone = reader.GetValue<int>("UpgradeStone");
    public readonly string name = reader.GetNullableString("Name") ?? "";

    /// <summary>From the middle of the chart, y up.</summary>
    public readonly Vector2 pos = Position(reader.GetValue<string>("Position"));

    /// <summary>The name stands to the right of the point instead of below it.</summary>
    public readonly bool isRight = reader.GetValue<int>("IsRight") == 1;

    /// <summary>The price of the next rank. Only the value of a rank's last point counts.</summary>
    public readonly int BreakGold = reader.GetValue<int>("BreakGold");

    static Vector2 Position(string text)
    {
        var parts = text.Replace("\"", "").Split(',');
        return new(Columns.Decimal(parts[0]), Columns.Decimal(parts[1]));
    }
}
