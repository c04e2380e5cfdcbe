/*
 * Leads to the immortal tasks; its mark needs a guild, the unlocked function and a task in the
 * list that rewards this item.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayImmortalTask(ItemData data) : FuncGetWay("ImmortalTask")
{
    public readonly ItemData Data = data;

    public override bool ShowGreenPoint() =>
        Client.Me.Guild != null && Func is { Unlocked: true }
        && Client.ImmortalTask.GetTaskInfoList().Exists(task => task.RewardList.Exists(reward => reward.Data == Data));

    protected override void Open() => ImmortalTaskBoard.Show();
}
