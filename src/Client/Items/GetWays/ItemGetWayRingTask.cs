namespace GameClient;

public sealed class ItemGetWayRingTask() : FuncGetWay("RingTask", "RingTaskBoard");
