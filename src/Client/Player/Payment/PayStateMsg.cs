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
}
