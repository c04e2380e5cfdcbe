/*
 * Lets the player choose an amount between 1 and maxCount and uses that many pieces. SetData
 * resets the choice to 1, and ChangeUseAmount keeps it in range. UseButton acts on the stack in
 * PackageBoard.ShowItemInfo, which must still be set then, while the data field serves the display
 * and the type checks.
 */
namespace GameUI;

/// <summary>Asks how many boxes of the stack whose details are open the player wants to open.</summary>
public sealed class UsePackageItemDialog : DialogUI<UsePackageItemDialog>
{
    const int MostBoxes = 10;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_UsePackageItem, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Package/UsePackageItemDialog"]);

    public CommonItemIcon itemIcon;
    public Text labName;
    public Text labNowAmount;
    public Text labUseAmount;
    public Text labMaxAmount;

    ItemData data;
    int chipAmount = 1;
    int maxCount = 1;

    public static void Show(ItemData data, int maxCount) => UI.Dialog.ShowUI<UsePackageItemDialog>(ThisInfo, dialog => dialog.SetData(data, maxCount));

    /// <summary>
    /// maxCount must be at least 1, because Math.Clamp throws when its minimum exceeds its maximum.
    /// </summary>
    public void SetData(ItemData data, int maxCount)
    {
        this.data = data;
        this.maxCount = maxCount;
        chipAmount = 1;
        itemIcon.SetItemIconData(data, null, "");
        labName.Value = data.Name;
        labNowAmount.Value = ItemInfoTipDialog.HeldText(data.NowAmount, UIData.StrColorDarkGreen);
        labUseAmount.Value = $"{chipAmount}";
        labMaxAmount.Value = $"{maxCount}";
    }

    public void ChangeUseAmount(int amount, bool isMax)
    {
        chipAmount = isMax ? maxCount : Math.Clamp(chipAmount + amount, 1, maxCount);
        // The cap applies to the two box types only. With maxCount 25, the maximum button gives 10
        // and a tip for boxes, but 25 for other items.
        if (chipAmount > MostBoxes && data.ItemType is ItemType.RewardBox or ItemType.RewardEquipBox)
        {
            chipAmount = MostBoxes;
            TextTip.Show("一次性最多开启10个");
        }
        labUseAmount.Value = $"{chipAmount}";
    }

    public void UseButton()
    {
        // One free room is required per equipment box. If rooms are lacking, FitsPieces offers to
        // extend the bag and this dialog stays open.
        if (data.ItemType == ItemType.RewardEquipBox && !RoomCheck.FitsPieces(chipAmount))
            return;
        UI.Dialog.CloseUI();
        PackageBoard.ShowItemInfo!.Use(chipAmount, [], success =>
        {
            if (success)
                PackageBoard.Refresh();
        });
    }
}
