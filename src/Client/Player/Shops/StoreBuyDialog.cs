/*
 * Presents a single ShopItemInfo and leaves the purchase to whoever opened the dialog. Show passes
 * the slot and a buy action to SetData, which keeps both and fills in the texts once; BtnBuy then
 * only runs the action. Other code can learn through ShowShopItemInfo which slot is on display.
 */
namespace GameUI;

/// <summary>The details of one slot and the button that buys it.</summary>
public sealed class StoreBuyDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_StoreBuy, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Store/StoreBuyDialog"])
    {
        IsNotCloseClear = true,
    };

    /// <summary>Null while the dialog is closed.</summary>
    public static ShopItemInfo? ShowShopItemInfo => UI.Dialog.GetBaseUI<StoreBuyDialog>(ThisInfo.Type)?.slot;

    public Image sprCoinIcon;
    public Text labName;
    public Text labNowAmount;
    public Text labDescription;
    public Text labStory;
    public Text labBuyAmount;
    public Text labPrice;
    public Color amountColor;
    public Color buyColor;
    public CommonItemIcon itemIcon;

    ShopItemInfo? slot;
    Action? actBuy;

    public static void Show(ShopItemInfo info, Action? actBuy) => UI.Dialog.ShowUI<StoreBuyDialog>(ThisInfo, dialog => dialog.SetData(info, actBuy));

    public void SetData(ShopItemInfo? info, Action? actBuy)
    {
        // A null slot is logged and leaves the earlier slot, action and texts in place.
        if (info == null)
        {
            Log.Error("***** ShopItemInfo is null! *****");
            return;
        }
        slot = info;
        this.actBuy = actBuy;
        var ware = info.Data;
        itemIcon.SetItemIconData(ware.Item, null, "");
        sprCoinIcon.Sprite = AtlasManager.GetSprite(ware.Currency.Icon.Content);
        labName.Value = ware.Item.Name;
        // The held amount is read only here, so it needs another SetData to follow a purchase.
        labNowAmount.Value = $"{UIData.StrColorDarkRed}拥有 {UIData.ColorText($"{ware.Item.NowAmount:#,0}", amountColor)} 件{UIData.StrColorEnd}";
        labDescription.Value = ware.Item.GetDescription();
        labStory.Value = ware.Item.Story;
        labBuyAmount.Value = $"{UIData.StrColorBrown}购买 {UIData.ColorText($"{ware.ItemAmount}", buyColor)} 件{UIData.StrColorEnd}";
        // The price of the whole slot, not of one piece: 5 pieces for 100 show 100.
        labPrice.Value = $"{ware.CurrencyAmount:#,0}";
    }

    /// <summary>
    /// Neither checks the price nor closes the dialog; without an action the button does nothing.
    /// </summary>
    public void BtnBuy() => actBuy?.Invoke();
}
