namespace GameUI;

/// <summary>Sells the player more rooms of one bag for gems.</summary>
public sealed class BagExtendDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Package/BagExtendDialog";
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
    public static void Show(BagInfo bagInfo, int extendRooms, Action<bool>? onDone) =>
        UI.Dialog.ShowUI<BagExtendDialog>(ThisInfo, dialog => dialog.Init(bagInfo, extendRooms, onDone));

    /// <summary>Returns whether the equipment bag has that many free rooms. If not, it tells the player and opens the dialog.</summary>
    /// <param name="offersAll">The dialog starts at the missing rooms instead of one.</param>
    public static bool CheckEquipmentRooms(int rooms, bool offersAll = false)
    {
        if (Client.Bag.GetBagInfoByType(ItemClass.Equipment) is not { } bag || bag.RemainRoom >= rooms)
            return true;
        TextTip.Show("装备背包空间不足，快去扩充背包空间吧！");
        Show(bag, offersAll ? rooms - bag.RemainRoom : 1, null);
        return false;
    }

    public void Init(BagInfo bagInfo, int extendRooms, Action<bool>? action)
    {
        this.bagInfo = bagInfo;
        extendRoom = extendRooms;
        onDone = action ?? onDone;
        UpdateInfo();
    }

    long Cost => bagInfo!.GetExtendCost(extendRoom, ItemType.Gem);

    public void UpdateInfo()
    {
        txtBag.Value = $"{bagInfo!.Data.Name}背包  {bagInfo.AllRoom} → {bagInfo.AllRoom + extendRoom} 格";
        txtExtend.Value = $"{extendRoom}";
        txtCostAmount.Value = $"{(Client.Me.Gem.Amount < Cost ? UIData.StrColorRed : UIData.StrColorDarkGreen)}x{Cost:#,0}{UIData.StrColorEnd}";
    }

    public void AddRoom()
    {
        if (extendRoom < MostRooms)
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
        if (Client.Me.Gem.Amount < Cost)
        {
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
            return;
        }
        bagInfo!.Extend(extendRoom, success =>
        {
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
