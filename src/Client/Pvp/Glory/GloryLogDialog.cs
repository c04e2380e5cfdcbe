/*
 * Opens the glory history dialog and passes the fetched battle logs to the inherited ShowLogs.
 */
namespace GameUI;

public sealed class GloryLogDialog : BattleLogDialog
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GloryLog, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Glory/GloryLogDialog"]);

    public static void Show() => UI.Dialog.ShowUI<GloryLogDialog>(ThisInfo);

    public override void SetData() => Client.Glory.GetBattleLog(ShowLogs);
}
