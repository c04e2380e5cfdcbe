/*
 * Draws one slot of a shop and takes a purchase from the tap to the reward dialog. Buy looks at
 * the slot's buy state and either tells the player what is in the way or goes on to Order, with a
 * question first if the price is in a game currency. PayCallback receives the result; when a
 * payment went through but its goods have not arrived, it offers a retry that claims them and
 * comes back to PayCallback.
 */
namespace GameUI;

/// <summary>The cell of one slot. The parents of its badges' texts are their backgrounds.</summary>
public sealed class ActivityShopItem : ListCell<ActivityShopItemInfo?>
{
    public CommonItemIcon Icon;

    /// <summary>"免费" or a price in real money.</summary>
    public Text txtBuy;
    public Text txtPrice;
    public Image imgCurrencyIcon;
    public Text txtLimitCount;
    public Text txtVIP;
    public Text txtDiscount;
    public Text txtRecommend;
    public Image imgRecommend;
    public Outline outRecommend;
    public Color colorHot;
    public Color colorRec;
    public SceneObject goSaleOut;

    public override void RefreshData()
    {
        if (info is null)
            return;
        Object.Name = $"{info.Slot}";
        Icon.SetItemIconData(info.Item.Data, info.Item.Amount, "x");
        // This text and the price with its icon exclude each other. Free is tested first, so an
        // amount of 0 reads 免费 even if the currency is real money.
        txtBuy.Object.Active = info.IsFree || info.IsRMB;
        txtBuy.Value = info.IsFree ? "免费" : Client.Config.GetPriceText(info.Currency.Amount);
        txtPrice.Object.Active = imgCurrencyIcon.Object.Active = !txtBuy.Object.Active;
        txtPrice.Value = $"{info.Currency.Amount:#,0}";
        imgCurrencyIcon.Sprite = AtlasManager.GetSprite(info.Currency.Data.Icon.Content);
        // Two bought out of five reads "( 限购2/5 )"; a slot without a limit shows nothing.
        txtLimitCount.Value = info.IsNotLimited ? "" : $"( 限购{info.HasBuyTimes}/{info.TotalBuyTimes} )";
        goSaleOut.Active = info.IsSoldOut;

        var isRecommended = info.State == ActivityShopItemState.Recommend;
        SetBadge(txtVIP, info.NeedVip >= 1 ? $"VIP{info.NeedVip}" : null);
        // A discount of 8 means 80% of the full price; 0 hides the badge.
        SetBadge(txtDiscount, info.Discount >= 1 ? $"{CommonUtil.GetChineseNum(info.Discount)}折" : null);
        // Rare has no badge of its own and appears as 热销, like HotSale.
        SetBadge(txtRecommend, info.State == ActivityShopItemState.Normal ? null : isRecommended ? "推荐" : "热销");
        imgRecommend.Sprite = AtlasManager.GetSprite(isRecommended ? "Frame_BG_MallTag1" : "Frame_BG_MallTag2");
        outRecommend.Color = isRecommended ? colorRec : colorHot;
    }

    /// <summary>
    /// Null hides the parent, and with it both the background and the text, so a badge must have a
    /// parent.
    /// </summary>
    static void SetBadge(Text badge, string? text)
    {
        badge.Place.Parent!.Object.Active = text != null;
        badge.Value = text ?? "";
    }

    public void Buy()
    {
        if (info != null)
            DoBuy(info);
    }

    /// <summary>
    /// The state is only that of the moment of the tap. ActivityShopItemInfo.Buy checks it again,
    /// since the amounts or the bag may change while a question is open.
    /// </summary>
    void DoBuy(ActivityShopItemInfo slot)
    {
        switch (slot.GetBuyState())
        {
            case ActivityShopBuyState.SoldOut:
                TextTip.Show(StorePurchase.SoldOut);
                break;
            case ActivityShopBuyState.NoCurrency:
                StorePurchase.ShowShortage(slot.Currency.Data, "当前所需的货币不足");
                break;
            case ActivityShopBuyState.NeedVipLevel:
                NoticeTip.Ask($"该物品VIP{Colored.DarkGreen(slot.NeedVip)}尊享，特权等级不足！", "查看特权",
                    () => DiamondDialog.Show(isShowVIP: true, slot.NeedVip));
                break;
            case ActivityShopBuyState.PayNotEnabled:
                TextTip.Show("支付功能未开启");
                break;
            case ActivityShopBuyState.IsPaying:
                TextTip.Show("正在支付中...");
                break;
            case ActivityShopBuyState.NeedBagRoom:
                RoomCheck.ShowNoRoom();
                break;
            default:
                if (slot.IsFree || slot.IsRMB) // The payment page asks by itself.
                    Order(slot);
                else
                    Ask(slot);
                break;
        }
    }

    void Ask(ActivityShopItemInfo slot)
    {
        var (goods, price) = (slot.Item, slot.Currency);
        NoticeTip.Warn($"是否花费 {price.Amount:#,0} {price.Data.Name}购买{goods.Data.Name} x{goods.Amount}？\n{goods.Data.GetDescription()}", () =>
        {
            // A refresh replaces the goods list and a released shop has none. Comparing with true
            // treats the missing list like one without this slot, so neither case orders.
            if (slot.Shop.OnSaleItems?.Contains(slot) == true)
                Order(slot);
            else // New goods have come in the meantime.
                TextTip.Show(StorePurchase.SoldOut);
        });
    }

    void Order(ActivityShopItemInfo slot) => slot.Buy((success, list) => PayCallback(slot, success, list));

    /// <remarks>The slot is passed along, because the list may have given this cell another one during a payment.</remarks>
    void PayCallback(ActivityShopItemInfo slot, bool success, List<RewardItemInfo>? list)
    {
        if (!success)
        {
            TextTip.Show("购买物品失败");
            return;
        }
        if (list is null)
        {
            // The retry calls Collect and not Buy, so it only claims what was paid for and places
            // no second order.
            PayStateMsg.OfferRetry("购买", () => slot.Collect((claimed, goods) => PayCallback(slot, claimed, goods)));
            return;
        }
        if (slot.Item.Data.ItemType == ItemType.RewardEquip && UI.Dialog.CurrentDialog != UIType.None)
            UI.Dialog.CloseUI();
        GetItemDialog.Show(Client.ActivityShop.GetFunc()?.DisplayName, list);
        // The board may be gone by the time a payment ends, hence the null check.
        ActivityShopBoard.instance?.RefreshInfo();
    }
}
