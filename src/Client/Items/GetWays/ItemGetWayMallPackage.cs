namespace GameClient;

public sealed class ItemGetWayMallPackage() : FuncGetWay("Activity.MallPackage", "MallPackageShopBoard");
