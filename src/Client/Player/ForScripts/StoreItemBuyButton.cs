namespace GameUI;

/// <summary>Buys the slot that the buy dialog shows; an alternative to binding a button to <see cref="StoreBuyDialog.BtnBuy"/>.</summary>
public sealed class StoreItemBuyButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (StoreBuyDialog.ShowShopItemInfo is { } slot && UI.Dialog.CurrentDialog == UIType.Dialog_StoreBuy)
            StorePurchase.Buy(slot, $"您的{slot.Data.Currency.Name}数目不足，无法购买");
    }
}
