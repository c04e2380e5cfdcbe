namespace GameClient;

/// <summary>A reward that is the same for all players.</summary>
public class ShareBossReward
{
    public readonly List<ItemAmount> Rewards = [];

    public ShareBossReward(SqliteDataReader row)
    {
        for (var n = 1; n <= BossReward.Lines; n++)
            if (row.GetNullable<int>($"Reward{n}_ID") is { } item)
                Rewards.Add(new(item, row.GetValue<int>($"Reward{n}_Amount")));
    }
}
