namespace GameUI;

static class RoomCheck
{
    /// <summary>Returns whether the bag has room for the rewards, and tells the player when it has not.</summary>
    public static bool Fits(params List<ItemAmount> rewards)
    {
        if (Client.Bag.IsBagRoomsEnough(rewards))
            return true;
        UI.Interface.ShowNoBagRoomTip(0, "缺少{0}个背包格子，是否扩充？");
        return false;
    }
}
