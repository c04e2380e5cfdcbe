/*
 * Pays an order that is known only by its price and reports the outcome through PayCallback.
 * ShowRecharged also serves DiamondItem, so both ways of paying announce success alike.
 */
namespace GameUI;

public partial class GameUIInterface
{
    /// <summary>Pays the gem order or card that is offered at this price.</summary>
    public void PayOrder(int price)
    {
        // The search covers only orders on offer, so a used-up one counts as missing.
        if (Client.IAP.GetOrderByPrice(price) is not { } order)
            TextTip.Show("该价格的订单不存在");
        else if (order.GetPayState() is var state and not PayState.CanPay)
            PayStateMsg.ShowState(state);
        else
            order.Pay(PayCallback);
    }

    public void PayCallback(bool ret, bool getReward)
    {
        if (!ret)
            TextTip.Show("支付失败");
        else if (getReward)
            ShowRecharged();
        else
            PayStateMsg.OfferRetry("充值", () => Client.IAP.GetReward(PayCallback));
    }

    internal static void ShowRecharged()
    {
        TextTip.Show("充值成功！");
        AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
    }
}
