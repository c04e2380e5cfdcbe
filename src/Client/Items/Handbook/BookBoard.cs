namespace GameUI;

/// <summary>The handbook: all equipment that there is, with a tab for each slot.</summary>
public sealed class BookBoard : DialogUI<BookBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Book, [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/Package/BookBoard"]) { SortIndex = 0 };

    static readonly Purpose<EquipmentType> shownKind = new(default);

    public static EquipmentType ShowItemClass { get => shownKind.Value; private set => shownKind.Value = value; }

    public LoopListContent scrollContent;

    float BarValue;

    /// <summary>The first fill after opening plays the list's entry effect.</summary>
    bool isIEnum;

    public static void Show(EquipmentType showItemClass) =>
        UI.Dialog.ShowUI<BookBoard>(ThisInfo, () => ShowItemClass = showItemClass, board => board.InitPackage());

    public void InitPackage()
    {
        isIEnum = true;
        SetItemListInfo(ShowItemClass);
    }

    public void RefreshPackage()
    {
        SetItemListInfo(ShowItemClass);
        scrollContent.RefreshItemData();
    }

    public void SetItemListInfo(EquipmentType _class)
    {
        if (_class != ShowItemClass || isIEnum)
            BarValue = 0;
        ShowItemClass = _class;
        scrollContent.setData(Client.Item.GetItemsInBook(_class), isIEnum, () =>
        {
            isIEnum = false;
            scrollContent.BarValue = BarValue;
        });
    }

    public override void PauseUI()
    {
        base.PauseUI();
        BarValue = scrollContent.BarValue;
    }

    public override void HideUI()
    {
        base.HideUI();
        BarValue = scrollContent.BarValue;
    }

    public override void ResumeUI()
    {
        RefreshPackage();
        base.ResumeUI();
    }
}
