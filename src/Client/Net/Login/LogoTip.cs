namespace GameUI;

/// <summary>Shows the game's name for a moment, then starts the update step.</summary>
public class LogoTip : TipUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Tip_Logo, [UIItemName.TIP_NOCLICKBG, "UI/Tip/ShowLogo"]);

    public SceneObject logo;

    public static void Show() => UI.Tip.ShowUI<LogoTip>(ThisInfo);

    /// <summary>The logo has faded.</summary>
    public void OffShow()
    {
        logo.Active = false;
        UI.Tip.CloseUI<LogoTip>(ThisInfo);
        Client.Update.DoUpdate(null);
    }
}
