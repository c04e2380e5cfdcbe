namespace GameUI;

/// <summary>What screens tell the player when rewards do not fit into the bags.</summary>
static class RoomCheck
{
    /// <summary>Returns whether the bag has room for the rewards, and tells the player when it has not.</summary>
    public static bool Fits(params List<ItemAmount>? rewards)
    {
        if (Client.Bag.IsBagRoomsEnough(rewards))
            return true;
        ShowNoRoom();
        return false;
    }

    /// <summary>Returns whether the equipment bag has room for so many pieces. If not, it offers to extend the bag.</summary>
    public static bool FitsPieces(int pieces)
    {
        var lacking = Client.Bag.GetBagInfoByType(ItemClass.Equipment)?.Lacking(pieces) ?? 0;
        if (lacking > 0)
            OfferRooms(ItemClass.Equipment, lacking);
        return lacking <= 0;
    }

    public static void ShowNoRoom() => UI.Interface.ShowNoBagRoomTip(0, "缺少{0}个背包格子，是否扩充？");

    /// <summary>Says which bag is full and opens the dialog that extends it by the missing rooms.</summary>
    public static void OfferRooms(ItemClass bag, int rooms)
    {
        TextTip.Show(bag switch
        {
            ItemClass.Equipment => "装备背包空间不足，快去扩充背包空间吧！",
            ItemClass.Consumable => "消耗品背包空间不足，快去扩充背包空间吧！",
            _ => "材料背包空间不足，快去扩充背包空间吧！",
        });
        BagExtendDialog.Show(Client.Bag.GetBagInfoByType(bag)!, rooms, null);
    }
}
