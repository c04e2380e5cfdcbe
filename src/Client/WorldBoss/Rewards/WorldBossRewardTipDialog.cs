/*
 * Adds a notice to the reward tables for a player without a reward. The inherited SetData calls
 * SetListData, which switches the notice before the base fills the list.
 */
namespace GameUI;

public sealed class WorldBossRewardTipDialog : BossRewardDialog
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_WorldBossRewardTip, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/WorldBoss/WorldBossRewardTipDialog"]);

    /// <summary>Shown to a player who earns nothing yet.</summary>
    public Text labNowReward;

    public static void Show() => UI.Dialog.ShowUI<WorldBossRewardTipDialog>(ThisInfo);

    public override void SetListData(BossReward? reward)
    {
        labNowReward.Object.Active = reward == null;
        base.SetListData(reward);
    }
}
