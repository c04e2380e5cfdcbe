using GameUI;

namespace GameClient;

public sealed class ItemGetWayMaze() : FuncGetWay("Maze")
{
    // TODO(maze): MazeTowerBoard.Show()
    protected override void Open() => ScreenButton.Open("MazeTowerBoard", "Maze");
}
