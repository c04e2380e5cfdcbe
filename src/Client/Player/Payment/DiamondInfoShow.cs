namespace GameUI;

/// <summary>The recharge page: the orders, the gifts for a first recharge while it is open, and the player's VIP buffs.</summary>
public sealed class DiamondInfoShow : Component
{
    public LoopListContent firstRewardList;
    public LoopListContent diamondList;
    public LoopListContent fullDiamondList;
    public SceneObject goBuffs;
    public SceneObject goNoBuffTip;
    public SceneObject firstRechargeContent;
    public SceneObject fullContent;

    readonly List<BuffIcon> buffItems = [];

    public void UpdateListData()
    {
        // TODO(activities): pass the rewards of the FirstPay activity's first task while that task is neither Locked nor Rewarded
        ShowOrders(firstRewards: null);
        UpdateBuffInfo();
    }

    void ShowOrders(List<ItemAmount>? firstRewards)
    {
        firstRechargeContent.Active = firstRewards != null;
        fullContent.Active = firstRewards == null;
        if (firstRewards != null)
            firstRewardList.setData(firstRewards.ConvertAll(reward => new RewardItemInfo(reward)));
        UpdateDiamondList(firstRewards != null ? diamondList : fullDiamondList);
    }

    public void UpdateDiamondList(LoopListContent list) => list.setData(Client.IAP.GetOrderList());

    public void UpdateBuffInfo()
    {
        var buffs = Client.Me.VIPLevel.Data.Buffs;
        goBuffs.Active = buffs.Count > 0 && Client.Buff.GetVipBuffFunc() is { Unlocked: true };
        goNoBuffTip.Active = !goBuffs.Active;
        while (buffItems.Count < buffs.Count)
            buffItems.Add(BuffIcon.Instantiate(goBuffs.Place));
        for (var i = 0; i < buffItems.Count; i++)
        {
            buffItems[i].Object.Active = i < buffs.Count;
            if (i < buffs.Count)
                buffItems[i].SetData(buffs[i]);
        }
    }
}
