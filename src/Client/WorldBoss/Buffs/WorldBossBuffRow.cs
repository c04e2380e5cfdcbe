/*
 * Shows what a buff does, how many the player owns and what one costs. A click on the buy button
 * leads to a question, then to the buff's own request, and OnBought redraws the row once that has
 * succeeded.
 */
namespace GameUI;

/// <summary>A boss buff in a list, with its price.</summary>
public sealed class WorldBossBuffRow : ListCell<BossBuff>
{
    public CommonItemIcon icon;
    public Text labName;
    public Text labDescription;
    public Text labPrice;
    public Image imgCurrency;

    public override void RefreshData()
    {
        icon.SetItemIconData(info, null, "");
        labName.Value = $"{info.Name} x{info.NowAmount}";
        labDescription.Value = info.Skill.GetDescription();
        labPrice.Value = $"{info.CurrencyAmount:#,0}";
        imgCurrency.Sprite = AtlasManager.GetSprite(info.Currency.Icon.Content);
    }

    public void BtnBuy()
    {
        // The question may stay open while the list gives this row another entry, so the confirmed
        // purchase must hold on to the buff that was clicked.
        var buff = info;
        if (buff.CanBuy(1))
            NoticeTip.Warn($"是否花费 {buff.CurrencyAmount:#,0} {buff.Currency.Name}购买{buff.Name}？", () => buff.Buy(1, OnBought));
        else if (buff.Currency == Client.Me.Gem.Data)
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        else
            TextTip.Show($"{buff.Currency.Name}不足");
    }

    void OnBought(bool success)
    {
        if (!success)
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Sale_Buy);
        TextTip.Show("购买成功");
        // The row may be gone when the reply comes; the sound and the tip need no row.
        if (this)
            RefreshData();
    }
}
