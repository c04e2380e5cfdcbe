/*
 * Fills the recharge page in two independent steps. UpdateListData chooses the layout with or
 * without first-recharge gifts and refills the order list of that layout. UpdateBuffInfo draws the
 * buffs of the current VIP level, and DiamondDialog calls it with each refresh of the VIP
 * progress.
 */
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
        var task = Client.Activity.GetActivityByType(ActivityType.FirstPay)?.TaskList.Values.FirstOrDefault();
        // A missing task means no offer; a task in any state but Locked and Rewarded keeps it
        // open.
        var isFirst = task is { State: not (TaskState.Locked or TaskState.Rewarded) };
        firstRechargeContent.Active = isFirst;
        fullContent.Active = !isFirst;
        if (isFirst)
            firstRewardList.setData(task!.Data.RewardList.ConvertAll(reward => new RewardItemInfo(reward)));
        UpdateDiamondList(isFirst ? diamondList : fullDiamondList);
    }

    public void UpdateDiamondList(LoopListContent list) => list.Refill(Client.IAP.GetOrderList());

    public void UpdateBuffInfo()
    {
        var buffs = Client.Me.VIPLevel.Data.Buffs;
        goBuffs.Active = buffs.Count > 0 && Client.Buff.GetVipBuffFunc() is { Unlocked: true };
        goNoBuffTip.Active = !goBuffs.Active;
        // Icons are added when short and otherwise reused: with 3 icons and 2 buffs, the third is
        // hidden below.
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
