/*
 * Opens WorldBossBoard and passes the key "WorldBoss" to FuncGetWay.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayWorldBoss() : FuncGetWay("WorldBoss")
{
    protected override void Open() => WorldBossBoard.Show();
}
