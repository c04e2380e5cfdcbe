/*
 * Lets the player type or step an amount and hands it to a callback. SetData stores the range and
 * the first amount; typing and the add and reduce buttons then all go through Take, which keeps
 * Value and the shown text the same and within the range. Confirming passes Value on, while
 * cancelling closes without calling back.
 */
namespace GameUI;

/// <summary>Asks for a number within a range.</summary>
public sealed class CommonAmountInputDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_CommonAmountInput, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Common/CommonAmountInputDialog"]);

    public TextInput iptfAmount;

    public int MinAmount { get; set; }
    public int MaxAmount { get; set; }

    /// <summary>The suggested amount.</summary>
    public int DefuseAmount { get; set; }
    public int Value { get; set; }
    public Action<int>? OnConfirm { get; set; }

    public static void Show(int minAmount, int maxAmount, Action<int>? onConfirm, int defuseAmount) =>
        UI.Dialog.ShowUI<CommonAmountInputDialog>(ThisInfo, dialog => dialog.SetData(minAmount, maxAmount, onConfirm, defuseAmount));

    public void SetData(int minAmount, int maxAmount, Action<int>? onConfirm, int defuseAmount)
    {
        (MinAmount, MaxAmount, DefuseAmount, OnConfirm) = (minAmount, maxAmount, defuseAmount, onConfirm);
        // The range must be stored before this call, because Take clamps against it.
        Take(defuseAmount > minAmount && defuseAmount < maxAmount ? defuseAmount : minAmount);
    }

    /// <exception cref="FormatException">The text is not an integer; nothing changes.</exception>
    public void OnValueChange(string strvalue) => Take(int.Parse(strvalue));

    void Take(int amount)
    {
        // With a range of 1 to 50, 80 becomes 50 and 0 becomes 1. MinAmount is applied last, so it
        // wins if the range is empty.
        Value = Math.Max(Math.Min(amount, MaxAmount), MinAmount);
        iptfAmount.Value = $"{Value}";
    }

    public void OnClickAdd() => Take(Value + 1);
    public void OnClickReduce() => Take(Value - 1);
    public void OnClickCancel() => UI.Dialog.CloseUI();

    public void OnClickConfig()
    {
        OnConfirm?.Invoke(Value);
        UI.Dialog.CloseUI();
    }
}
