/*
 * Lists the arena's past fights: SetData requests the log and ShowLogs receives the reply.
 */
namespace GameUI;

public sealed class ArenaLogDialog : BattleLogDialog
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ArenaLog, ["UI/Dialog/Arena/ArenaLogDialog"]);

    public static void Show() => UI.Dialog.ShowUI<ArenaLogDialog>(ThisInfo);

    public override void SetData() => Client.Arena.GetBattleLog(ShowLogs);
}
