/*
 * Draws one past arena fight and opens its damage statistics. Watch fetches the full log directly
 * when CanGet allows it, and otherwise asks the player to pay first; both ways end in ShowDamage.
 */
namespace GameUI;

/// <summary>A fight of the arena's history. Its button opens the damage statistics, for gems while their function is locked.</summary>
public sealed class ArenaLogItem : BattleLogItem
{
    public SceneObject goNoWatched;
    public SceneObject goWatched;

    ArenaBattleLog data => (ArenaBattleLog)info;

    public override void RefreshData()
    {
        Show(data.RankingChange);
        goWatched.Active = data.IsWatched;
        goNoWatched.Active = !data.IsWatched;
    }

    public void Watch()
    {
        // Held in a local, so that the answer to the notice still concerns the fight that was
        // tapped.
        var log = data;
        if (log.CanGet)
        {
            Client.Arena.GetFullBattleLog(log, ShowDamage);
            return;
        }
        var cost = Client.System.GetMiscValue<int>("Arena.LogPay");
        NoticeTip.Warn($"花费 {Colored.DarkGreen(cost)} 元宝可以查看详细对战记录哦", "查看", () =>
        {
            // Gems are counted after the player agrees, not when the notice opens.
            if (Client.Me.Gem.Amount >= cost)
                Client.Arena.PayFullBattleLog(log, ShowDamage);
            else
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        });
    }

    void ShowDamage(bool success, ArenaFullBattleLog? full)
    {
        if (full == null || !this)
            return;
        // The fight may have become watched with this reply, so the marks are redrawn.
        RefreshData();
        DamageDialog.Show(full.myDmg, full.enemyDmg);
    }
}
