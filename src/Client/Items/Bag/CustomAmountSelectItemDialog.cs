/*
 * Opens with the caller's list, or an empty notice when the list has no entries, and hands the
 * tapped item back through a callback before closing.
 */
namespace GameUI;

/// <summary>Lets the player pick one of the items that the caller lists, each shown with the caller's amount.</summary>
public sealed class CustomAmountSelectItemDialog : DialogUI<CustomAmountSelectItemDialog>
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Dialog_CustomAmountSelectItem, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Common/CustomAmountSelectItemDialog"]);

    public SceneObject goEmpty;
    public LoopListContent content;

    Action<ItemData>? onSelect;

    public ItemData? selectedData { get; private set; }

    public static void Show(List<ItemAmount> list, Action<ItemData>? onSelect) =>
        UI.Dialog.ShowUI<CustomAmountSelectItemDialog>(ThisInfo, dialog => dialog.SetData(list, onSelect));

    public void SetData(List<ItemAmount> list, Action<ItemData>? _onSelect)
    {
        // The copy keeps later changes to the caller's list out of the display.
        content.setData(list.ToList());
        onSelect = _onSelect;
        goEmpty.Active = list.Count == 0;
    }

    public void OnSelectItem(ItemData _data)
    {
        // Set before the callback, which can therefore already read it from the dialog.
        selectedData = _data;
        onSelect?.Invoke(_data);
        UI.Dialog.CloseUI();
    }
}
