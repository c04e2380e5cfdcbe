namespace GameClient;

/// <summary>One of the day's waterings of the own tree.</summary>
public class WaterData(SqliteDataReader reader)
{
    public readonly int Num = reader.GetValue<int>("Num");
    public readonly ItemAmount CostItem = new(reader.GetValue<int>("Item_ID"), reader.GetValue<int>("Item_Amout"));

    /// <summary>Seconds to wait after it.</summary>
    public readonly long NextCD = reader.GetValue<int>("CD");
}
