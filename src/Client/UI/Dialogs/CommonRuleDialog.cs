/*
 * Shows a title and a longer text in a dialog. Each Show overload opens it with a callback that
 * runs the matching SetData, and the one for a SystemFunc builds its title and text and passes
 * them to the other.
 */
namespace GameUI;

/// <summary>Shows the rules of a part of the game, or any other longer text.</summary>
public sealed class CommonRuleDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Misc/CommonRuleDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_CommonRule, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public Text txtTitle;
    public Text txtRule;

    public static void Show(SystemFunc func) => UI.Dialog.ShowUI<CommonRuleDialog>(ThisInfo, dialog => dialog.SetData(func));
    public static void Show(string title, string rule) => UI.Dialog.ShowUI<CommonRuleDialog>(ThisInfo, dialog => dialog.SetData(title, rule));

    /// <summary>
    /// A DisplayName of "A" gives the title "A规则".
    /// </summary>
    public void SetData(SystemFunc func) => SetData($"{func.DisplayName}规则", func.Rule);

    public void SetData(string title, string rule)
    {
        txtRule.Value = rule;
        txtTitle.Value = title;
    }
}
