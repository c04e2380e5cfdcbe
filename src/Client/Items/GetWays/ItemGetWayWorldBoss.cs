namespace GameClient;

public sealed class ItemGetWayWorldBoss() : FuncGetWay("WorldBoss", "WorldBossBoard");
