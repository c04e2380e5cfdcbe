namespace GameClient;

/// <summary>Gets the outcome of opening a chest: the rewards, and the items for which the bag had no room.</summary>
public delegate void ChestOpened(bool success, List<RewardItemInfo> rewards, List<ItemAmount> held);

/// <summary>A place where a chest waits to be opened.</summary>
public abstract class ChestPlace(int id)
{
    public readonly int ID = id;
    public int ChestID;

    /// <summary>The server time at which the chest was put in; 0 while the place is empty.</summary>
    public long StartTime;

    public ChestData? Chest => Client.Chest.GetChest(ChestID);
    public virtual bool HasChest => Chest != null;
    public int LeftOpenSeconds => HasChest && Chest is { } chest ? (int)Math.Max(0, chest.UnlockTime - Waited) : 0;
    public string OpenTimeDesc => HasChest ? ChestData.GetOpenTimeDesc(LeftOpenSeconds) : "";
    public int OpenNowCost => Chest?.GetOpenNowCost(LeftOpenSeconds) ?? 0;

    protected virtual long Waited => Client.System.NowTimeStamp - StartTime;

    public abstract void Open(ChestOpened? onDone);
    public abstract void OpenNow(ChestOpened? onDone);

    /// <param name="json">What the server tells of the place; empty for an empty place.</param>
    internal virtual void InitInfo(JObject json)
    {
        ChestID = json["ChestID"].OptInt(0);
        StartTime = json["StartTime"].OptLong(0);
    }

    internal void RequestPutIn(string module, string action, int chestID, EventEnum told, Action<bool>? onDone) =>
        Client.DataPack.Request(module, action, [ID, chestID], reply =>
        {
            Client.Chest.GetChest(chestID)!.Item.SetAmount(reply[0].AsInt(), null);
            InitInfo(new() { ["ChestID"] = chestID, ["StartTime"] = reply[1].AsLong() });
            Client.EventMgr.SendEvent(told, ID, chestID);
        }, onDone);

    /// <param name="isEarly">It costs keys. The reply begins with how many are left, and the events tell how many were spent.</param>
    internal void RequestOpen(string module, string action, bool isEarly, EventEnum[] told, ChestOpened? onDone)
    {
        if (Chest is not { Currency: var currency })
            return;
        var loot = new ChestLoot();
        object[] facts = [ID, ChestID]; // Before a late answer comes, the place may be known to be empty.
        Client.DataPack.Request(module, action, [ID], reply =>
        {
            var first = 0;
            if (isEarly)
            {
                var left = reply[first++].AsInt();
                facts = [.. facts, currency.NowAmount - left];
                currency.SetAmount(left, null);
            }
            loot.Receive(reply[first], reply[first + 1], reply[first + 2]);
            InitInfo(new());
            foreach (var type in told)
                Client.EventMgr.SendEvent(type, facts);
            Client.EventMgr.SendEvent(EventEnum.Task_ChestCall, facts[..2]);
        }, success => onDone?.Invoke(success, loot.Rewards, loot.Held));
    }
}
