namespace GameUI;

/// <summary>Asks before a run of automatic boss fights. The caller's actions close it.</summary>
public sealed class EnableAutoFightDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_EnableAutoFight, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Adventure/EnableAutoFightDialog"]);

    /// <summary>On when the player wants no reminder.</summary>
    public Toggle toggle;
    public Text txtTip;

    Action? okAction;
    Action? cancleAction;

    /// <summary>The setting when the dialog opened; it comes back unless a button is pressed.</summary>
    bool isTmep;
    bool isEffect;

    public static void Show(string tip, Action? okAction, Action? cancleAction) =>
        UI.Dialog.ShowUI<EnableAutoFightDialog>(ThisInfo, dialog => dialog.SetData(tip, okAction, cancleAction));

    public void SetData(string tip, Action? okAction, Action? cancleAction)
    {
        isTmep = Client.Campaign.IsRemindAutoFight;
        toggle.SetQuietly(!isTmep);
        txtTip.Value = tip;
        this.okAction = okAction;
        this.cancleAction = cancleAction;
        isEffect = false;
    }

    public void OnToggleValueChange() => Client.Campaign.IsRemindAutoFight = !toggle.On;
    public void OnClickOk() => Answer(okAction);
    public void OnClickCancle() => Answer(cancleAction);

    void Answer(Action? action)
    {
        isEffect = true;
        action?.Invoke();
    }

    protected override void OnDestroyed()
    {
        if (!isEffect)
            Client.Campaign.IsRemindAutoFight = isTmep;
    }
}
