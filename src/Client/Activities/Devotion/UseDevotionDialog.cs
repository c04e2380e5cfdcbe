/*
 * Lets the player pick an amount from 1 up to a maximum set by the caller, then hands it to the
 * caller's callback. Show opens the dialog and SetData resets the amount to 1; ChangeUseAmount and
 * UseButton then adjust and confirm it.
 */
namespace GameUI;

/// <summary>Asks how many devotion items to use. The caller closes the dialog.</summary>
public sealed class UseDevotionDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_UseDevotion, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Activity/UseDevotionDialog"]);

    public CommonItemIcon itemIcon;
    public Text labName;
    public Text labNowAmount;
    public Text labUseAmount;
    public Text labMaxAmount;
    public Color amountColor;

    int chipAmount = 1;
    int maxCount = 1;
    Action<int>? onDone;

    public static void Show(ItemData _data, int _maxCount, Action<int> onDone) =>
        UI.Dialog.ShowUI<UseDevotionDialog>(ThisInfo, dialog => dialog.SetData(_data, _maxCount, onDone));

    public void SetData(ItemData _data, int _maxCount, Action<int> onDone)
    {
        this.onDone = onDone;
        chipAmount = 1;
        maxCount = _maxCount;
        itemIcon.SetItemIconData(_data, null, "");
        labName.Value = _data.Name;
        labNowAmount.Value = $"拥有 {UIData.ColorText($"{_data.NowAmount}", amountColor)} 件";
        labUseAmount.Value = $"{chipAmount}";
        labMaxAmount.Value = $"{maxCount}";
    }

    /// <summary>
    /// Adds a signed step and clamps the sum: with a maximum of 5, 4 plus 10 gives 5. _isMax jumps
    /// to the maximum and ignores the step. maxCount must be at least 1, because Math.Clamp throws
    /// when its bounds cross.
    /// </summary>
    public void ChangeUseAmount(int _amount, bool _isMax)
    {
        chipAmount = _isMax ? maxCount : Math.Clamp(chipAmount + _amount, 1, maxCount);
        labUseAmount.Value = $"{chipAmount}";
    }

    public void UseButton() => onDone?.Invoke(chipAmount);
}
