/*
 * Turns the state that blocks a gift package into a short tip on the screen.
 */
namespace GameUI;

public static class GiftPackagePayStateMsg
{
    /// <summary>Tells the player why a gift package can't be bought.</summary>
    public static void ShowState(GiftPackageState state)
    {
        var reason = state switch
        {
            GiftPackageState.Limited => "已到达购买次数上限",
            GiftPackageState.Locked => "活动礼包未开启，暂不可购买",
            GiftPackageState.NoOrder => "该价格无可用的订单",
            GiftPackageState.PayNotEnable => "支付功能未开启",
            GiftPackageState.IsPaying => "正在支付中...",
            _ => null,
        };
        // CanBuy and values without a case give no reason, so nothing is shown.
        if (reason != null)
            TextTip.Show(reason);
    }
}
