/*
 * Lists gift logs by day. Show opens the dialog and passes the logs to SetListData, which sets the
 * title and has DayLogItem.WithDates add the headings.
 */
namespace GameUI;

/// <summary>The gifts given and received, under a heading for each day.</summary>
public sealed class FriendLogDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_FriendLog, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Friend/FriendLogDialog"]);

    public SceneObject NoLogs;
    public Text txtTitle;
    public LoopListContent content;

    public static void Show(List<FriendLog>? logs) => UI.Dialog.ShowUI<FriendLogDialog>(ThisInfo, dialog => dialog.SetListData(logs));

    public void SetListData(List<FriendLog>? logs)
    {
        txtTitle.Value = Client.Friend.GetFunc().DisplayName + "日志";
        // Null fails the pattern as an empty list does, so both show the notice.
        NoLogs.Active = logs is not { Count: > 0 };
        content.setData(DayLogItem.WithDates(logs, isTall: false));
    }
}
