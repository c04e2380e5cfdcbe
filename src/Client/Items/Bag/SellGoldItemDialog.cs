/*
 * Shows a list of stacks with their total price and sells them all on one confirmation.
 * SetDialogData keeps the list and picks between fixed icons and a scrolling list. SellOKButton
 * issues one sale per remaining stack, and a final callback reports a single result for all of
 * them.
 */
namespace GameUI;

/// <summary>Sells whole stacks at once. The shop offers it for items whose only use is their price.</summary>
public sealed class SellGoldItemDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_SellGoldItem, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Store/SellGoldItemDialog"])
    {
        IsNotCloseClear = true,
    };

    public List<CommonItemIcon> itemList = [];
    public SceneObject goSimpleItems;
    public SceneObject goLooplist;
    public LoopListContent scrollContent;
    public Text labPrice;

    List<BagItemInfo> infoList = [];

    public static void Show(List<BagItemInfo>? list) => UI.Dialog.ShowUI<SellGoldItemDialog>(ThisInfo, dialog => dialog.SetDialogData(list));

    public void SetDialogData(List<BagItemInfo>? list)
    {
        // A null or empty list is logged and leaves the dialog's fields as they were.
        if (list is not { Count: > 0 })
        {
            Log.Error("list is null");
            return;
        }
        infoList = list;
        var total = list.Sum(stack => (long)stack.Data.SellingPrice * stack.Amount);
        labPrice.Value = CommonUtil.AmountText(total);
        // The fixed icons are used while they suffice: with 4 icons, 4 stacks fit and a fifth
        // switches to the scrolling list.
        goSimpleItems.Active = list.Count <= itemList.Count;
        goLooplist.Active = !goSimpleItems.Active;
        if (goSimpleItems.Active)
            SetSimpleItems();
        else
            SetLooplist();
    }

    public void SetSimpleItems() => CommonItemIcon.Fill(itemList, infoList);
    public void SetLooplist() => scrollContent.setData(infoList);

    public void SellOKButton()
    {
        // Shared by all the callbacks below. Each sale can only set it, so one failure outlasts
        // later successes, and the last callback reads it when it runs. The dialog closes only if
        // nothing failed.
        var hasFailed = false;
        // After a partial failure, only the stacks that are left are sold again.
        foreach (var stack in infoList.FindAll(stack => stack.Amount > 0))
            stack.Sell(stack.Amount, success => hasFailed |= !success);
        Client.DataPack.AddCallBack(success =>
        {
            if (hasFailed || !success)
            {
                TextTip.Show("未出售成功");
                return;
            }
            TextTip.Show("出售成功");
            AudioController.Instance.PlayUISfx(AudioName.Audio_Sale_Buy);
            UI.Dialog.CloseDialog(ThisInfo.Type);
        });
    }
}
