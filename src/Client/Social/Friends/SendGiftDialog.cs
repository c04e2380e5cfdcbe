/*
 * Lets the player pick an item and an amount and gives them to a friend. SetData stores the friend
 * and calls UpdateInfo, which refills the items and settles the choice through SetItemInfo; a
 * SendGiftItem calls SetItemInfo too when it is chosen. SendButton gives sendAmount of the chosen
 * item, and a success leads back to UpdateInfo.
 */
namespace GameUI;

/// <summary>Gives items from the bag to one friend.</summary>
public sealed class SendGiftDialog : DialogUI<SendGiftDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_SendGift, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Friend/SendGiftDialog"]);

    public LoopListContent scrollItems;
    public Text txtNickname;
    public Text txtUseAmount;
    public CommonItemIcon itemIcon;
    public Text txtItemName;

    /// <summary>Shown while there is nothing to give.</summary>
    public SceneObject goEmpty;

    FriendInfo friendInfo;
    int sendAmount;

    public ItemAmount? itemInfo { get; private set; }

    int maxCount => itemInfo?.Amount ?? 0;
    string FriendName => PlayerText.Line(friendInfo.GetNickName());

    public static void Show(FriendInfo friend) => UI.Dialog.ShowUI<SendGiftDialog>(ThisInfo, dialog => dialog.SetData(friend));

    public void SetData(FriendInfo friend)
    {
        friendInfo = friend;
        txtNickname.Value = "赠送给好友：" + FriendName;
        UpdateInfo();
    }

    /// <summary>What was chosen stays chosen while the player has more of it.</summary>
    public void UpdateInfo()
    {
        SetBagItemData();
        SetItemInfo(itemInfo is { Amount: > 0 } ? itemInfo : null);
    }

    static List<BagItemInfo> Giveable() => Client.Bag.GetCanGiveItems().FindAll(entry => entry.Amount > 0);

    public void SetBagItemData() => scrollItems.Refill(Giveable());

    /// <param name="entry">Null selects the first one.</param>
    public void SetItemInfo(ItemAmount? entry)
    {
        // Falls back to the first item that can be given, and stays null when there is none.
        itemInfo = entry ?? Giveable().FirstOrDefault();
        itemIcon.Object.Active = itemInfo != null;
        goEmpty.Active = itemInfo == null;
        itemIcon.SetItemIconData(itemInfo?.Data, null, "");
        txtItemName.Value = itemInfo?.Data.Name ?? "";
        SetAmount(1);
        // The rows read itemInfo to show which one is selected, so they are redrawn after it is
        // set.
        scrollItems.RefreshItemData();
    }

    /// <summary>
    /// Kept between 1 and maxCount: with 5 in the bag, 3 + 10 gives 5 and 3 - 10 gives 1. With
    /// nothing chosen maxCount is 0, and so is the result.
    /// </summary>
    public void ChangeUseAmount(int step, bool isMax) => SetAmount(isMax ? maxCount : Math.Min(Math.Max(sendAmount + step, 1), maxCount));

    void SetAmount(int amount)
    {
        sendAmount = amount;
        txtUseAmount.Value = $"{amount}";
    }

    public void SendButton()
    {
        // The item is held in a local, because itemInfo may change before the answer whose toast
        // names it.
        if (itemInfo?.Data is not { } item)
        {
            TextTip.Show("当前无可赠送的物品");
            return;
        }
        friendInfo.GiveItem(item, sendAmount, success =>
        {
            if (!success)
                return;
            var end = UIData.StrColorEnd;
            TextTip.Show($"向好友 {UIData.StrColorLightBlue}{FriendName}{end} 赠送物品 {UIData.StrColorGreen}{item.Name}{end} 成功");
            if (this)
                UpdateInfo();
        });
    }
}
