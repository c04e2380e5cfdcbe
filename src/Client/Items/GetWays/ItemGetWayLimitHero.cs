namespace GameClient;

public sealed class ItemGetWayLimitHero() : FuncGetWay("LimitHero", "LimitHeroBoard");
