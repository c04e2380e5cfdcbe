/*
 * Draws a task's chest by its state and answers taps on it. InitData stores the task, so an
 * override must call the base; Refresh does nothing before that. A tap explains, previews or
 * claims according to the state, and a successful claim ends in OnClaimed, which shows the rewards
 * and redraws the chest.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A chest that holds the reward of a task. A tap previews or claims it.</summary>
public abstract class BossChest : Component, IPointerClick, IWorth
{
    public SceneObject? goNormal;
    public SceneObject? goOpen;
    public SceneObject? goOpenEffect;

    /// <summary>Shakes the chest while it can be claimed.</summary>
    public Sway? aniOpen;

    TaskInfo? info;

    FirstChoice.Worth? IWorth.Worth => FirstChoice.OfChest(info);

    /// <param name="maxScore">The goal of the last chest of the row.</param>
    public virtual void InitData(TaskInfo info, float maxScore) => this.info = info;

    public void Refresh()
    {
        if (info == null)
            return;
        if (goOpenEffect)
            goOpenEffect.Active = info.CanGetReward;
        if (aniOpen)
        {
            aniOpen.Active = info.CanGetReward;
            // The shaking may stop at a tilt, so the chest is set upright again.
            if (!info.CanGetReward)
                aniOpen.Place.LocalRotation = Quaternion.Identity;
        }
        if (goNormal)
            goNormal.Active = info.State != TaskState.Rewarded;
        if (goOpen)
            goOpen.Active = info.State == TaskState.Rewarded;
    }

    public void OnPointerClick(PointerEvent e)
    {
        // Without a task no case matches and the tap does nothing.
        switch (info?.State)
        {
            case TaskState.Locked:
                TextTip.Show("任务尚未开启");
                break;
            case TaskState.Doing:
                GetItemPreviewDialog.Show("奖励预览", info.Data.RewardList, UI.Dialog.CloseUI, cancelText: "取消");
                break;
            // Must precede the plain Completed case, so that a full bag stops the claim.
            case TaskState.Completed when !Client.Bag.IsBagRoomsEnough(info.Data.RewardList):
                RoomCheck.ShowNoRoom();
                break;
            case TaskState.Completed:
                info.GetReward(OnClaimed);
                break;
            case TaskState.Rewarded:
                TextTip.Show("已领取该奖励");
                break;
        }
    }

    void OnClaimed(bool success, List<RewardItemInfo>? rewards)
    {
        if (!success)
            return;
        GetItemDialog.Show("任务完成", rewards!, "恭喜你完成任务并获得以下奖励");
        // The chest may be gone when the reply comes; the rewards are shown even so.
        if (this)
            Refresh();
    }
}
