/*
 * Opens LimitHeroBoard and passes the key "LimitHero" to FuncGetWay.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayLimitHero() : FuncGetWay("LimitHero")
{
    protected override void Open() => LimitHeroBoard.Show();
}
