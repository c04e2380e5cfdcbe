namespace GameUI;

/// <summary>An error page with a single button.</summary>
public class ErrorTip : LoadUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Load_ExitTip, [UIItemName.LOAD_HOMEPAGE, "UI/Load/ErrorTip"]);

    public Text txtTip;
    public Text txtButton;

    Action? action;

    public static void Show(string tipText, string buttonText, Action? action) =>
        UI.Load.ShowUI<ErrorTip>(ThisInfo, page => page.SetData(tipText, buttonText, action));

    public void SetData(string tipText, string buttonText, Action? action)
    {
        (txtTip.Value, txtButton.Value) = (tipText, buttonText);
        this.action = action;
    }

    public void LoadAction() => action?.Invoke();
}
