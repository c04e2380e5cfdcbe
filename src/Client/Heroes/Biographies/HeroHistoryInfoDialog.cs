/*
 * Shows a single chapter together with the ways to get its fragment item, and fits the window to
 * the length of that list. OnCreated must record the full height before UpdateInfo first shrinks
 * the window.
 */
namespace GameUI;

/// <summary>One chapter of a biography, with the places where its fragments can be won.</summary>
public sealed class HeroHistoryInfoDialog : HeroHistoryDialog
{
    public const string ITEM_NAME = "UI/Dialog/Character/Character/HeroHistoryInfoDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeroHistoryInfo, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]) { IsNotCloseClear = true };

    public SceneObject window;
    public GetWayContent GetWayContent;

    float fullHeight;

    public static void Show(HeroInfo? hero, HistoryInfo? history) =>
        UI.Dialog.ShowUI<HeroHistoryInfoDialog>(ThisInfo, dialog => dialog.UpdateInfo(hero, history));

    protected override void OnCreated()
    {
        base.OnCreated();
        fullHeight = window.Rect!.Height;
    }

    public void UpdateInfo(HeroInfo? hero, HistoryInfo? history)
    {
        if (hero == null || history == null)
        {
            // With either argument missing, the dialog logs the error and keeps what it showed
            // before.
            Log.Info(NoDataLine);
            return;
        }
        ShowChapter(history);
        GetWayContent.SetData(history.Data.Amount.Data.GetWayInfo.GetWayList());
        // Subtracting from the recorded height, not the current one, keeps repeated calls from
        // shrinking the window further: with a full height of 600, free space of 120 gives 480,
        // and a later 0 gives 600 again. SetData has to come first, because the free space depends
        // on the list.
        window.Rect!.Height = fullHeight - GetWayContent.FreeHeight;
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        GetWayContent.RefreshData();
    }
}
