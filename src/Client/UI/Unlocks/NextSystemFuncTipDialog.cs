/*
 * Shows one function's icon, name and description: Show opens the dialog described by ThisInfo and
 * hands the function over in the callback, where SetData looks up the sprite and overwrites all
 * three widgets.
 */
namespace GameUI;

/// <summary>Describes a function.</summary>
public sealed class NextSystemFuncTipDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_NextSystemFuncTip, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Misc/NextSystemFuncTipDialog"]);

    public Image sprIcon;
    public Text labFuncName;
    public Text labDescribe;

    public static void Show(SystemFunc func) => UI.Dialog.ShowUI<NextSystemFuncTipDialog>(ThisInfo, dialog => dialog.SetData(func));

    public void SetData(SystemFunc func)
    {
        sprIcon.Sprite = AtlasManager.GetSprite(func.Icon);
        labFuncName.Value = func.DisplayName;
        labDescribe.Value = func.Description;
    }
}
