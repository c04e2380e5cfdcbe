/*
 * Opens MineBoard and passes the key "Mine" to FuncGetWay.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayMine() : FuncGetWay("Mine")
{
    protected override void Open() => MineBoard.Show();
}
