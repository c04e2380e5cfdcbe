/*
 * Lets the player edit a name and hands it to the caller's callback once it passes the local
 * checks. Show opens the dialog and stores the callback and the current name. ChangeName then
 * cleans the text and either shows a hint or passes the name on.
 */
namespace GameUI;

/// <summary>Asks for a name that may be shown to everybody. The caller closes the dialog.</summary>
public sealed class ChangeNameDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ChangeName, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Player/ChangeNameDialog"]);

    public TextInput InputField;
    public Text txtTitle;
    public Text txtTip;
    public Button btnRandom;

    Action<string>? OnDone;
    string strOrigin = "";

    /// <param name="origin">The current name.</param>
    /// <param name="defStr">The initial text of the field.</param>
    public static void Show(string origin, Action<string>? onChange, string title, bool haveRandom, string defStr, int charactLimit) =>
        UI.Dialog.ShowUI<ChangeNameDialog>(ThisInfo, dialog =>
        {
            dialog.strOrigin = origin;
            dialog.OnDone = onChange;
            dialog.txtTitle.Value = title;
            dialog.btnRandom.Object.Active = haveRandom;
            dialog.InputField.Limit = charactLimit;
            dialog.InputField.Value = defStr;
            dialog.txtTip.Value = $"请输入昵称（限{charactLimit}字）";
        });

    public override void SetData() => Client.Words.InitRandomNickName();
    /// <summary>
    /// Overwrites whatever has been typed; the drawn name still goes through the checks of
    /// ChangeName.
    /// </summary>
    public void SetRandomName() => InputField.Value = Client.Words.GetFilteredNickName();

    public void ChangeName()
    {
        // The cleaned text goes back into the field, so the player sees exactly what is checked
        // and sent: "A B" loses its space first.
        var name = InputField.Value = UIInputRegex.IgnoreSpecialCharacters(InputField.Value.Replace(" ", ""));
        Client.Words.Filter(name, out var isLimit);
        if (isLimit)
            TextTip.Show("您输入的昵称中包含敏感字符，请检查");
        else if (name == "")
            TextTip.Show("请输入昵称");
        else if (name == strOrigin)
            TextTip.Show("昵称未更改!");
        else
            OnDone?.Invoke(name);
    }

    public void CancelChange()
    {
        // A player who has no nickname yet can't leave this way.
        if (Client.Me.Nickname == "")
            TextTip.Show("请先设置昵称");
        else
            UI.Dialog.CloseUI();
    }
}
