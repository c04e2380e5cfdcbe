namespace GameClient;

/// <summary>What fights have brought that were not fought.</summary>
public class SweepResult
{
    public ExpState MeOldExp;

    /// <summary>One for each fight.</summary>
    public readonly List<GameReward> Rewards = [];
    public readonly List<RewardItemInfo> Extra = [];

    /// <summary>Of the fights, without <see cref="Extra"/>.</summary>
    public GameReward GetTotalReward()
    {
        var total = new GameReward();
        foreach (var reward in Rewards)
            total.Add(reward);
        return total;
    }
}
