namespace GameClient;

public partial class ModBag
{
    static void Request(string action, JArray? arguments, Action<JArray>? onSuccess, Action<bool>? onDone) =>
        Client.DataPack.Request("Bag", action, arguments, onSuccess, onDone);

    /// <summary>Returns the items that did not fit. They wait on the server until the player claims or discards them.</summary>
    public List<ItemAmount> GetCache() => cacheList;

    /// <param name="itemArr">[[item, amount], …]; null empties the cache.</param>
    public void ApplyBagCache(JArray? itemArr)
    {
        cacheList.Clear();
        for (var i = 0; i < itemArr?.Count; i++)
            cacheList.Add(new(itemArr[i].AsArray()));
    }

    /// <param name="CurrencyID">The item to pay with.</param>
    public void ExtendBags(List<BagRoom> ExtendRoom, int CurrencyID, Action<bool>? OnDone)
    {
        var order = JArray.From(ExtendRoom, bag => new JArray { bag.ID, bag.Room });
        Request("ExtendBags", [order, CurrencyID], reply =>
        {
            ApplyItemAmount(reply[0].GetArray(), null);
            ApplyBagInfo(reply[1].GetArray());
            Client.EventMgr.SendEvent(EventEnum.Bag_ExtendBags, order, CurrencyID);
        }, OnDone);
    }

    /// <summary>Buys slots and then claims the waiting items.</summary>
    public void ExtendBagsAndGetCache(List<BagRoom> ExtendRoom, int CurrencyID, List<ItemAmount> addItems, Action<bool, List<RewardItemInfo>?>? OnDone) =>
        ExtendBags(ExtendRoom, CurrencyID, extended =>
        {
            if (extended)
                GetCacheItem(addItems, OnDone);
            else
                OnDone?.Invoke(false, null);
        });

    /// <summary>Claims the waiting items for which there is room by now.</summary>
    /// <param name="onDone">Receives what has come in. Called immediately when nothing fits.</param>
    public void GetFittingCache(Action<List<RewardItemInfo>> onDone)
    {
        List<ItemAmount> fitting = [];
        foreach (var item in cacheList)
            if (IsBagRoomsEnough([.. fitting, item]))
                fitting.Add(item);
        if (fitting.Count > 0)
            GetCacheItem(fitting, (_, received) => onDone(received!));
        else
            onDone([]);
    }

    void GetCacheItem(List<ItemAmount> items, Action<bool, List<RewardItemInfo>?>? onDone)
    {
        List<RewardItemInfo> received = [];
        Request("GetCacheItem", [JArray.From(items, item => item.ToArray())], reply =>
        {
            received.AddRange(RewardItemInfo.ReadRewards(reply[0].AsArray()));
            ApplyItemAmount(reply[1].GetArray(), received);
            ApplyBagCache(reply[2].GetArray());
        }, success => onDone?.Invoke(success, received));
    }

    /// <summary>Discards all waiting items.</summary>
    public void AbandonCacheItem(Action<bool>? onDone) => Request("AbandonCacheItem", null, _ => ApplyBagCache(null), onDone);

    /// <param name="onDone">Receives whether the sale succeeded and the gold earned.</param>
    public void SellItems(List<GridBagItemInfo> items, Action<bool, int>? onDone)
    {
        var gold = 0;
        Request("SellItems", [JArray.From(items, part => new JArray { part.Data.ID, part.Amount })], reply =>
        {
            List<ItemAmount> sold = [.. items.Select(part => new ItemAmount(part.Data, part.Amount))];
            Client.Me.Gold.SetValue(reply[0].AsLong(), reply[1].AsLong());
            gold = reply[2].AsInt();
            ApplyItemAmount(reply[3].GetArray(), null);
            Client.EventMgr.SendEvent(EventEnum.Item_Sell, sold);
        }, success => onDone?.Invoke(success, gold));
    }

    /// <summary>Asks the server to remove all expired items.</summary>
    public void CheckItem()
    {
        var over = new JArray();
        foreach (var stack in itemList.Values)
            if (stack.Data.TimeType != TimeType.Always)
                foreach (var time in stack.EndTime)
                    if (BagItemInfo.IsOver(time))
                        over.Add(stack.Data.ID);
        if (over.Count > 0)
            Request("CheckItem", [over], reply => ApplyItemAmount(reply[0].GetArray(), null), null);
    }

    /// <summary>Removes expired units from the stacks and returns them, with one entry for every stack that can expire.</summary>
    public List<BagItemInfo> CheckOutTimeItem()
    {
        var over = new List<BagItemInfo>();
        for (var i = 0; i < itemList.Count; i++)
        {
            var (id, stack) = itemList.GetAt(i);
            if (stack.Data.TimeType == TimeType.Always)
                continue;
            var ended = stack.EndTime.FindAll(BagItemInfo.IsOver);
            var kept = stack.EndTime.FindAll(time => !BagItemInfo.IsOver(time));
            over.Add(new(id, ended.Count, stack.Index, ended));
            itemList.SetAt(i, new(id, kept.Count, stack.Index, kept));
        }
        return over;
    }
}
