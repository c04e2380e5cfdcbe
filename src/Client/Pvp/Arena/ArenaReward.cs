/*
 * Builds a reward from a database row: gems, gold and arena coins come first, in that order, and
 * the base class then reads the items. A currency is added even when its amount is 0.
 */
namespace GameClient;

/// <summary>What a band of arena places earns each day.</summary>
public class ArenaReward : RankingReward
{
    public ArenaReward(SqliteDataReader reader) : base(reader)
    {
        AddCurrency(ItemType.Gem, "Gem");
        AddCurrency(ItemType.RewardGold, "Gold");
        AddCurrency(ItemType.ArenaCoin, "ArenaCoin");
        ReadItems(reader, 2);

        void AddCurrency(ItemType type, string column) => Items.Add(new(Client.Item.FindItemByType(type)!, reader.GetValue<int>(column)));
    }
}
