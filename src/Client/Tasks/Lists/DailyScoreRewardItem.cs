/*
 * Shows one task of the score bar as a box that reacts to the task's state. InitData places it,
 * Refresh switches between the closed, open and glowing looks, and a click previews, refuses or
 * claims the reward.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A box on the score bar. It glows and shakes while it can be opened.</summary>
public sealed class DailyScoreRewardItem : Component, IPointerClick, IWorth
{
    public SceneObject goNormal;
    public SceneObject goOpen;
    public SceneObject goOpenEffect;
    public TweenTurn aniOpen;
    public Text scoreTip;

    public TaskInfo? info { get; private set; }

    FirstChoice.Worth? IWorth.Worth => FirstChoice.OfChest(info);

    /// <summary>Moves the box to its score's place on the bar.</summary>
    public void InitData(TaskInfo task, int maxScore)
    {
        info = task;
        scoreTip.Value = $"{task.Goal}";
        var rect = Object.Rect!;
        // With a maxScore of 100, a goal of 20 gives the anchor .2, and a goal of 100 stands at
        // the bar's end.
        rect.AnchorMin = rect.AnchorMax = new((float)task.Goal / maxScore, .5f);
    }

    public void Refresh()
    {
        if (info == null)
            return;
        goOpenEffect.Active = aniOpen.Active = info.CanGetReward;
        // The shaking may stop at a tilt, so the box is set upright again.
        if (!info.CanGetReward)
            aniOpen.Place.Angles = Vector3.Zero;
        goOpen.Active = info.State == TaskState.Rewarded;
        goNormal.Active = !goOpen.Active;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info is { State: TaskState.Doing })
            GetItemPreviewDialog.Show("奖励预览", info.Data.RewardList, UI.Dialog.CloseUI, cancelText: "取消");
        else if (info is { State: TaskState.Rewarded })
            TextTip.Show("已领取该奖励");
        else if (info != null)
            TaskClaim.Claim(info, GetItemDialog.strContentTips[1]);
    }
}
