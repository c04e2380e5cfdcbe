/*
 * Reads a band from a table row that has room for five rewards. Lines without an item ID are
 * skipped, so the list may be shorter.
 */
namespace GameClient;

/// <summary>What a band of damage ranks earns.</summary>
public class BossReward
{
    internal const int Lines = 5;

    /// <summary>The last place of the band.</summary>
    public readonly int Ranking;
    public readonly List<BossRewardItem> Rewards = [];

    public BossReward(SqliteDataReader row)
    {
        Ranking = row.GetValue<int>("Ranking");
        for (var n = 1; n <= Lines; n++)
        {
            if (row.GetNullable<int>($"Reward{n}_ID") is not { } item)
                continue;
            var reward = new BossRewardItem(item, row.GetValue<int>($"Reward{n}_Amount"), row.GetValue<float>($"Reward{n}_Extra"));
            // Set on the item's data, as a mark that this boss gives it.
            reward.Data.GetWayInfo.DroppedInWorldBoss = true;
            Rewards.Add(reward);
        }
    }
}
