/*
 * Lets the player choose how many rooms to add to one bag and pay for them in gems. Show refuses a
 * bag with nothing left to sell, otherwise it opens the dialog and Init stores the bag, the count
 * and the callback that the other methods use. The plus and minus steps change the count and
 * redraw the price, and Extend hands the purchase to BagInfo, whose reply closes the dialog.
 */
namespace GameUI;

/// <summary>Sells the player more rooms of one bag for gems.</summary>
public sealed class BagExtendDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Package/BagExtendDialog";
    internal const string LargestTip = "背包已扩充到最大";
    const int MostRooms = 10;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_PackageExtend, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public Text txtBag;
    public Text txtExtend;
    public Text txtCostAmount;

    BagInfo? bagInfo;
    int extendRoom;
    Action<bool>? onDone;

    public static void Show(BagInfo bagInfo) => Show(bagInfo, 1, null);

    /// <param name="onDone">Called after the dialog has closed, with whether the bag was extended. A cancel does not call it.</param>
    public static void Show(BagInfo bagInfo, int extendRooms, Action<bool>? onDone)
    {
        if (bagInfo.RoomsForSale < 1)
            TextTip.Show(LargestTip);
        else
            UI.Dialog.ShowUI<BagExtendDialog>(ThisInfo, dialog => dialog.Init(bagInfo, extendRooms, onDone));
    }

    public void Init(BagInfo bagInfo, int extendRooms, Action<bool>? action)
    {
        this.bagInfo = bagInfo;
        // A caller may ask for more rooms than are left, so the count is cut: 8 asked with 5 for
        // sale starts at 5.
        extendRoom = Math.Min(extendRooms, bagInfo.RoomsForSale);
        onDone = action ?? onDone;
        UpdateInfo();
    }

    /// <summary>
    /// Recomputed at each read, since each further room has its own price. With Value_A 20, Value_B
    /// 10 and no rooms bought so far, 3 rooms cost 10 + 11 + 12 = 33.
    /// </summary>
    long Cost => bagInfo!.GetExtendCost(extendRoom, ItemType.Gem);

    public void UpdateInfo()
    {
        txtBag.Value = $"{bagInfo!.Data.Name}背包  {bagInfo.AllRoom} → {bagInfo.AllRoom + extendRoom} 格";
        txtExtend.Value = $"{extendRoom}";
        txtCostAmount.Value = $"{(Client.Me.Gem.Amount < Cost ? UIData.StrColorRed : UIData.StrColorDarkGreen)}x{Cost:#,0}{UIData.StrColorEnd}";
    }

    public void AddRoom()
    {
        // Steps stop at ten or at what is left for sale, whichever is less. A caller's start above
        // ten stays as it is and can only go down.
        if (extendRoom < Math.Min(MostRooms, bagInfo!.RoomsForSale))
            extendRoom++;
        UpdateInfo();
    }

    public void ReduceRoom()
    {
        if (extendRoom > 1)
            extendRoom--;
        UpdateInfo();
    }

    public void Extend()
    {
        // Without enough gems no request is sent and the dialog is not closed here, so ResumeUI
        // can redraw the price colour afterwards.
        if (Client.Me.Gem.Amount < Cost)
        {
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
            return;
        }
        bagInfo!.Extend(extendRoom, success =>
        {
            // Closing comes before onDone, so that the callback runs with this dialog already
            // gone. It also happens when the purchase fails.
            UI.Dialog.CloseDialog(ThisInfo.Type);
            if (success)
                AudioController.Instance.PlayUISfx(AudioName.Audio_Sale_Buy);
            onDone?.Invoke(success);
        });
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        if (bagInfo == null)
            UI.Dialog.CloseUI();
        else
            UpdateInfo();
    }
}
