/*
 * Draws one order and starts its payment. OnPayClick checks the order's state, asks for
 * confirmation unless that is turned off, and calls PayOrderInfo.Pay. The result comes to
 * PayCallback, which announces the recharge and redraws the dialog, or offers to ask for the goods
 * again.
 */
namespace GameUI;

/// <summary>The cell of a gem order or a card.</summary>
public sealed class DiamondItem : ListCell<PayOrderInfo>
{
    public Image sprIcon;
    public Image imgRecommend;
    public Text txtName;
    public Text labPrice;
    public Text labIntro;
    public Text txtRecommend;

    /// <summary>The parent is the label's frame; hide the parent to hide both.</summary>
    public Text txtRemain;
    public SceneObject goLightPos;
    public SceneObject goHaloPos;
    public Color colorDouble;
    public Color colorRecommend;
    public Outline outRecommend;

    public override void RefreshData() => SetItemInfo();

    public void SetItemInfo()
    {
        var order = info.Data;
        var isCard = order.OrderType == OrderType.MonthCard;
        // Gem orders, and cards that CardOf can't match, count as 0 days, which hides the label.
        var days = isCard ? CardOf(order)?.RemainDays ?? 0 : 0;
        txtRemain.Place.Parent!.Object.Active = days > 0;
        txtRemain.Value = $"剩余\n{days}\n天";
        sprIcon.Sprite = AtlasManager.GetSprite(order.Icon);
        txtName.Value = order.Name;
        labIntro.Value = order.Description;
        labPrice.Value = Client.Config.GetPriceText(order.Price, order.Unit);

        // Double comes before recommended: an order with both flags shows 双倍.
        imgRecommend.Object.Active = order.IsDouble || order.IsRecommend;
        imgRecommend.Sprite = AtlasManager.GetSprite(order.IsDouble ? UIData.RedCornerName : UIData.BlueCornerName);
        txtRecommend.Value = order.IsDouble ? "双倍" : "推荐";
        outRecommend.Color = order.IsDouble ? colorDouble : colorRecommend;
        goLightPos.Active = !isCard;
        goHaloPos.Active = isCard;
    }

    /// <summary>
    /// The type of the extra item decides which of the player's cards is meant, so a new kind of
    /// card needs a case here.
    /// </summary>
    static SpecialCard? CardOf(PayOrderData order) => order.ExItem?.ItemType switch
    {
        ItemType.RewardMonthCard => Client.Me.MonthCard,
        ItemType.RewardExtremeCard => Client.Me.ExtremeCard,
        ItemType.RewardStaminaCard => Client.Me.StaminaCard,
        _ => null,
    };

    public void OnPayClick()
    {
        // Held in a local so that the confirmation pays the order that was clicked, even if the
        // cell has another one by then.
        var order = info;
        if (order.GetPayState() is var state and not PayState.CanPay)
            PayStateMsg.ShowState(state);
        else if (Client.Config.IsOrderConfirmDisabled)
            Pay();
        else
            NoticeTip.Show(new($"是否花费{labPrice.Value}购买{order.Data.Name}？", Pay) { IsFocusNo = Client.Config.IsDefaultFocusCancel });

        void Pay() => order.Pay(PayCallback);
    }

    public static void PayCallback(bool ret, bool getReward)
    {
        if (!getReward)
        {
            PayStateMsg.OfferRetry("充值", () => Client.IAP.GetReward(PayCallback));
            return;
        }
        GameUIInterface.ShowRecharged();
        // The payment may have used up an order or unlocked its successor, so the list is built
        // again.
        DiamondDialog.instance?.ShowDiamond();
    }
}
