using GameUI;

namespace GameClient;

public sealed class ItemGetWayRingTask() : FuncGetWay("RingTask")
{
    // TODO(ringtasks): RingTaskBoard.Show(); take the item as Data, and show the green dot while one of the module's reward lists holds it
    protected override void Open() => ScreenButton.Open("RingTaskBoard", "RingTask");
}
