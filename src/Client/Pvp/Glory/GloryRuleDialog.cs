namespace GameUI;

public sealed class GloryRuleDialog : LadderRuleDialog
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GloryRule, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Glory/GloryRuleDialog"]);

    public static void Show() => UI.Dialog.ShowUI<GloryRuleDialog>(ThisInfo);

    public override void SetData() => Fill(Client.Glory.GetFunc(), Client.Glory.RewardList, Client.Glory.Ranking, Client.Glory.Ranking);
}
