/*
 * Opens a dialog with the log of a home, titled with the display name of the home function. Show
 * passes the list on to SetListData, which has DayLogItem turn it into rows.
 */
namespace GameUI;

/// <summary>The log of a home, day by day.</summary>
public sealed class HomeLogDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HomeLog, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Home/HomeLogDialog"]);

    public SceneObject NoLogs;
    public Text txtTitle;
    public LoopListContent content;

    public static void Show(List<HomeLog>? listLogs) => UI.Dialog.ShowUI<HomeLogDialog>(ThisInfo, dialog => dialog.SetListData(listLogs));

    public void SetListData(List<HomeLog>? listLogs)
    {
        txtTitle.Value = $"{Client.Home.GetFunc().DisplayName}日志";
        // Null and an empty list both fail the pattern, so both show the notice.
        NoLogs.Active = listLogs is not { Count: > 0 };
        content.setData(DayLogItem.WithDates(listLogs, isTall: true));
    }
}
