/*
 * Shows one shop at a time and keeps it current while the board is enabled. Every way in, by Show,
 * a tab or a resume, leads through UpdateInfo to UpdateStoreData, which follows the shop, fetches
 * its goods and fills in the currency. The shop's OnAutoRefresh event later brings renewed goods
 * in through AutoRefresh. Both paths end in SetItemList, which compares the stock with shownStock
 * to choose between refilling the list and redrawing its cells.
 */
namespace GameUI;

/// <summary>The store: a tab for each unlocked shop above the stock of the chosen one.</summary>
public sealed class StoreBoard : DialogUI<StoreBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Store,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Store/StoreBoard"])
    {
        SortIndex = 0,
    };

    static readonly Purpose<ShopType> shownShop = new(ShopType.Normal);

    public static ShopType ShowShopType { get => shownShop.Value; private set => shownShop.Value = value; }

    public LoopListContent scrollTags;
    public LoopListContent scrollContent;
    public Text txtTitle;
    public Text txtCurrencyAmount;
    public Text labNextTime;
    public Text txtRefreshCost;
    public Image imgCurrency;
    public Image imgRefreshCurrency;

    /// <summary>
    /// The very list that the scroll view was last filled with; null forces a refill once goods are
    /// there.
    /// </summary>
    List<ShopItemInfo>? shownStock;

    public ShopInfo? info { get; private set; }

    public static void Show() => Show(ShopType.Normal, false);
    public static void Show(bool isAudio) => Show(ShopType.Normal, isAudio);

    /// <param name="ShowShopID">The number of a <see cref="ShopType"/>.</param>
    public static void Show(int ShowShopID, bool isAudio) => Show((ShopType)ShowShopID, isAudio);

    public static void Show(ShopType type, bool isAudio)
    {
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        if (!FuncLock.Pass(Client.Shop.GetFunc(type)))
            return;
        // An open store is switched in place: dialogs over it close, the shop changes and the tabs
        // redraw. ShowUI and the offer to sell gold items are only for a store that was not the
        // current menu.
        if (UI.Dialog.CurrentMenu == UIType.Menu_Store)
        {
            UI.Dialog.CloseDialogs();
            instance!.ShowSelectType(type);
            instance.scrollTags.RefreshItemData();
            return;
        }
        UI.Dialog.ShowUI<StoreBoard>(ThisInfo, () => ShowShopType = type);
        instance!.CheckSellGoldItems();
    }

    /// <summary>
    /// OnDisabled stops listening but keeps info, so the same shop is followed again here. On the
    /// first run info is still null and nothing happens.
    /// </summary>
    protected override void OnEnabled() => Follow(info);

    protected override void OnDisabled()
    {
        // A shop without a listener only lights its red dot and no longer fetches due goods by
        // itself.
        if (info != null)
            info.OnAutoRefresh -= AutoRefresh;
    }

    public override void SetData()
    {
        UpdateInfo();
        UpdateStoreTags();
    }

    public void SetData(ShopType type)
    {
        ShowShopType = type;
        UpdateInfo();
    }

    public void ShowSelectType(ShopType type) => SetData(type);

    public override void ResumeUI()
    {
        base.ResumeUI();
        UpdateInfo();
        UpdateStoreTags();
    }

    public void UpdateInfo()
    {
        txtTitle.Value = Client.Shop.GetFunc(ShowShopType)?.DisplayName ?? "";
        if (Client.Shop.GetShop(ShowShopType) is { } shop)
            UpdateStoreData(shop);
        else
            Log.Error($"获取 {ShowShopType} 商店信息出错！");
    }

    public void UpdateStoreData(ShopInfo shop)
    {
        // The wares of the last shop must not stay under this shop's title when the fetch fails.
        if (shop != info)
        {
            shownStock = null;
            scrollContent.ClearData();
        }
        // Must come before GetShopItem, which calls back at once when the goods are at hand, and
        // the callback reads info.
        Follow(shop);
        shop.GetShopItem((success, _) =>
        {
            // The answer may come after a change of tab, so the list is filled from the shop
            // followed now and not from the one that was asked.
            if (success && this)
                SetItemList(info!);
        });
        UpdateCurrency();
    }

    /// <summary>Listens to the renewals of this shop alone, and only once.</summary>
    void Follow(ShopInfo? shop)
    {
        // Removing the handler first keeps it from being added twice when the same shop is
        // followed again, as after each UpdateInfo.
        if (info != null)
            info.OnAutoRefresh -= AutoRefresh;
        info = shop;
        if (info != null)
            info.OnAutoRefresh += AutoRefresh;
    }

    public void UpdateCurrency()
    {
        if (info == null)
        {
            Log.Error("store board info error");
            return;
        }
        var currency = info.Data.RefreshCurrency;
        imgCurrency.Sprite = imgRefreshCurrency.Sprite = AtlasManager.GetSprite(currency.Icon.Content);
        txtCurrencyAmount.Value = $"{currency.NowAmount:#,0}";
        txtRefreshCost.Value = $"{info.RefreshCost:#,0}";
    }

    public void UpdateStoreTags() =>
        scrollTags.Refill(Client.Shop.GetAllShops(unlockedOnly: true).Where(shop => shop.Data.ID > 0).Select(shop => shop.Data.ShopType).ToList());

    /// <summary>A buy dialog would name a slot of the old stock, so all dialogs close.</summary>
    public void AutoRefresh()
    {
        // This also runs when another menu is in front, whose dialogs must stay open.
        if (UI.Dialog.CurrentMenu == UIType.Menu_Store)
            UI.Dialog.CloseDialogs();
        SetItemList(info!);
    }

    public void SetItemList(ShopInfo shop)
    {
        var hour = shop.GetNextAutoRefreshTime();
        // Hours count from the start of today: 33 reads as 9 o'clock tomorrow, while 24, which a
        // renewal at hour 0 gives, stays "today, 24 o'clock".
        var time = hour > 24 ? $"明日{hour - 24}点" : $"今日{hour}点";
        labNextTime.Value = $"{UIData.StrColorDkBlue}下次刷新时间：{UIData.StrColorBrightGreen}{time}{UIData.StrColorEnd}{UIData.StrColorEnd}";

        // Refilling the list would scroll it back to its top after each purchase.
        if (shop.OnSaleItems == shownStock)
            scrollContent.RefreshItemData();
        else if (shop.OnSaleItems != null)
            scrollContent.setData(shownStock = shop.OnSaleItems);
    }

    public void CheckSellGoldItems()
    {
        if (Client.Bag.GetItems(ItemType.GoldTicket) is { Count: > 0 } items)
            SellGoldItemDialog.Show(items);
    }
}
