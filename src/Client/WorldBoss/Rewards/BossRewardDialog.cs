namespace GameUI;

/// <summary>Shows what the player's place earns now, and the rewards of all places.</summary>
public abstract class BossRewardDialog : DialogUI
{
    public LoopListContent scrollContent;

    /// <summary>One row for each band of the table.</summary>
    public ArenaRewardItem[] tipReward = [];
    public ArenaRewardItem shareReward;

    /// <param name="reward">Null for a player without a place.</param>
    public virtual void SetListData(BossReward? reward)
    {
        if (reward != null)
            scrollContent.setData(AmountsOf(reward));
    }

    /// <summary>The amounts are those that the server would pay on the current floor.</summary>
    static List<ItemAmount> AmountsOf(BossReward band) =>
        band.Rewards.ConvertAll(reward => new ItemAmount(reward.Data, reward.GetAmount(Client.WorldBoss.GetTodaysField()!)));

    public override void SetData()
    {
        if (Client.WorldBoss.GetTodaysField() is not { } field)
            return;
        SetListData(field.GetNowReward());
        shareReward.SetItemData(field.Data.ShareReward.Rewards, "人人有份");
        shareReward.Object.Active = field.Data.ShareReward.Rewards.Count > 0;
        var first = 1;
        foreach (var (row, band) in tipReward.Zip(field.Data.RewardList))
        {
            row.SetItemData(AmountsOf(band), first == band.Ranking ? $"第{first}名" : $"第{first}至{band.Ranking}名");
            first = band.Ranking + 1;
        }
    }

    public override void HideUI()
    {
        scrollContent.ClearData();
        base.HideUI();
    }
}
