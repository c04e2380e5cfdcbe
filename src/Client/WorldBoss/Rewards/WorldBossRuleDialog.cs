/*
 * Puts the rules beside the reward tables and hides the current reward when there is none.
 */
namespace GameUI;

public sealed class WorldBossRuleDialog : BossRewardDialog
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_WorldBossRule, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/WorldBoss/WorldBossRuleDialog"]);

    public SceneObject goNowReward;
    public Text txtRule;

    public static void Show() => UI.Dialog.ShowUI<WorldBossRuleDialog>(ThisInfo);

    public override void SetData()
    {
        // Set before the base call, which returns early when there is no field.
        txtRule.Value = Client.WorldBoss.GetFunc().Rule;
        base.SetData();
    }

    public override void SetListData(BossReward? reward)
    {
        goNowReward.Active = reward != null;
        base.SetListData(reward);
    }
}
