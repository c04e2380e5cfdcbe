namespace GameUI;

/// <summary>The way home, to the city.</summary>
public sealed class MainMenuName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => null;
    public override NotifyMark? GetNotifyMark() => Client.System.NotifyMarkMain;

    public void Show()
    {
        if (UI.Dialog.CurrentMenu != UIType.Dialog_MainMenu_Main)
            MainUI.Show();
    }
}
