namespace GameClient;

/// <summary>What it costs to turn three gems of a kind into one of the next kind.</summary>
public class GemCompoundData(SqliteDataReader reader)
{
    public const int GemsNeeded = 3;

    public readonly int ItemID = reader.GetValue<int>("ItemID");
    public readonly int StaminaCost = reader.GetValue<int>("Stamina");
    public readonly int GoldCost = reader.GetValue<int>("CoinCost");
    public readonly int NextItemID = reader.GetValue<int>("NextItem");

    /// <summary>Null for the last gem of a line.</summary>
    public ItemData? GetNextItem => Client.Item[NextItemID];
}
