using GameUI;

namespace GameClient;

public sealed class ItemGetWayImmortalTask() : FuncGetWay("ImmortalTask")
{
    // TODO(dispatch): ImmortalTaskBoard.Show(); take the item as Data, and show the green dot while the player is in a guild, the function is unlocked and a current task rewards the item
    protected override void Open() => ScreenButton.Open("ImmortalTaskBoard", "ImmortalTask");
}
