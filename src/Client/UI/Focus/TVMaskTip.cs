namespace GameUI;

/// <summary>Darkens the sides of a television behind boards that are made for the middle.</summary>
public class TVMaskTip : TipUI
{
    public const string ITEM_NAME = "UI/Tip/TVMaskTip";
    public static BaseUIInfo ThisInfo = new(UIType.Tip_TVMask, [ITEM_NAME]);

    public static void Show() => UI.Tip.ShowUI<TVMaskTip>(ThisInfo);
    public static void Close() => UI.Tip.CloseUI<TVMaskTip>(ThisInfo);
}
