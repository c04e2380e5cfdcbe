/*
 * Opens MazeTowerBoard and passes the key "Maze" to FuncGetWay.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayMaze() : FuncGetWay("Maze")
{
    protected override void Open() => MazeTowerBoard.Show();
}
