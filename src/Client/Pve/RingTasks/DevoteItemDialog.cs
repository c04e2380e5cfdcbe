/*
 * Draws each requested item with an owned/required count and passes the two buttons on to the
 * caller's actions. SetData stores the list and the actions, and UpdateInfo redraws from them
 * after SetData, on resuming and whenever gold changes.
 */
namespace GameUI;

/// <summary>Shows what a hand-in task asks for and how much of it the player owns. The caller's actions close the dialog.</summary>
public sealed class DevoteItemDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_DevoteItem, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Misc/DevoteItemDialog"])
    {
        IsNotCloseClear = true,
    };

    public List<CommonItemIcon> Items = [];

    List<ItemAmount>? itemList;
    Action? onDevote;
    Action? onFinishNow;

    public static void Show(List<ItemAmount>? itemList, Action? onConfim, Action? onFinishNow) =>
        UI.Dialog.ShowUI<DevoteItemDialog>(ThisInfo, dialog => dialog.SetData(itemList, onConfim, onFinishNow));

    /// <summary>How much of an item the player can hand in.</summary>
    public static long Owned(ItemData item) => item.ItemType == ItemType.RewardGold ? Client.Me.Gold.NowValue : item.NowAmount;

    /// <summary>
    /// Gold is the only amount followed while the dialog is open; changes to other items appear at
    /// the next redraw.
    /// </summary>
    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnGoldChange, EventEnum.Player_GoldChange);

    public void SetData(List<ItemAmount>? itemList, Action? onConfim, Action? onFinishNow)
    {
        // Keeps the caller's list itself, so later changes to it show at the next redraw.
        this.itemList = itemList;
        onDevote = onConfim;
        this.onFinishNow = onFinishNow;
        UpdateInfo();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        UpdateInfo();
    }

    /// <summary>
    /// Does not compare the amounts; the colours only inform, and the caller's action decides.
    /// </summary>
    public void Devote() => onDevote?.Invoke();
    public void FinishNow() => onFinishNow?.Invoke();

    void OnGoldChange(EventEnum type, object[] args) => UpdateInfo();

    void UpdateInfo()
    {
        // With nothing to ask for, null or empty, the dialog closes itself.
        if (itemList is not { Count: > 0 })
        {
            UI.Dialog.CloseUI();
            return;
        }
        CommonItemIcon.Fill(Items, itemList);
        foreach (var (icon, asked) in Items.Zip(itemList))
        {
            var owned = Owned(asked.Data);
            // Owning exactly enough counts: 5 of 5 is green, 4 of 5 red.
            var color = owned >= asked.Amount ? UIData.StrColorDarkGreen : UIData.StrColorRed;
            icon.labAmount!.Object.Active = true;
            icon.labAmount.Value = $"{color}{CommonUtil.AmountText(owned)}/{CommonUtil.AmountText(asked.Amount)}{UIData.StrColorEnd}";
        }
    }
}
