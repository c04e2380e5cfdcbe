/*
 * Opens the activity shop menu and keeps its tabs, goods and currency up to date. The static Show
 * queries the server first and leaves the wanted shop in shownShop, from which SetData() picks it
 * up; SetData then leads through UpdateList, which fills the tabs, to ShowContent, which fetches
 * one shop's goods. ShowContent also subscribes AutionRefresh to the current shop, and HideUI and
 * OnDestroyed take it off again. Amount events reach only the currency display.
 */
namespace GameUI;

/// <summary>Shows the activity shops as tabs, and the goods of the chosen one.</summary>
public sealed class ActivityShopBoard : DialogUI<ActivityShopBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_ActivityShop,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Activity/ActivityShopBoard"])
    {
        SortIndex = 0,
    };

    /// <summary>
    /// Carries the choice from Show to the parameterless SetData. ShowContent writes it too, so a
    /// later SetData() returns to the tab chosen last.
    /// </summary>
    static readonly Purpose<ActivityShopInfo?> shownShop = new(null);

    public Text txtTitle;
    public Text txtRefreshTip;
    public Text txtCurrency;
    public Text txtDetail;
    public Image imgCurrency;
    public RawImage imgDesc;
    public LoopListContent lopTitles;
    public LoopListContent lopItems;
    public SceneObject goList;
    public SceneObject goInfo;
    public SceneObject goEmpty;
    public ToggleGroup togList;
    public TweenScale scaCurrency;

    /// <summary>The amount of currency last shown; -1 before the first.</summary>
    long _tempValue = -1;
    /// <summary>
    /// The list as last drawn, which ResumeUI compares with the module's present one.
    /// </summary>
    List<ActivityShopInfo> shops = [];

    public ActivityShopInfo? CurrentShop { get; private set; }

    static ModActivityShop Shops => Client.ActivityShop;

    public static void Show() => Show(null);

    /// <summary>
    /// The query runs only when the menu is not the current one. If it is, open dialogs are closed
    /// and the board switches in place; a null shop then leaves the chosen tab alone.
    /// </summary>
    public static void Show(ActivityShopInfo? showShop)
    {
        if (!FuncLock.Pass(Shops.GetFunc()))
            return;
        if (UI.Dialog.CurrentMenu != UIType.Menu_ActivityShop)
            Shops.QueryShop(Open);
        else
        {
            UI.Dialog.CloseDialogs();
            if (showShop != null)
                instance!.SetData(showShop);
        }

        void Open(bool success)
        {
            if (success)
                UI.Dialog.ShowUI<ActivityShopBoard>(ThisInfo, () => shownShop.Value = showShop);
            else
                TextTip.Show("商品正在配置中...");
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.EventMgr.Listen(this, OnAmountChange, EventEnum.Player_GoldChange, EventEnum.Item_AmountChange);
    }

    /// <summary>
    /// The shops belong to the module and can outlive the board, so a handler left on one would
    /// call a destroyed board.
    /// </summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CurrentShop?.OnAutoRefresh -= AutionRefresh;
    }

    public override void SetData() => SetData(shownShop.Value);

    public void SetData(ActivityShopInfo? showShop)
    {
        // The query before the opening may have replaced the shop that was asked for.
        CurrentShop = showShop is null ? null : Shops[showShop.ID];
        txtTitle.Value = Shops.GetFunc()?.DisplayName ?? "";
        // Claims goods of earlier paid orders. Goods are null when nothing was waiting, and then
        // no dialog appears.
        Shops.GetReward((_, goods) =>
        {
            if (goods != null)
                GetItemDialog.Show(Shops.GetFunc()?.DisplayName, goods);
        });
        UpdateList();
    }

    /// <summary>A board that was left open may show shops whose round is over.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        // The order counts too, so a changed Sort also rebuilds the tabs. With an equal list only
        // the tip is renewed, because the next refresh hour may have passed.
        if (!shops.SequenceEqual(Shops.GetShopList()))
            SetData();
        else if (CurrentShop is not null)
            ShowRefreshTime(CurrentShop);
    }

    public override void HideUI()
    {
        CurrentShop?.OnAutoRefresh -= AutionRefresh;
        base.HideUI();
    }

    public void UpdateList()
    {
        shops = Shops.GetShopList();
        goEmpty.Active = shops.Count == 0;
        goList.Active = goInfo.Active = !goEmpty.Active;
        if (goEmpty.Active)
            return;
        // Keeps a choice already made, otherwise takes the shop with the lowest Sort. This must
        // come before Refill, because a tab compares its shop's ID with CurrentShop when it is
        // filled.
        CurrentShop ??= shops[0];
        lopTitles.Refill(shops);
        ShowContent(CurrentShop);
    }

    public void ShowContent(ActivityShopInfo? info)
    {
        if (info is null)
            return;
        // Must come before CurrentShop changes, or the handler would stay on the shop being left.
        CurrentShop?.OnAutoRefresh -= AutionRefresh;
        CurrentShop = shownShop.Value = info;
        info.Read();
        imgDesc.Download(info.DetailPic, () => CurrentShop == info);
        txtDetail.Value = info.Detail;
        ShowRefreshTime(info);
        imgCurrency.Sprite = AtlasManager.GetSprite(info.RefreshCurrency.Data.Icon.Content);
        UpdateCurrency();

        // The board listens only after its own fetch, or the shop would fetch the same goods a second time.
        lopItems.ClearData();
        info.GetShopItem((success, _) =>
        {
            // The answer may come after the board was destroyed or another tab was chosen; its
            // goods must then not land in the list.
            if (!this || CurrentShop != info)
                return;
            if (success)
                lopItems.setData(info.OnSaleItems!);
            // Choosing the same shop twice before the first answer brings two callbacks. Removing
            // first, which does nothing if the handler is absent, keeps a single subscription.
            info.OnAutoRefresh -= AutionRefresh;
            info.OnAutoRefresh += AutionRefresh;
        });
    }

    void ShowRefreshTime(ActivityShopInfo shop)
    {
        var hour = shop.GetNextAutoRefreshTime();
        // Hours above 24 belong to tomorrow: 26 reads as 明日2, while 21 reads as 今日21.
        txtRefreshTip.Value = $"下次自动刷新时间：{Colored.DarkGreen(hour > 24 ? $"明日{hour - 24}" : $"今日{hour}")}点";
    }

    /// <summary>
    /// Dialogs are closed first, as they may still concern the goods that are about to be replaced.
    /// </summary>
    public void AutionRefresh()
    {
        UI.Dialog.CloseDialogs();
        ShowContent(CurrentShop);
    }

    /// <summary>
    /// Redraws without a fetch, which is enough after a purchase because the slot has already taken
    /// its new count from the server's reply.
    /// </summary>
    public void RefreshInfo()
    {
        lopItems.RefreshItemData();
        UpdateCurrency();
    }

    void OnAmountChange(EventEnum type, object[] args) => UpdateCurrency();

    public void UpdateCurrency()
    {
        // Gold is read from the player and other currencies from the item's own amount. Without a
        // shop or a known currency the display stays as it is.
        if (CurrentShop?.RefreshCurrency.Data is { } currency)
            UpdateCurrencyAmount(currency.ItemType == ItemType.RewardGold ? Client.Me.Gold.NowValue : currency.NowAmount);
    }

    /// <summary>
    /// The first value appears without animation: -1 to 500 only sets the text, 500 to 450 also
    /// plays the scaling, and a second 450 returns at once.
    /// </summary>
    public void UpdateCurrencyAmount(long value)
    {
        if (value == _tempValue)
            return;
        txtCurrency.Value = CommonUtil.Grouped(value);
        if (_tempValue != -1)
        {
            scaCurrency.Reset();
            scaCurrency.Play();
        }
        _tempValue = value;
    }

    public void Refresh()
    {
        if (CurrentShop != null)
            StorePurchase.Renew(CurrentShop, "", () =>
            {
                if (this)
                    ShowContent(CurrentShop);
            });
    }
}
