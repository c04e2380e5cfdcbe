namespace GameUI;

public static class PayStateMsg
{
    /// <summary>Tells the player why an order can't be paid.</summary>
    public static void ShowState(PayState state)
    {
        var reason = state switch
        {
            PayState.NotEnabled => "支付功能未开启",
            PayState.IsPaying => "正在支付中...",
            PayState.NotAvaliable => "不满足订单条件",
            _ => null,
        };
        if (reason != null)
            TextTip.Show(reason);
    }

    /// <summary>Offers to ask for the goods again when the server has not seen the payment yet. Nothing is paid a second time.</summary>
    internal static void OfferRetry(string deed, Action retry) =>
        NoticeTip.Ask($"未查询到相应订单，请稍后重试！\n如果{deed}成功但未到账，请联系客服！", "重试", retry);
}
