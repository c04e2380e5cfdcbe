/*
 * Load requests the log of the player's guild, and once the reply has passed, Show opens the
 * dialog and fills it through SetListData.
 */
namespace GameUI;

/// <summary>The guild's event log, grouped by day.</summary>
public sealed class GuildLogDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GuildLog, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Guild/GuildLogDialog"]);

    public Text txtTitle;
    public LoopListContent content;
    public SceneObject goEmpty;

    public static void Show(List<GuildLog> listLogs) => UI.Dialog.ShowUI<GuildLogDialog>(ThisInfo, dialog => dialog.SetListData(listLogs));

    /// <summary>Loads the log of the player's guild and shows it.</summary>
    public static void Load() => Client.Me.Guild?.GetEventLog((state, logs) =>
    {
        // The dialog opens only after the reply, so a failed request opens none; a player without
        // a guild sends no request.
        if (GuildCallBackMsg.Passes(state))
            Show(logs!);
    });

    public void SetListData(List<GuildLog> listLogs)
    {
        txtTitle.Value = $"{GuildCallBackMsg.Word}日志";
        content.setData(DayLogItem.WithDates(listLogs, isTall: true));
        goEmpty.Active = listLogs.Count == 0;
    }
}
