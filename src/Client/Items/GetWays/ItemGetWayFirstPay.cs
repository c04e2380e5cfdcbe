/*
 * Leads to the first recharge dialog, with the function's own name and icon.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayFirstPay() : FuncGetWay("Activity.FirstPay")
{
    protected override void Open() => FirstRechargeDialog.Show();
}
