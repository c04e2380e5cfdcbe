namespace GameClient;

/// <summary>A row that describes one level of a tree that grows. The game has no such table yet.</summary>
public sealed class MoneyTreeLevelData(SqliteDataReader reader)
{
    public readonly int Level = reader.GetValue<int>("Level");
    public readonly int LuckPoint = reader.GetValue<int>("LuckPoint");
    public readonly int DropCoin = reader.GetValue<int>("DropCoin");
    public readonly int MaxRemainCoin = reader.GetValue<int>("MaxRemainCoin");
}
