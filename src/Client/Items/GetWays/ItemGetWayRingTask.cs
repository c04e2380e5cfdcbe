/*
 * Opens RingTaskBoard and shows the green dot while this item is among the ring-task rewards.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayRingTask(ItemData data) : FuncGetWay("RingTask")
{
    public readonly ItemData Data = data;

    public override bool ShowGreenPoint() => Client.RingTask.Rewards.Values.Any(rewards => rewards.Exists(reward => reward.Data == Data));

    protected override void Open() => RingTaskBoard.Show();
}
