namespace GameUI;

/// <summary>The layer of guides and stories.</summary>
public class ModHelp() : SingleUIModule(4)
{
    public UIType CurrentHelp => Current;

    /// <summary>The city's entries for chat and mail step aside for a talk, and return when it ends.</summary>
    public override void CloseUI()
    {
        base.CloseUI();
        if (UI.Dialog.CurrentMenu == UIType.Dialog_MainMenu_Main && MainUI.instance is { } city && city.Object.ActiveInTree)
            MainUI.ShowMessages();
    }

    public override void ClearUI()
    {
        CloseUI();
        base.ClearUI();
    }
}
