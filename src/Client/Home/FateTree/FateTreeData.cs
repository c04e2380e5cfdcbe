namespace GameClient;

/// <summary>A level of the tree. The same row prices planting at that seed level.</summary>
public class FateTreeData(SqliteDataReader reader) : HomeBuildingLvlData(reader)
{
    /// <summary>How many waterings a seed of this level needs.</summary>
    public readonly int GrowValue = reader.GetValue<int>("GrowValue");
    public readonly int GridAmount = reader.GetValue<int>("GridAmount");
    public readonly ItemAmount SeedItem = new(reader.GetValue<int>("SeedItem"), reader.GetValue<int>("SeedAmount"));
}
