namespace GameUI;

/// <summary>One chapter of a biography, with the places where its fragments can be won.</summary>
public sealed class HeroHistoryInfoDialog : HeroHistoryDialog
{
    public const string ITEM_NAME = "UI/Dialog/Character/Character/HeroHistoryInfoDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeroHistoryInfo, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]) { IsNotCloseClear = true };

    public GetWayContent GetWayContent;

    public static void Show(HeroInfo? hero, HistoryInfo? history) =>
        UI.Dialog.ShowUI<HeroHistoryInfoDialog>(ThisInfo, dialog => dialog.UpdateInfo(hero, history));

    public void UpdateInfo(HeroInfo? hero, HistoryInfo? history)
    {
        if (hero == null || history == null)
        {
            Log.Info(NoDataLine);
            return;
        }
        ShowChapter(history);
        GetWayContent.SetData(history.Data.Amount.Data.GetWayInfo.GetWayList());
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        GetWayContent.RefreshData();
    }
}
