namespace GameUI;

/// <summary>Tells which of the three peoples has the better of which.</summary>
public class EthincRuleDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_EthincRule, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/Character/EthincRuleDialog"]);

    public static void Show() => UI.Dialog.ShowUI<EthincRuleDialog>(ThisInfo);
}
