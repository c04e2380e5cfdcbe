/*
 * Opens a dialog that names a chest in its title and lists its display groups as one flat run of
 * entries. Show hands the chest to SetData through the callback of ShowUI.
 */
namespace GameUI;

/// <summary>Lists what a kind of chest can give.</summary>
public sealed class ChestItemListDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Chest/ChestItemListDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ChestItemList, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]) { IsNotCloseClear = true };

    public LoopListContent content;
    public Text txtTitle;

    public static void Show(ChestData? info) => UI.Dialog.ShowUI<ChestItemListDialog>(ThisInfo, dialog => dialog.SetData(info));

    public void SetData(ChestData? data)
    {
        // An empty slot passes null, and title and list then stay untouched.
        if (data == null)
            return;
        txtTitle.Value = data.Item.Name + "可获得物品";
        content.setData(data.GetDisplayItemList().SelectMany(group => group).ToList());
    }
}
