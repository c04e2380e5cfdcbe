/*
 * Draws one chest by its state and answers a tap. A Doing chest lists its rewards, a Rewarded one
 * says so, and a Completed one is claimed through PackageRewardItem if the rewards fit; OnOpened
 * then shows them and redraws the row.
 */
namespace GameUI;

/// <summary>A chest. A tap opens it when the score is reached, and shows what it holds before.</summary>
public sealed class LimitHeroRewardItem : ListCell<PackageRewardItem?>, IPointerClick
{
    public SceneObject goNormal;
    public SceneObject goOpen;
    public SceneObject goOpenEffect;

    /// <summary>Shakes the chest while it can be opened.</summary>
    public Sway aniOpen;
    public Image imgNormal;
    public Image imgOpen;
    public Text txtScore;

    public override void RefreshData()
    {
        if (info is null)
            return;
        Object.Name = $"{info.ID}";
        txtScore.Value = $"{info.Score:#,0}";
        imgNormal.Sprite = AtlasManager.GetSprite(info.SpriteNormal);
        imgOpen.Sprite = AtlasManager.GetSprite(info.SpriteOpen);
        // Both follow CanGetReward, so they end when the row is redrawn after the claim.
        goOpenEffect.Active = aniOpen.Active = info.CanGetReward;
        goOpen.Active = info.State == RewardState.Rewarded;
        goNormal.Active = !goOpen.Active;
    }

    public void OnPointerClick(PointerEvent e)
    {
        switch (info?.State)
        {
            case RewardState.Doing:
                TaskRewardListDialog.Show("奖励", info.GetRewards());
                break;
            case RewardState.Rewarded:
                TextTip.Show("已领取该奖励");
                break;
            // A Completed chest whose rewards do not fit matches no case, so no request goes out.
            case RewardState.Completed when RoomCheck.Fits(info.RewardItems):
                info.GetReward(OnOpened);
                break;
        }
    }

    static void OnOpened(bool success, List<RewardItemInfo>? rewards)
    {
        if (!success)
            return;
        GetItemDialog.Show("奖励物品", rewards!);
        // The board may have closed before the reply; without an instance there is nothing to
        // redraw.
        LimitHeroBoard.instance?.Reward.UpdateInfo();
    }
}
