namespace GameUI;

/// <summary>The bag screen: a tab for each bag and a grid of its rooms.</summary>
public sealed partial class PackageBoard : DialogUI<PackageBoard>
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_Package,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Package/PackageBoard"])
    {
        SortIndex = 0,
        IsNotCloseClear = true,
    };

    static readonly Purpose<BagItemInfo?> shownStack = new(null);
    static readonly Purpose<int> shownTab = new(0);

    /// <summary>The stack whose details are open. The dialogs that sell and use begin with it.</summary>
    public static BagItemInfo? ShowItemInfo { get => shownStack.Value; set => shownStack.Value = value; }

    public Text txtTitle;
    public Text txtRoom;
    public Slider sldRoom;
    public SceneObject goSellBtn;
    public SceneObject goDefuseBtn;

    /// <summary>Shown when the filter lets nothing through.</summary>
    public SceneObject goEmpty;
    public LoopListContent scrollContent;
    public LoopListContent scrollTags;

    readonly List<PackageTypeTagItem> bagTabs = [];
    List<BagInfo> bagInfos = [];
    bool isIEnum;

    /// <summary>The rooms that were taken when the grid was last filled.</summary>
    int shownRooms;

    /// <summary>The amount of an item has changed since the last frame.</summary>
    bool isOutdated;

    public BagInfo ShowBagInfo { get; private set; }
    public int currentTag { get => shownTab.Value; private set => shownTab.Value = value; }

    bool IsEquipmentBag => ShowBagInfo.Data.ItemClass == ItemClass.Equipment;

    public static void Show() => Show(null);

    public static void Show(BagItemInfo? showItemInfo)
    {
        if (UI.Dialog.CurrentMenu == UIType.Menu_Package)
            return;
        UI.Dialog.ShowUI<PackageBoard>(ThisInfo, () => (ShowItemInfo, shownTab.Value) = (showItemInfo, 0));
        TakeWhatFits(() =>
        {
            if (Client.Bag.GetCache() is { Count: > 0 } cache)
                GetCacheItemDialog.Show([.. cache]);
        });
    }

    /// <summary>What once found no room comes in as soon as the player has made some.</summary>
    /// <param name="then">Runs when the player has seen what has come in.</param>
    static void TakeWhatFits(Action? then = null) => Client.Bag.GetFittingCache(received =>
    {
        if (received.Count > 0)
            GetItemDialog.Show("获得", received, then, null, true);
        else
            then?.Invoke();
    });

    /// <summary>Opens the first tab whichever bag is named, and only when there is an item.</summary>
    public static void Show(BagInfo? ShowBagInfo, BagItemInfo? showItemInfo)
    {
        if (showItemInfo != null)
            Show(ShowItemInfo);
    }

    /// <summary>Refills the bag screen if one exists.</summary>
    public static void Refresh()
    {
        if (instance && UI.Dialog.CurrentMenu == UIType.Menu_Package)
            instance.RefreshPackage();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.EventMgr.Listen(this, OnEquipChange, EventEnum.Equip_DefuseEquip);
        Client.EventMgr.Listen(this, OnAmountChange, EventEnum.Item_AmountChange);
    }

    void OnEquipChange(EventEnum type, params object[] args) => ShowRooms();
    void OnAmountChange(EventEnum type, params object[] args) => isOutdated = true;

    /// <summary>The heroes fight on and win things while the player looks at the bag. Only what takes a new room changes the grid.</summary>
    protected override void OnFrame()
    {
        if (UI.Dialog.CurrentStack is not { Menu: UIType.Menu_Package, Dialog: UIType.None })
            return;
        if (ShowBagInfo.UsedRoom != shownRooms)
            RefreshPackage();
        else if (isOutdated)
            scrollContent.RefreshItemData();
        isOutdated = false;
    }

    public override void SetData() => InitPackage();

    public void InitPackage()
    {
        txtTitle.Value = Client.Bag.GetFunc()?.DisplayName ?? "";
        isIEnum = true;
        bagInfos = Client.Bag.GetBagList();
        if (bagInfos.Count == 0)
            bagInfos = Client.Bag.BagDatas.ConvertAll(bag => new BagInfo(0, 0, bag));
        levelchose = LevelLadder(Client.Equip.MinHeroLevel, Client.Equip.MaxHeroLevel);
        SetTabsListInfo();
        OnClickTab(currentTag);
    }

    void SetTabsListInfo()
    {
        bagTabs.Clear();
        scrollTags.setData(bagInfos, () =>
        {
            bagTabs.AddRange(scrollTags.GetItemList().Cast<PackageTypeTagItem>());
            foreach (var tab in bagTabs)
            {
                tab.OnClick = OnClickTab;
                tab.Object.Name = bagInfos[tab.itemIndex].Data.ItemClass.ToString();
                tab.SetSelect(tab.itemIndex == currentTag);
            }
        });
    }

    public void OnClickTab(int index)
    {
        foreach (var tab in bagTabs)
            tab.SetSelect(tab.itemIndex == index);
        ShowBagInfo = bagInfos[index];
        currentTag = index;
        SetFilter(false);
    }

    /// <summary>Shows what the bag holds now. The player's picks stay, but for what is gone.</summary>
    public void RefreshPackage()
    {
        var cells = ListCells();
        Pick(cells, WasPicked());
        scrollContent.Refill(cells, OnFilled);
    }

    /// <summary>Lists another bag, or what another filter lets through, and picks the chosen grades.</summary>
    void ListAnew()
    {
        var cells = ListCells();
        Pick(cells, _ => selectGrade != 0);
        scrollContent.item = IsEquipmentBag ? ListItemName.EquipPackageGrid : ListItemName.ItemPackageGrid;
        scrollContent.setData(cells, isIEnum, OnFilled);
    }

    List<object?> ListCells()
    {
        goSellBtn.Active = !IsEquipmentBag;
        goDefuseBtn.Active = IsEquipmentBag;
        List<object?> cells = [.. IsEquipmentBag ? FilteredEquipment : FilteredItems];
        while (!isOpenFilter && cells.Count < ShowBagInfo.AllRoom)
            cells.Add(null);
        goEmpty.Active = cells.Count == 0;
        shownRooms = ShowBagInfo.UsedRoom;
        ShowRooms();
        return cells;
    }

    void OnFilled()
    {
        isIEnum = false;
        // Cells are recycled while the grid scrolls, so those that can't be picked now need the handler too.
        foreach (var cell in scrollContent.GetItemList().OfType<IMultiSelect>())
            cell.SetSelectEven(OnPick);
    }

    void ShowRooms()
    {
        txtRoom.Value = $"{ShowBagInfo.UsedRoom}/{ShowBagInfo.AllRoom}";
        sldRoom.Value = (float)ShowBagInfo.UsedRoom / ShowBagInfo.AllRoom;
        foreach (var tab in bagTabs)
            tab.RefreshFull();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        RefreshPackage();
        TakeWhatFits();
    }

    public override void ResumItem(Action? onDone = null)
    {
        base.ResumItem(onDone);
        scrollContent.RefreshItemData();
    }

    public void BtnShowBagExtendDialog() => BagExtendDialog.Show(ShowBagInfo);
    public void BtnShowBookBoard() => BookBoard.Show(EquipmentType.All);
    public void BtnShowRule() => CommonRuleDialog.Show(Client.Bag.GetFunc()!);
}
