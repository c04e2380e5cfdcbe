using Game;

namespace GameUI;

/// <summary>The panel of a fallen team: it tells what the player has achieved, counts down, and sells the rest of the wait.</summary>
public sealed class WorldBossBuyLifeDialog : Component
{
    public Text labDamage;
    public Text labTime;
    public Text labPrice;

    static WorldBossInfo Field => WorldBossBoard.ShowWorldBossInfo!;

    protected override void OnEnabled()
    {
        labPrice.Value = $"{Field.GemReviveCost}";
        labDamage.Value = CommonUtil.Grouped(GameModeFakeWorldBoss.Ins!.MinePlayer!.TotalDamage());
        if (!WorldBossAutoBuyLifeButton.instance || !WorldBossAutoBuyLifeButton.instance.isAuto)
        {
            Greetings.GuardPresses(); // It comes by itself, while the player still taps for the fight.
            return;
        }
        TextTip.Show("自动购买复活中...");
        BuyLife();
    }

    public void BuyLife()
    {
        if (Client.Me.Gem.Amount < Field.GemReviveCost)
        {
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
            return;
        }
        Field.GemRevive(success =>
        {
            if (!success)
                TextTip.Show("购买失败");
            else if (this)
                Object.Active = false;
        });
    }
}
