/*
 * Draws one online box and reacts to clicks on it according to its state. OnlineReward calls Init
 * on each update, about once a second, which keeps the countdown running and lets a box turn ready
 * by itself. A click on a ready box claims it, and success leads back through
 * OnlineReward.UpdateShown to a new Init.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A box on the bar of the time spent online.</summary>
public sealed class OnlineRewardItem : Component, IPointerClick, IWorth
{
    public SceneObject goEffect;
    public CommonItemIcon itemIcon;

    /// <summary>It is greyed, with all below it, once the box is taken.</summary>
    public Image img;

    /// <summary>Boxes that can't be taken let the fight show through.</summary>
    public Group look;
    public Text txtTime;

    OnlineRewardInfo? info;

    FirstChoice.Worth? IWorth.Worth => Worth;

    /// <summary>
    /// OnlineReward.FocusReady looks for Golden to find a box to take. An item without info falls
    /// to Aside.
    /// </summary>
    internal FirstChoice.Worth Worth => info?.State switch
    {
        RewardState.Completed => FirstChoice.Worth.Golden,
        RewardState.Rewarded => FirstChoice.Worth.Spent,
        _ => FirstChoice.Worth.Aside,
    };

    public void Init(OnlineRewardInfo? info)
    {
        // Init is repeated with the same info while the clock runs, so the icon is set only when
        // another box comes in.
        if (info != null && info != this.info)
            itemIcon.SetItemIconData(info.Reward.Data, info.Reward.Amount, "");
        this.info = info;
        Refresh();
    }

    public void Refresh()
    {
        // State is computed from the clock, so it is read once here; the grey, the alpha, the
        // effect and the text then agree even if the box turns ready meanwhile.
        if (info is not { State: var state })
            return;
        PlaxoGrey.SetGreyMaterailAll(img, state == RewardState.Rewarded);
        look.Alpha = state == RewardState.Completed ? 1 : .6f;
        goEffect.Active = state == RewardState.Completed;
        txtTime.Value = state switch
        {
            RewardState.Doing => info.GetLeftTimeString(),
            RewardState.Completed => "待领取",
            _ => "已领取",
        };
    }

    public void OnPointerClick(PointerEvent e)
    {
        switch (info?.State)
        {
            case RewardState.Doing:
                TextTip.Show("等时间到了再来领取奖励吧！");
                ItemInfoTipDialog.Show(info.Reward.Data);
                break;
            case RewardState.Rewarded:
                TextTip.Show("已领取该奖励");
                break;
            case RewardState.Completed:
                info.GetReward((success, rewards) =>
                {
                    if (!success)
                        return;
                    GetItemDialog.Show("奖励物品", rewards);
                    OnlineReward.UpdateShown();
                });
                break;
        }
    }
}
