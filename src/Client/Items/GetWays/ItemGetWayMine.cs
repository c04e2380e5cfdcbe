using GameUI;

namespace GameClient;

public sealed class ItemGetWayMine() : FuncGetWay("Mine")
{
    // TODO(mine): MineBoard.Show()
    protected override void Open() => ScreenButton.Open("MineBoard", "Mine");
}
