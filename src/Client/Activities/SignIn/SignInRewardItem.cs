/*
 * Draws one chest and handles a tap on it. SetData takes the chest and must come before
 * RefreshData or a tap, since both rely on info. A tap claims a completed chest, and otherwise
 * says that it was taken or lists its contents.
 */
namespace GameUI;

/// <summary>A chest for a number of signed days.</summary>
public sealed class SignInRewardItem : Component, IPointerClick
{
    public SceneObject goNormal;
    public SceneObject goOpen;
    public SceneObject goOpenEffect;
    public Sway aniOpen;
    public Image imgNormal;
    public Image imgOpen;
    public Text txtScore;

    public SignInRewardData? info { get; private set; }

    public void SetData(SignInRewardData chest)
    {
        info = chest;
        // In a calendar of 30 days, a chest for 30 gets the full-attendance label and one for 25
        // reads "25天". Without a calendar the comparison is false, so the number is shown.
        txtScore.Value = chest.NeedDay >= Client.SignIn.SignInList?.Count ? "满勤奖" : $"{chest.NeedDay}天";
        imgNormal.Sprite = AtlasManager.GetSprite(AtlasManager.UIAtlasMenu, chest.SpriteNormal);
        imgOpen.Sprite = AtlasManager.GetSprite(AtlasManager.UIAtlasMenu, chest.SpriteOpen);
        RefreshData();
    }

    public void RefreshData()
    {
        var state = info!.State;
        goOpenEffect.Active = aniOpen.Active = state == RewardState.Completed;
        goOpen.Active = state == RewardState.Rewarded;
        // A chest that is ready but unclaimed still uses the closed picture; only goOpenEffect and
        // aniOpen set it apart.
        goNormal.Active = !goOpen.Active;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info!.CanGetReward)
            info.GetSignInReward(OnOpened);
        else if (info.State == RewardState.Rewarded)
            TextTip.Show("已领取该奖励");
        else
            TaskRewardListDialog.Show("奖励", info.RewardItems.ConvertAll(item => new RewardItemInfo(item)));
    }

    void OnOpened(bool success, List<RewardItemInfo> rewards)
    {
        GetItemDialog.Show("奖励物品", rewards);
        // The chest may have been destroyed before the reply came.
        if (this)
            RefreshData();
    }
}
