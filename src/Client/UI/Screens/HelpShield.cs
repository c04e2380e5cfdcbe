namespace GameUI;

/// <summary>Keeps the player from pressing anything while a guide prepares its next step.</summary>
public class HelpShield : HelpUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Help_Sheild, ["UI/Help/HelpShield"]);

    public static void Show() => UI.Help.ShowUI<HelpShield>(ThisInfo);
    public static void Close() => UI.Help.CloseUI();
}
