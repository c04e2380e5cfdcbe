/*
 * Holds the chest slots of one home's tower and sends the requests that concern them. The
 * constructor makes the slots, then InitInfo fills the building and each slot from the same JSON.
 * Putting in and opening are passed on to the slot, which gets the name of the request and the
 * events to send. Helping a friend is handled here: the reply changes the bag, the friend's log
 * and the slot. The day's help counters lie in ModHome.Today, which all towers share, so they
 * count across friends and not per home.
 */
namespace GameClient;

/// <summary>The tower of a home in which chests wait to be opened. Friends can shorten the wait.</summary>
public class AdmireStarInfo : BuildingInfo<AdmireStarData>
{
    public readonly OrderedDictionary<int, HomeChestFieldInfo> HomeChestList = [];

    public AdmireStarInfo(JObject json, HomeInfo home) : base(home, Client.Home.AdmireNotifyMark, Client.Home.AdmireStarData)
    {
        for (var id = 0; id < Client.Home.MaxHomeChest; id++)
            HomeChestList.Add(id, new(id, this));
        // Must come after the loop, because InitInfo only walks the slots that already exist.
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
        // Slots are looked up by their id as text. One without an entry is initialised too, so a
        // reload leaves no old acceleration in it.
        foreach (var slot in HomeChestList.Values)
            slot.InitInfo(slots[$"{slot.ID}"].OptObject());
    }

    internal override void FollowClock()
    {
        base.FollowClock();
        // A start later than the present would make the wait longer than it should be: a start of
        // 1000 at time 940 counts as -60 seconds waited. Pulled back to 940, it counts as 0.
        foreach (var slot in HomeChestList.Values)
            slot.StartTime = Math.Min(slot.StartTime, Client.System.NowTimeStamp);
    }

    public override void OnSuccess()
    {
        base.OnSuccess();
        Client.EventMgr.SendEvent(EventEnum.AdmireStar_LevelUp);
    }

    public void PutInChest(int id, int chestID, Action<bool>? OnDone) =>
        HomeChestList[id].RequestPutIn("Home", "PutInChest", chestID, EventEnum.Home_Chest_PutIn, OnDone);

    public void OpenChest(int id, ChestOpened? onDone) =>
        HomeChestList[id].RequestOpen("Home", "OpenChest", isEarly: false, [EventEnum.Home_Chest_Open, EventEnum.Chest_Open], onDone);

    public void OpenChestNow(int id, ChestOpened? onDone) =>
        HomeChestList[id].RequestOpen("Home", "OpenChestNow", isEarly: true, [EventEnum.Home_Chest_OpenNow, EventEnum.Chest_OpenNow], onDone);

    /// <summary>Shortens the wait of a slot in this friend's building.</summary>
    public void AccelerateFriend(int id, Action<bool, List<ItemAmount>>? OnDone)
    {
        List<ItemAmount> rewards = [];
        var slot = HomeChestList[id];
        // Prepared before the request but run only in its reply, so that sending alone uses up
        // none of the day's helps.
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
            // The slot adds these seconds to the time it has waited, so its start time stays as it
            // is.
            slot.Accelerate += Client.System.GetMiscValue<long>("Home.AdmireStarAddTime");
            Client.EventMgr.SendEvent(EventEnum.Home_SpeedUp_Friend_Chest, Home.playerID, id, slot.ChestID);
        }, success => OnDone?.Invoke(success, rewards));
    }
}
