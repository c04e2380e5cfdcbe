namespace GameClient;

/// <summary>The tower of a home in which chests wait to be opened. Friends can shorten the wait.</summary>
public class AdmireStarInfo : BuildingInfo<AdmireStarData>
{
    public readonly OrderedDictionary<int, HomeChestFieldInfo> HomeChestList = [];

    public AdmireStarInfo(JObject json, HomeInfo home) : base(home, Client.Home.AdmireNotifyMark, Client.Home.AdmireStarData)
    {
        for (var id = 0; id < Client.Home.MaxHomeChest; id++)
            HomeChestList.Add(id, new(id, this));
        InitInfo(json);
    }

    protected override string upgradeMethod => "AdmireStar";
    protected override string finishUpgradeMethod => "FinishAdmireStarUp";

    public int Max_Accelerate => Client.System.GetMiscValue<int>("Home.MaxAccelerateFriendNum");
    public JArray AccelerateFriends => ModHome.Today["AccelerateFriends"].OptArray();
    public List<string> GetAccelerateFriends => AccelerateFriends.ToList(friend => friend.AsString());

    public int HelpSpeedCount
    {
        get => ModHome.Today["AccelerateNum"].OptInt(0);
        set => ModHome.Today["AccelerateNum"] = value;
    }

    public override void InitInfo(JObject json)
    {
        Level = json["level"].OptInt(1);
        StartTime = json["BuildStamp"].OptLong(0);
        var slots = json["Chest"].OptObject();
        foreach (var slot in HomeChestList.Values)
            slot.InitInfo(slots[$"{slot.ID}"].OptObject());
    }

    internal override void FollowClock()
    {
        base.FollowClock();
        foreach (var slot in HomeChestList.Values)
            slot.StartTime = Math.Min(slot.StartTime, Client.System.NowTimeStamp);
    }

    public override void OnSuccess()
    {
        base.OnSuccess();
        Client.EventMgr.SendEvent(EventEnum.AdmireStar_LevelUp);
    }

    public void PutInChest(int id, int chestID, Action<bool>? OnDone) => Client.DataPack.Request("Home", "PutInChest", [id, chestID], reply =>
    {
        Client.Chest.GetChestInBag(Client.Chest.GetChest(chestID))!.SetAmount(reply[0].AsInt(), null);
        HomeChestList[id].StartTime = reply[1].AsLong();
        HomeChestList[id].ChestID = chestID;
        Client.EventMgr.SendEvent(EventEnum.Home_Chest_PutIn, id, chestID);
    }, OnDone);

    /// <param name="onDone">Also gets the rewards, and the items for which the bag had no room.</param>
    public void OpenChest(int id, Action<bool, List<RewardItemInfo>, List<ItemAmount>>? onDone)
    {
        var loot = new ChestLoot();
        var slot = HomeChestList[id];
        Client.DataPack.Request("Home", "OpenChest", [id], reply =>
        {
            loot.Receive(reply[0], reply[1], reply[2]);
            var chestID = slot.ChestID;
            slot.Clear();
            Client.EventMgr.SendEvent(EventEnum.Home_Chest_Open, id, chestID);
            Client.EventMgr.SendEvent(EventEnum.Chest_Open, id, chestID);
            Client.EventMgr.SendEvent(EventEnum.Task_ChestCall, id, chestID);
        }, success => onDone?.Invoke(success, loot.Rewards, loot.Held));
    }

    public void OpenChestNow(int id, Action<bool, List<RewardItemInfo>, List<ItemAmount>>? onDone)
    {
        var loot = new ChestLoot();
        var slot = HomeChestList[id];
        Client.DataPack.Request("Home", "OpenChestNow", [id], reply =>
        {
            var currency = Client.Bag.AcquireItemInfo(slot.Chest!.Currency.ID)!;
            var left = reply[0].AsInt();
            var spent = currency.Amount - left;
            currency.SetAmount(left, null);
            loot.Receive(reply[1], reply[2], reply[3]);
            Client.EventMgr.SendEvent(EventEnum.Home_Chest_OpenNow, id, slot.ChestID, spent);
            Client.EventMgr.SendEvent(EventEnum.Chest_OpenNow, id, slot.ChestID, spent);
            Client.EventMgr.SendEvent(EventEnum.Task_ChestCall, id, slot.ChestID);
            slot.Clear();
        }, success => onDone?.Invoke(success, loot.Rewards, loot.Held));
    }

    /// <summary>Shortens the wait of a slot in this friend's building.</summary>
    public void AccelerateFriend(int id, Action<bool, List<ItemAmount>>? OnDone)
    {
        List<ItemAmount> rewards = [];
        var slot = HomeChestList[id];
        var count = Client.System.OnlyToday(() =>
        {
            HelpSpeedCount++;
            ModHome.AddToday("AccelerateFriends", Home.playerID);
        });
        Client.DataPack.Request("Home", "AccelerateFriend", [Home.playerID, id], reply =>
        {
            rewards = ItemAmount.ReadAmounts(reply[0].OptArray());
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), null);
            count();
            LogHelp(HomeLogType.ChestSpeed, Client.System.NowTimeStamp);
            slot.Accelerate += Client.System.GetMiscValue<long>("Home.AdmireStarAddTime");
            Client.EventMgr.SendEvent(EventEnum.Home_SpeedUp_Friend_Chest, Home.playerID, id, slot.ChestID);
        }, success => OnDone?.Invoke(success, rewards));
    }
}
