/*
 * Draws one waiting gift and lets the player collect or delete it. RefreshData fills the icon,
 * name and cost; GetGift turns the gift's status into a hint or passes the item to Collect, which
 * checks the bag before it calls info.Get. Collecting and deleting both end in UpdateList, which
 * reloads the open GetGiftDialog.
 */
namespace GameUI;

/// <summary>A gift that waits, with the cost of collecting it.</summary>
public sealed class GetGiftItem : ListCell<FriendGiftInfo>
{
    public Text txtName;
    public Text txtCost;
    public CommonItemIcon itemIcon;

    /// <summary>Its parent holds the whole cost.</summary>
    public Image imgCostIcon;

    public override void RefreshData() => SetItemData();

    public void SetItemData()
    {
        itemIcon.Object.Active = info.ItemInfo != null;
        itemIcon.SetItemIconData(info.ItemInfo?.Data, info.ItemInfo?.Amount, "");
        txtName.Value = info.ItemInfo?.Data.Name ?? "";
        SetCost();
    }

    void SetCost()
    {
        var cost = info.Cost;
        imgCostIcon.Place.Parent!.Object.Active = cost != null;
        if (cost == null)
            return;
        // A price of 100 is plain with 100 or more in hand and red with 99.
        txtCost.Value = cost.Data.NowAmount >= cost.Amount ? $"{cost.Amount}" : Colored.Red(cost.Amount);
        imgCostIcon.Sprite = AtlasManager.GetSprite(cost.Data.Icon.Mark ?? cost.Data.Icon.Content);
    }

    public void GetGift()
    {
        switch (info.GetStatus())
        {
            case FriendGiftGetStatus.AlreadyGot:
                TextTip.Show("已经领取过了");
                break;
            case FriendGiftGetStatus.NoGold:
                UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
                break;
            case FriendGiftGetStatus.NoGem:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            case FriendGiftGetStatus.NoCurrency:
                TextTip.Show("领取所需货币不足");
                ItemInfoTipDialog.Show(info.Cost!.Data);
                break;
            // The pattern binds the item here, so Collect gets a value that is not null.
            case FriendGiftGetStatus.CanGet when info.ItemInfo is { } gift:
                Collect(gift);
                break;
        }
    }

    void Collect(ItemAmount gift)
    {
        // A full bag stops the gift here, before info.Get is called.
        if (!Client.Bag.IsBagRoomEnough(gift))
        {
            RoomCheck.ShowNoRoom();
            return;
        }
        info.Get(success =>
        {
            if (success)
                GetItemDialog.Show("获得礼物", [new RewardItemInfo(gift)], null, true);
            UpdateList(success);
        });
    }

    public void DeleteGift()
    {
        // The confirmation runs later, when the cell may hold another gift; the local keeps the
        // one the player chose.
        var gift = info;
        NoticeTip.Warn("该礼物将消失，是否确定？", () => gift.DeleteGift(UpdateList));
    }

    /// <summary>
    /// Works on the dialog and not on a cell; after a failure, or once the dialog is gone, there is
    /// nothing to reload.
    /// </summary>
    static void UpdateList(bool success)
    {
        if (success && GetGiftDialog.instance)
            GetGiftDialog.instance.UpdateGiftLogInfo();
    }
}
