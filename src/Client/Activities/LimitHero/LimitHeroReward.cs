/*
 * Lists the held activity's chests, or none without an activity; LimitHeroBoard calls UpdateInfo
 * after asking for their states.
 */
namespace GameUI;

/// <summary>The row of chests.</summary>
public sealed class LimitHeroReward : Component
{
    public LoopListContent lopRewards;

    List<PackageRewardItem> rewardItems = [];

    /// <summary>
    /// DefaultIfEmpty gives 0 without chests, where Max alone would throw.
    /// </summary>
    public int GetMaxScore() => rewardItems.Select(chest => chest.Score).DefaultIfEmpty().Max();

    public void UpdateInfo()
    {
        rewardItems = Client.LimitHero.LimitHeroInfo?.Items ?? [];
        UpdateRewardItems();
    }

    public void UpdateRewardItems() => lopRewards.Refill(rewardItems);
}
