namespace GameClient;

/// <summary>The rewards of swept (skipped) fights.</summary>
public class SweepResult
{
    public ExpState MeOldExp;

    /// <summary>One for each fight.</summary>
    public readonly List<GameReward> Rewards = [];
    public readonly List<RewardItemInfo> Extra = [];

    /// <summary>Sums the fights' rewards, without <see cref="Extra"/>.</summary>
    public GameReward GetTotalReward()
    {
        var total = new GameReward();
        foreach (var reward in Rewards)
            total.Add(reward);
        return total;
    }
}
