/*
 * Brings the player back to the main menu: Show passes GoHome to FightGate.ReturnToIdle, and
 * GoHome opens MainUI only while another menu is current.
 */
namespace GameUI;

/// <summary>The menu entry that returns to the city.</summary>
public sealed class MainMenuName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => null;
    public override NotifyMark? GetNotifyMark() => Client.System.NotifyMarkMain;

    public void Show() => FightGate.ReturnToIdle(GoHome);

    static void GoHome()
    {
        if (UI.Dialog.CurrentMenu != UIType.Dialog_MainMenu_Main)
            MainUI.Show();
    }
}
