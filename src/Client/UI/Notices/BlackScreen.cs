/*
 * Shows and closes the black cover through UI.Tip; both calls pass ThisInfo, so they address the
 * same screen.
 */
namespace GameUI;

/// <summary>Covers everything in black.</summary>
public class BlackScreen : TipUI
{
    public const string ITEM_NAME = "UI/Tip/BlackScreen";
    public static BaseUIInfo ThisInfo = new(UIType.Tip_BlackScreen, [ITEM_NAME]);

    public static void Show() => UI.Tip.ShowUI<BlackScreen>(ThisInfo);
    public static void Close() => UI.Tip.CloseUI<BlackScreen>(ThisInfo);
}
