namespace GameClient;

public sealed class ItemGetWayMine() : FuncGetWay("Mine", "MineBoard");
