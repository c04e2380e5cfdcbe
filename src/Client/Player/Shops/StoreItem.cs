namespace GameUI;

/// <summary>The cell of one slot of a shop.</summary>
public sealed class StoreItem : ListCell<ShopItemInfo>
{
    public Image sprCoinIcon;
    public Image sprTags;
    public Text labDiscount;
    public Text labPrice;
    public Color priceColorNormal;
    public Color priceColorNoMoney;

    /// <summary>The mark of a slot that is sold out.</summary>
    public SceneObject goActive;
    public CommonItemIcon itemIcon;

    public override void RefreshData()
    {
        var ware = info.Data;
        Object.Name = $"{ware.ID}";
        itemIcon.SetItemIconData(ware.Item, ware.ItemAmount, "x");
        sprCoinIcon.Sprite = AtlasManager.GetSprite(ware.Currency.Icon.Content);
        labPrice.Value = $"{ware.CurrencyAmount:#,0}";
        labPrice.Color = info.GetBuyState() == ShopItemBuyState.NoCurrency ? priceColorNoMoney : priceColorNormal;
        goActive.Active = info.IsSoldOut;
        sprTags.Object.Active = info.Discount > 0 && !info.IsSoldOut;
        labDiscount.Value = $"{info.Discount}折";
    }

    public void BtnBuy()
    {
        // The list may give this cell another slot while the dialog is open.
        var slot = info;
        if (slot.IsSoldOut)
            TextTip.Show(StorePurchase.SoldOut);
        else
            StoreBuyDialog.Show(slot, () => DoBuy(slot));
    }

    static void DoBuy(ShopItemInfo slot) => StorePurchase.Buy(slot, $"{slot.Data.Currency.Name}数目不足，无法购买");
}
