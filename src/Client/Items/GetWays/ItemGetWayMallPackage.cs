using GameUI;

namespace GameClient;

public sealed class ItemGetWayMallPackage() : FuncGetWay("Activity.MallPackage")
{
    // TODO(shops): MallPackageShopBoard.Show()
    protected override void Open() => ScreenButton.Open("MallPackageShopBoard", "Activity.MallPackage");
}
