/*
 * Hands the arena's rewards, the player's present and next higher reward, and both present and
 * best place to Fill, which the ladder dialogs share.
 */
namespace GameUI;

public sealed class ArenaRuleDialog : LadderRuleDialog
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ArenaRule, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Arena/ArenaRuleDialog"]);

    public static void Show() => UI.Dialog.ShowUI<ArenaRuleDialog>(ThisInfo);

    public override void SetData()
    {
        var arena = Client.Arena;
        Fill(arena.GetFunc(), arena.RewardList, arena.GetNowArenaReward(), arena.GetHigherArenaReward(), arena.Ranking, arena.HistroyRanking);
    }
}
