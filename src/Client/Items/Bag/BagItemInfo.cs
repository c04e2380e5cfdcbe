namespace GameClient;

/// <summary>The player's stack of an item. Expiring items have an end time for each unit.</summary>
public class BagItemInfo : ItemAmount
{
    /// <summary>Newer stacks have higher indices.</summary>
    public readonly long Index;

    /// <summary>On the server's clock.</summary>
    public List<long> EndTime { get; private set; }

    public BagItemInfo(int itemID, int amount, long index, List<long>? endTime) : base(itemID, amount) => (Index, EndTime) = (index, endTime ?? []);
    public BagItemInfo(ItemData data, int amount) : base(data, amount) => EndTime = [];

    /// <summary>Reads a stack from the login state.</summary>
    public BagItemInfo(JObject jo) : base(jo)
    {
        Index = jo["Index"].OptLong(0);
        EndTime = jo["EndTime"].OptArray().ToList(time => time.OptLong(0));
    }

    /// <summary>A module refers to this stack for good, so it stays in the bag when it is empty.</summary>
    internal bool IsKept { get; set; }

    internal static bool IsOver(long endTime) => endTime <= Client.System.NowTimeStamp;

    /// <summary>Every change goes through here, so that slots, listeners and end times stay in step.</summary>
    /// <param name="arr">The server's entry that the amount comes from, if any.</param>
    public void SetAmount(int amount, JArray? arr)
    {
        var old = Amount;
        var now = Math.Max(amount, 0);
        Client.Bag.GetBagInfoByType(Data.ItemClass)?.UseRoom(ModBag.Rooms(now, Data) - ModBag.Rooms(old, Data));
        Amount = now;
        if (now != old)
        {
            Data.OnNowAmountChange();
            Client.EventMgr.SendEvent(EventEnum.Item_AmountChange, Data.ID, old, now);
        }
        if (now == 0 && !IsKept && Data.ItemClass != ItemClass.Currency)
            Client.Bag.RemoveItem(Data.ID);
        if (arr is { Count: >= 3 })
            EndTime = arr[2].AsArray().ToList(time => time.AsLong());
    }

    /// <summary>Returns false and changes nothing if there is not enough or the delta is 0.</summary>
    public bool ChangeAmount(int delta)
    {
        if (delta == 0 || Amount + delta < 0)
            return false;
        SetAmount(Amount + delta, null);
        return true;
    }

    /// <param name="args">Arguments for the item's kind, such as the target hero.</param>
    public void Use(int amount, object[] args, Action<bool>? onDone)
    {
        if (Amount < amount)
        {
            if (onDone == null)
                return;
            onDone(false);
            Log.Info("need more");
            return;
        }
        if (Data.TimeType != TimeType.Always)
            for (var i = 0; i < amount; i++)
                if (IsOver(EndTime[i]))
                {
                    onDone?.Invoke(false);
                    CheckItem(null);
                    return;
                }
        Data.OnUse(amount, args, onDone);
    }

    /// <param name="index">The units to sell, for items that expire individually.</param>
    public void Sell(int amount, Action<bool>? onDone, List<int>? index = null)
    {
        var copies = Data.TimeType == TimeType.UnoverlaySpan && index?.Count == amount ? new JArray(index) : null;
        Client.DataPack.Request("Bag", "SellItem", [Data.ID, amount, copies], reply =>
        {
            Client.Me.Gold.SetValue(reply[0].AsLong(), reply[1].AsLong());
            SetAmount(reply[2].AsInt(), null);
            List<ItemAmount> sold = [new(Data, amount)];
            Client.EventMgr.SendEvent(EventEnum.Item_Sell, sold);
            Client.EventMgr.SendEvent(EventEnum.Item_SellInShop, sold);
        }, onDone);
    }

    /// <summary>Asks the server to remove expired units.</summary>
    public void CheckItem(Action<bool>? onDone) =>
        Client.DataPack.Request("Bag", "CheckItem", [new JArray { Data.ID }], reply => Client.Bag.ApplyItemAmount(reply[0].GetArray(), null), onDone);
}
