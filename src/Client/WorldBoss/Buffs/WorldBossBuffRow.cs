namespace GameUI;

/// <summary>A boss buff in a list, with its price.</summary>
public sealed class WorldBossBuffRow : BaseLoopListItem
{
    public CommonItemIcon icon;
    public Text labName;
    public Text labDescription;
    public Text labPrice;
    public Image imgCurrency;

    BossBuff buff;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        buff = (BossBuff)obj!;
        RefreshData();
    }

    public override void RefreshData()
    {
        icon.SetItemIconData(buff, null, "");
        labName.Value = $"{buff.Name} x{buff.NowAmount}";
        labDescription.Value = buff.Skill.GetDescription();
        labPrice.Value = $"{buff.CurrencyAmount:#,0}";
        imgCurrency.Sprite = AtlasManager.GetSprite(buff.Currency.Icon.Content);
    }

    public void BtnBuy()
    {
        if (buff.CanBuy(1))
            buff.Buy(1, OnBought);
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
        if (this)
            RefreshData();
    }
}
