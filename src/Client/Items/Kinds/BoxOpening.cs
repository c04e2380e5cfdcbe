using GameUI;

namespace GameClient;

/// <summary>Opens boxes of items, shows what was inside, and asks the player about what did not fit into the bags.</summary>
static class BoxOpening
{
    public static void Open(ItemData box, string action, int amount, Action<bool>? onDone) =>
        Client.DataPack.Request("Bag", action, [box.ID, amount], reply =>
        {
            var rewards = RewardItemInfo.ReadRewards(reply[0].AsArray());
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
            Client.Bag.ApplyBagCache(reply[2].GetArray());
            box.SetAmount(reply[3].AsInt(), null);

            GetItemDialog.Show("恭喜开出以下物品", rewards, CheckOverflow, "", true);
        }, onDone);

    static void CheckOverflow()
    {
        var overflow = Client.Bag.GetCache();
        if (overflow.Count == 0)
            return;
        if (Client.Bag.IsBagRoomsEnough(overflow))
        {
            CloseDetails();
            return;
        }

        // The overflow dialog sells the rooms of what is kept, however much the bags hold beyond theirs.
        var needed = Client.Bag.CalculateRooms(overflow);
        var missing = Missing("{0}个装备格，", ItemClass.Equipment) + Missing("{0}个消耗品格，", ItemClass.Consumable) + Missing("{0}个材料格，", ItemClass.Material);
        NoticeTip.Ask($"背包空间不足，需要扩充{missing}", "前往扩充", "丢弃物品", Extend, AskToAbandon);

        string Missing(string format, ItemClass bag) => needed.Find(room => room.Data!.ItemClass == bag) is { } room ? string.Format(format, room.Room) : "";

        void AskToAbandon() => NoticeTip.Warn(
            "确定放弃扩充吗？未放入背包的物品将被丢弃", "确定放弃", "继续扩充", () => Client.Bag.AbandonCacheItem(_ => CloseDetails()), Extend);

        void Extend()
        {
            CloseDetails();
            GetCacheItemDialog.Show([.. overflow]);
        }
    }

    /// <summary>The details of the last box have closed by themselves, and what the bag has shown meanwhile must stay open.</summary>
    static void CloseDetails() => UI.Dialog.CloseDialog(PackageItemInfoDialog.ThisInfo.Type);
}
