/*
 * Keeps a chosen amount between 1 and a given maximum and shows it with the item's name and the
 * number owned. SetData starts each showing at 1, and ChangeMeridianChipAmount handles later steps
 * and rewrites the amount and the button text.
 */
namespace GameUI;

/// <summary>Lets the player choose an amount of an item. No screen opens it; scripts may, and patch <see cref="UseButton"/>.</summary>
public sealed class AddMeridianChipDialog : DialogUI<AddMeridianChipDialog>
{
    public const string ITEM_NAME = "UI/Dialog/Character/AddMeridianChipDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_AddMeridianChipDialog, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    static readonly Color32 amountColor = new(0, 200, 0);

    public CommonItemIcon itemIcon;
    public Text labName;
    public Text labNowAmount;
    public Text labUseAmount;
    public Text labMaxAmount;
    public Text labButton;

    int chipAmount = 1;
    int maxCount = 1;

    public static void Show(ItemData data, int maxCount) => UI.Dialog.ShowUI<AddMeridianChipDialog>(ThisInfo, dialog => dialog.SetData(data, maxCount));

    public void SetData(ItemData data, int maxCount)
    {
        this.maxCount = maxCount;
        chipAmount = 1;
        itemIcon.SetItemIconData(data, null, "");
        labName.Value = data.Name;
        labNowAmount.Value = $"{UIData.StrColorDarkRed}拥有 {UIData.ColorText($"{data.NowAmount}", amountColor)} 件{UIData.StrColorEnd}";
        labMaxAmount.Value = $"{maxCount}";
        // A step of 0 changes nothing but writes the amount and button labels.
        ChangeMeridianChipAmount(0, false);
    }

    public void ChangeMeridianChipAmount(int amount, bool isMax)
    {
        // With a maximum of 5 and 4 chosen, +10 gives 5 and -10 gives 1. The lower bound is
        // applied last, so it wins over a smaller maximum; isMax takes the maximum as it is.
        chipAmount = isMax ? maxCount : Math.Max(Math.Min(chipAmount + amount, maxCount), 1);
        labUseAmount.Value = $"{chipAmount}";
        UpdateButtonText();
    }

    public void UpdateButtonText() => labButton.Value = chipAmount == maxCount ? "修炼" : "确定";

    /// <summary>The chosen amount has no effect.</summary>
    public void UseButton() => UI.Dialog.CloseUI();
}
