namespace GameUI;

/// <summary>The screen of a trial's fight; its page does the work.</summary>
public sealed class TrialsPlayBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_TrialsPlay, ["UI/Dialog/Trial/TrialsPlayBoard"]) { SortIndex = 0 };

    public TrialsPlayPage page;

    public static void Show() => UI.Dialog.ShowUI<TrialsPlayBoard>(ThisInfo);

    public override void ResumeUI()
    {
        base.ResumeUI();
        page.ResumeUI();
    }

    public override void HideUI()
    {
        page.HideUI();
        base.HideUI();
    }
}
