/*
 * Opens MallPackageShopBoard and passes the key "Activity.MallPackage" to FuncGetWay.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayMallPackage() : FuncGetWay("Activity.MallPackage")
{
    protected override void Open() => MallPackageShopBoard.Show();
}
