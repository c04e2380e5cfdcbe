/*
 * Fills one row with the label of a rank range and its rewards. A loop list enters through
 * OnSetItemData, while LimitRankRewardDialog calls SetItemData on its fixed rows.
 */
namespace GameUI;

/// <summary>A range of ranks and its rewards.</summary>
public sealed class LimitHeroRankRewardItem : BaseLoopListItem
{
    public Text txtRank;
    public LoopListContent loopListContent;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        SetItemData((LimitHeroRankRewardInfo)obj!);
    }

    public void SetItemData(LimitHeroRankRewardInfo info)
    {
        txtRank.Value = info.ranking;
        loopListContent.setData(info.rewardList.ConvertAll(item => new RewardItemInfo(item)), false);
    }
}
