/*
 * Fills the shared ladder rule dialog with the glory rewards and the player's place, all taken
 * from ModGlory as last loaded.
 */
namespace GameUI;

public sealed class GloryRuleDialog : LadderRuleDialog
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GloryRule, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Glory/GloryRuleDialog"]);

    public static void Show() => UI.Dialog.ShowUI<GloryRuleDialog>(ThisInfo);

    public override void SetData()
    {
        var glory = Client.Glory;
        Fill(glory.GetFunc(), glory.RewardList, glory.GetNowGloryReward(), glory.GetHigherGloryReward(), glory.Ranking, glory.Ranking);
    }
}
