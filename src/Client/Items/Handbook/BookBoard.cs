/*
 * Lists the handbook items of one EquipmentType, which is kept in the static ShowItemClass and
 * read by the tab buttons too. Show sets the type in the ShowUI callback, SetData fills the list,
 * and ResumeUI refills it for the same type.
 */
namespace GameUI;

/// <summary>The handbook: all equipment that there is, with a tab for each slot.</summary>
public sealed class BookBoard : DialogUI<BookBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Book, [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/Package/BookBoard"]) { SortIndex = 0 };

    static readonly Purpose<EquipmentType> shownKind = new(default);

    public static EquipmentType ShowItemClass { get => shownKind.Value; private set => shownKind.Value = value; }

    public LoopListContent scrollContent;

    public static void Show(EquipmentType showItemClass) =>
        UI.Dialog.ShowUI<BookBoard>(ThisInfo, () => ShowItemClass = showItemClass);

    public override void SetData() => InitPackage();

    public void InitPackage() => scrollContent.setData(Client.Item.GetItemsInBook(ShowItemClass), true);

    public void RefreshPackage() => scrollContent.Refill(Client.Item.GetItemsInBook(ShowItemClass));

    public void SetItemListInfo(EquipmentType _class)
    {
        // Stored as well as used, so that later refills and BookTagButton.SetThisActive agree on
        // the current tab.
        ShowItemClass = _class;
        scrollContent.setData(Client.Item.GetItemsInBook(_class), false);
    }

    public override void ResumeUI()
    {
        RefreshPackage();
        base.ResumeUI();
    }
}
