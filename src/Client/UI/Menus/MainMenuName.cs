namespace GameUI;

/// <summary>The menu entry that returns to the city.</summary>
public sealed class MainMenuName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => null;
    public override NotifyMark? GetNotifyMark() => Client.System.NotifyMarkMain;

    /// <summary>In any battle but the campaign, it starts the idle battle first.</summary>
    public void Show()
    {
        if (Client.Game.Mode is GameMode.None or GameMode.Campaign)
            GoHome();
        else
            Client.Campaign.EnterDefaultHook(success =>
            {
                if (success)
                    GoHome();
            });
    }

    static void GoHome()
    {
        if (UI.Dialog.CurrentMenu != UIType.Dialog_MainMenu_Main)
            MainUI.Show();
    }
}
