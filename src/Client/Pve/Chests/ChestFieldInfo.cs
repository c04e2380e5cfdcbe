namespace GameClient;

/// <summary>Gets the outcome of opening a chest: the rewards, and the items for which the bag had no room.</summary>
public delegate void ChestOpened(bool success, List<RewardItemInfo> rewards, List<ItemAmount> held);

/// <summary>One of the player's chest fields, and the chest that waits in it.</summary>
public class ChestFieldInfo(ChestFieldData data)
{
    const float MarkInterval = 2;

    public readonly ChestFieldData Data = data;
    public readonly NotifyMark NotifyMark = new();

    /// <summary>The server time at which the chest was put in; 0 while the field is empty.</summary>
    public long StartTime;
    public int ChestID;

    public ChestData? Chest => Client.Chest.GetChest(ChestID);
    public bool HasChest => StartTime > 0;
    public bool Unlocked => Data.Unlocked;

    public int LeftOpenSeconds => HasChest && Chest is { } chest
        ? chest.UnlockTime - (int)Math.Min(Client.System.NowTimeStamp - StartTime, chest.UnlockTime)
        : 0;

    public string OpenTimeDesc => HasChest ? ChestData.GetOpenTimeDesc(LeftOpenSeconds) : "";
    public int OpenNowCost => Chest?.GetOpenNowCost(LeftOpenSeconds) ?? 0;

    /// <summary>The chest is ready, or the field is empty and the bag holds a chest.</summary>
    public bool IsNotify => HasChest ? LeftOpenSeconds < 1 : Client.Chest.IsChestNotify;

    internal void StartTimer()
    {
        Client.Timer.RemoveUpdateTimer(MarkInterval, Update);
        Client.Timer.AddUpdateTimer(MarkInterval, Update);
    }

    public void Update()
    {
        if (Unlocked && Client.FuncMgr.GetFunc("Home.AdmireStar") is { Unlocked: true })
            NotifyMark.ChangeNotify(IsNotify);
    }

    public void Refresh(Action<bool>? onDone) =>
        Client.DataPack.Request("Chest", "Refresh", [Data.ID], reply => Set(reply[0]["ChestID"].OptInt(0), reply[0]["StartTime"].OptLong(0)), onDone);

    public void PutIn(int chestId, Action<bool>? onDone) => Client.DataPack.Request("Chest", "PutIn", [Data.ID, chestId], reply =>
    {
        Client.Chest.GetChest(chestId)!.Item.SetAmount(reply[0].AsInt(), null);
        Set(chestId, reply[1].AsLong());
        Client.EventMgr.SendEvent(EventEnum.Chest_PutIn, Data.ID, chestId);
    }, onDone);

    public void Open(ChestOpened? onDone)
    {
        if (!HasChest)
            return;
        var loot = new ChestLoot();
        Client.DataPack.Request("Chest", "Open", [Data.ID], reply =>
        {
            var kind = ChestID;
            loot.Receive(reply[0], reply[1], reply[2]);
            Set(0, 0);
            Client.EventMgr.SendEvent(EventEnum.Chest_Open, Data.ID, kind);
            Client.EventMgr.SendEvent(EventEnum.Task_ChestCall, Data.ID, kind);
        }, success => onDone?.Invoke(success, loot.Rewards, loot.Held));
    }

    public void OpenNow(ChestOpened? onDone)
    {
        if (!HasChest || Chest is not { } chest)
            return;
        var loot = new ChestLoot();
        Client.DataPack.Request("Chest", "OpenNow", [Data.ID], reply =>
        {
            var spent = chest.Currency.NowAmount - reply[0].AsInt();
            chest.Currency.SetAmount(reply[0].AsInt(), null);
            loot.Receive(reply[1], reply[2], reply[3]);
            Set(0, 0);
            Client.EventMgr.SendEvent(EventEnum.Chest_OpenNow, Data.ID, chest.ID, spent);
            Client.EventMgr.SendEvent(EventEnum.Task_ChestCall, Data.ID, chest.ID);
        }, success => onDone?.Invoke(success, loot.Rewards, loot.Held));
    }

    void Set(int chestID, long startTime)
    {
        ChestID = chestID;
        StartTime = startTime;
        Update();
    }
}
