namespace GameClient;

/// <summary>What a range of ranks receives when the activity ends.</summary>
public sealed class LimitHeroRankRewardInfo(JArray json)
{
    /// <summary>The label of the range.</summary>
    public readonly string ranking = json[0].AsString();
    public readonly List<ItemAmount> rewardList = ItemAmount.ReadAmounts(json[1].AsArray());
}
