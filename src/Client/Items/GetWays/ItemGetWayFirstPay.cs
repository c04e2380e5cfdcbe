using GameUI;

namespace GameClient;

public sealed class ItemGetWayFirstPay() : FuncGetWay("Activity.FirstPay")
{
    // TODO(activities): FirstRechargeDialog.Show()
    protected override void Open() => ScreenButton.Open("FirstRechargeDialog", "Activity.FirstPay");
}
