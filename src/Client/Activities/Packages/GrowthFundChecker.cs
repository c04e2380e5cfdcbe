using GameUI;

namespace GameClient;

/// <summary>Sells the growth fund. The tasks that pay it out name this one as the task before them.</summary>
public class GrowthFundChecker() : PurchaseChecker(OrderType.GrowthFund, "RequestGrowthFundOrder")
{
    public GrowthFundState GetGrowthFundState() => (GrowthFundState)State;

    public void Buy()
    {
        if (GetGrowthFundState() == GrowthFundState.CanBuy)
            Pay(PayCallback);
        else
            GiftPackagePayStateMsg.ShowState(State);
    }

    /// <param name="onDone">Whether it went well, and whether the server has seen the payment.</param>
    public void Pay(Action<bool, bool>? onDone) => Purchase(() => Client.Activity.GetGrowthFundReward(onDone), () => onDone?.Invoke(false, false));

    public void PayCallback(bool ret, bool reward)
    {
        if (!ret)
            TextTip.Show("购买失败");
        else if (!reward)
            PayStateMsg.OfferRetry("购买", () => Client.Activity.GetGrowthFundReward(PayCallback));
        else
        {
            ActivityBoard.instance?.SetData();
            TextTip.Show("购买成功");
        }
    }
}
