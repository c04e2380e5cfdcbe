namespace GameClient;

/// <summary>A reward that is the same for all players.</summary>
public class ShareBossReward
{
    public readonly List<ItemAmount> Rewards = [];

    /// <param name="row">The table of another server may not have the columns.</param>
    public ShareBossReward(SqliteDataReader row)
    {
        for (var n = 1; n <= BossReward.Lines; n++)
            if (DbAccess.GetColumnIndex(row, $"Reward{n}_ID") >= 0 && row.GetNullable<int>($"Reward{n}_ID") is { } item)
                Rewards.Add(new(item, row.GetValue<int>($"Reward{n}_Amount")));
    }
}
