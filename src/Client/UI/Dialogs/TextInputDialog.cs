/*
 * Asks for one line of text and hands it to a callback. Show opens the dialog and passes its
 * arguments to SetData, which fills the widgets; the two button methods end it.
 */
namespace GameUI;

/// <summary>Asks for a line of text.</summary>
public sealed class TextInputDialog : DialogUI
{
    public static string ITEM_NAME = "UI/Dialog/Common/TextInputDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_TextInput, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public TextInput IpfInput;
    public Text txtTitle;

    string origin = "";
    Action<string>? OnConfirm;

    /// <param name="origin">The present text, shown while the field is empty.</param>
    public static void Show(string origin, Action<string>? onComfirm, string title) =>
        UI.Dialog.ShowUI<TextInputDialog>(ThisInfo, dialog => dialog.SetData(origin, onComfirm, title));

    public void SetData(string origin, Action<string>? onConfirm, string title)
    {
        (this.origin, OnConfirm) = (origin, onConfirm);
        txtTitle.Value = title;
        // The field starts empty, and a non-empty origin appears only as its hint.
        IpfInput.Value = "";
        if (this.origin != "")
            IpfInput.Hint = this.origin;
    }

    public void BtnComfirm()
    {
        // The callback gets the field's own text, so confirming an untouched field passes an empty
        // string, not the hint.
        OnConfirm?.Invoke(IpfInput.Value);
        UI.Dialog.CloseUI();
    }

    public void BtnCancel() => UI.Dialog.CloseUI();
}
