/*
 * Shows the log entries it is given in a scrolling list, after DayLogItem.WithDates has prepared
 * them. A null or empty list turns on NoLogs and still goes to the list, which replaces earlier
 * content.
 */
namespace GameUI;

/// <summary>The player's mine log, day by day.</summary>
public sealed class MineLogDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MineLog, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Mine/MineLogDialog"]);

    public SceneObject NoLogs;
    public Text txtTitle;
    public LoopListContent scrollContent;

    public static void Show(List<MineLog>? listLogs) => UI.Dialog.ShowUI<MineLogDialog>(ThisInfo, dialog => dialog.SetListData(listLogs));

    public void SetListData(List<MineLog>? listLogs)
    {
        txtTitle.Value = $"{Client.Mine.GetFunc().DisplayName}日志";
        NoLogs.Active = listLogs is not { Count: > 0 };
        scrollContent.setData(DayLogItem.WithDates(listLogs, isTall: false));
    }
}
