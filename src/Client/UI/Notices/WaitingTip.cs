namespace GameUI;

/// <summary>Shows a busy indicator with a line of text until it is closed.</summary>
public class WaitingTip : TipUI
{
    public const string ITEM_NAME = "UI/Tip/WaitingTip";
    public static BaseUIInfo ThisInfo = new(UIType.Tip_Waiting, [ITEM_NAME]);

    public Text labText;

    public static void Show(string text) => UI.Tip.ShowUI<WaitingTip>(ThisInfo, tip => tip.SetTip(text));
    public static void Close() => UI.Tip.CloseUI<WaitingTip>(ThisInfo);
    public void SetTip(string text) => labText.Value = text;
}
