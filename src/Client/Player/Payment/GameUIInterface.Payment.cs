namespace GameUI;

public partial class GameUIInterface
{
    /// <summary>Pays the gem order or card that is offered at this price.</summary>
    public void PayOrder(int price)
    {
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
            ShowRechargeMissing(PayCallback);
    }

    internal static void ShowRecharged()
    {
        TextTip.Show("充值成功！");
        AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
    }

    /// <summary>Offers to ask for the goods again; nothing is paid a second time.</summary>
    internal static void ShowRechargeMissing(Action<bool, bool> onDone) =>
        NoticeTip.Ask("未查询到相应订单，请稍后重试！\n如果充值成功但未到账，请联系客服！", "重试", () => Client.IAP.GetReward(onDone));
}
