namespace GameClient;

public sealed class ItemGetWayImmortalTask() : FuncGetWay("ImmortalTask", "ImmortalTaskBoard");
