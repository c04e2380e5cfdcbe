namespace GameUI;

/// <summary>What the buttons of shops share: buying a slot, renewing the goods, and telling the player what is missing.</summary>
static class StorePurchase
{
    public const string SoldOut = "该物品已售罄";

    /// <param name="shortage">The toast for a missing currency other than gems and gold.</param>
    public static void Buy(ShopItemInfo slot, string shortage)
    {
        switch (slot.GetBuyState())
        {
            case ShopItemBuyState.SoldOut:
                TextTip.Show(SoldOut);
                break;
            case ShopItemBuyState.NoCurrency:
                ShowShortage(slot.Data.Currency, shortage);
                break;
            case ShopItemBuyState.NeedBagRoom:
                TextTip.Show("背包空间不足");
                break;
            default:
                slot.Buy(OnBought);
                break;
        }
    }

    static void OnBought(bool success)
    {
        if (!success)
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
        UI.Dialog.CloseDialog(UIType.Dialog_StoreBuy);
    }

    /// <summary>Renews the goods for their price, after asking.</summary>
    public static void Renew(RenewedShop shop, string remark, Action onRenewed)
    {
        var (goods, currency) = (shop.OnSaleItems, shop.Price.Data);
        NoticeTip.Warn($"显示一批新货物需要消耗{shop.Price.Amount}{currency.Name}\n是否继续？{remark}", () =>
        {
            if (shop.OnSaleItems != goods)
                return; // New ones have come by themselves meanwhile.
            if (!shop.CanRefresh)
            {
                ShowShortage(currency, $"您的{currency.Name}数目不足，无法刷新");
                return;
            }
            shop.RefreshShopItem(success =>
            {
                if (success)
                    onRenewed();
            });
        });
    }

    /// <summary>Offers the way to more of a currency.</summary>
    public static void ShowShortage(ItemData currency, string toast)
    {
        switch (currency.ItemType)
        {
            case ItemType.Gem:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            case ItemType.RewardGold:
                UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
                break;
            default:
                TextTip.Show(toast);
                ItemInfoTipDialog.Show(currency);
                break;
        }
    }
}
