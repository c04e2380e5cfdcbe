namespace GameClient;

/// <summary>The price of one of the day's sweeps of the own home.</summary>
public class CleanCostData(SqliteDataReader reader)
{
    public readonly int SweepNum = reader.GetValue<int>("Times");
    public readonly ItemAmount Item = new(reader.GetValue<int>("Item"), reader.GetValue<int>("Amount"));
}
