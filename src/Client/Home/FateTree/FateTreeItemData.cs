namespace GameClient;

/// <summary>An item that can grow on the tree.</summary>
public class FateTreeItemData(SqliteDataReader reader)
{
    public const int SeedLevels = 5;

    public readonly int ItemID = reader.GetValue<int>("ItemID");

    /// <summary>How much grows at each seed level; 0 means that it can't be planted there.</summary>
    public readonly List<int> ItemAmout = [.. Enumerable.Range(1, SeedLevels).Select(level => reader.GetValue<int>($"Amout_{level}"))];

    public ItemAmount GetItemAmountByLevel(int level) => new(ItemID, ItemAmout[level - 1]);

    /// <summary>The lowest seed level with this amount, or 0.</summary>
    public int GetLevelByAmount(int amount) => ItemAmout.IndexOf(amount) + 1;
}
