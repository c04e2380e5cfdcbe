/*
 * Keeps the state of one home's tree and sends planting and watering to the server. The
 * constructor makes a fixed set of slots, and InitInfo later only updates them, so references to a
 * slot stay valid. The day's own waterings and the friends already watered live in ModHome.Today,
 * while growth lives in the slots. NowWaterState judges from the former whether a watering is
 * possible, and the request methods change state when the reply comes, not when sending.
 */
namespace GameClient;

/// <summary>The tree of a home. Items are planted on it and grow when the owner or friends water them.</summary>
public class FateTreeInfo : BuildingInfo<FateTreeData>
{
    public enum WaterState
    {
        Can,
        CD,
        MyWaterMax,
        NeedItem,
        FriendWaterMax,
        FriendWatered,
    }

    public readonly OrderedDictionary<int, FateTreeItemInfo> items = [];

    public FateTreeInfo(JObject json, HomeInfo home) : base(home, Client.Home.FateTreeNotify, Client.Home.FateTreeData)
    {
        var slots = Client.System.GetMiscValue<int>("Home.FateTree.MaxWish");
        // The slots must exist before InitInfo, which walks over them and adds none. IDs run from
        // 0 to one below the configured maximum.
        for (var id = 0; id < slots; id++)
            items.Add(id, new(id, this));
        InitInfo(json);
    }

    protected override string upgradeMethod => "UpgradeFateTree";
    protected override string finishUpgradeMethod => "FinishFateTreeUp";

    public JArray WaterFriends => ModHome.Today["WaterFriends"].OptArray();

    public int MyTodayWaterNum
    {
        get => ModHome.Today["WaterNum"].OptInt(0);
        set => ModHome.Today["WaterNum"] = value;
    }

    public long MyLastWaterTime
    {
        get => ModHome.Today["LastWaterTime"].OptLong(0);
        set => ModHome.Today["LastWaterTime"] = value;
    }

    /// <summary>Seconds until the player may water the own tree again.</summary>
    public long LeftCDTime => Client.Home.WaterDatas.TryGetValue(MyTodayWaterNum, out var last)
        ? Math.Max(0, MyLastWaterTime + last.NextCD - Client.System.NowTimeStamp)
        : 0;

    /// <summary>The price of the next own watering; null when today has none left.</summary>
    public ItemAmount? WaterMyCost => Client.Home.WaterDatas.GetValueOrDefault(MyTodayWaterNum + 1)?.CostItem;

    public WaterState NowWaterState => IsMy ? OwnWaterState : FriendWaterState;

    /// <summary>
    /// The row after today's count gives the price, and the row of the count itself the cooldown.
    /// After 2 waterings, row 3 must exist to go on, and row 2 says how long to wait. The missing
    /// row is tested first, so the daily limit hides a cooldown that still runs.
    /// </summary>
    WaterState OwnWaterState => WaterMyCost == null ? WaterState.MyWaterMax : LeftCDTime > 0 ? WaterState.CD : WaterState.Can;

    /// <summary>
    /// A friend already watered is reported as such even when the daily limit is reached too.
    /// </summary>
    WaterState FriendWaterState =>
        WaterFriends.Contains(Home.playerID) ? WaterState.FriendWatered
        : WaterFriends.Count < Client.System.GetMiscValue<int>("Home.MaxWaterFriendNum") ? WaterState.Can
        : WaterState.FriendWaterMax;

    public string GetTipByState(WaterState state) => state switch
    {
        WaterState.Can => "可以浇水",
        WaterState.CD => "浇水CD中",
        WaterState.MyWaterMax => "今日浇水次数已达最大",
        WaterState.NeedItem => $"需要物品{WaterMyCost?.Data.Name}",
        WaterState.FriendWaterMax => "今日给好友浇水次数已达最大",
        WaterState.FriendWatered => "每日只能给每位好友浇一次水",
        _ => "",
    };

    public override void InitInfo(JObject json)
    {
        Level = json["Level"].OptInt(0);
        StartTime = json["BuildStamp"].OptLong(0);
        var slots = json["GrowItems"].OptObject();
        foreach (var slot in items.Values)
            slot.InitInfo(slots[$"{slot.ID}"].OptObject());
    }

    internal override void FollowClock()
    {
        base.FollowClock();
        // A time ahead of the clock would stretch the wait: 50 seconds ahead with a cooldown of
        // 60, LeftCDTime would give 110.
        if (MyLastWaterTime > Client.System.NowTimeStamp)
            MyLastWaterTime = Client.System.NowTimeStamp;
    }

    /// <param name="treeID">The slot.</param>
    /// <param name="Level">The seed level.</param>
    public void AddFateTreeItem(int treeID, int itemID, int Level, Action<bool>? OnDone)
    {
        var slot = items[treeID];
        // An occupied slot ends the call without a request and without OnDone.
        if (slot.HaveItem)
            return;
        Client.DataPack.Request("Home", "GrowItem", [treeID, itemID, Level], reply =>
        {
            // WaterValue needs no reset here, because InitInfo sets it to 0 whenever it leaves a
            // slot empty.
            slot.Item = Client.Home.FateTreeItemData[itemID].GetItemAmountByLevel(Level);
            slot.NeedWaterNum = Client.Home.FateTreeData[Level].GrowValue;
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
        }, OnDone);
    }

    public void WaterItem(FateTreeItemInfo info, Action<bool>? OnDone)
    {
        if (!IsMy)
            return;
        // Prepared before the request but run in the reply, whose second entry becomes the start
        // of the cooldown.
        var count = Client.System.OnlyToday<long>(time =>
        {
            MyTodayWaterNum++;
            MyLastWaterTime = time;
        });
        Client.DataPack.Request("Home", "WaterMyItem", [info.ID], reply =>
        {
            info.WaterValue++;
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
            count(reply[1].AsLong());
            Client.EventMgr.SendEvent(EventEnum.Home_Water_Tree, info.ID);
        }, OnDone);
    }

    public void WaterFriendItem(FateTreeItemInfo info, Action<bool, List<ItemAmount>>? OnDone)
    {
        // Filled by the reply handler and handed on by the completion callback; it stays empty if
        // no reply has been applied.
        List<ItemAmount> rewards = [];
        var count = Client.System.OnlyToday(() => ModHome.AddToday("WaterFriends", Home.playerID));
        Client.DataPack.Request("Home", "WaterFriendItem", [Home.playerID, info.ID], reply =>
        {
            // Here the rewards come first in the reply and the bag changes second, unlike in
            // WaterMyItem, where the bag changes come first.
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), null);
            rewards = ItemAmount.ReadAmounts(reply[0].OptArray());
            info.WaterValue++;
            LogHelp(HomeLogType.Watering, Client.System.NowTimeStamp);
            count();
            Client.EventMgr.SendEvent(EventEnum.Home_Water_Friend_Tree, Home.playerID, info.ID);
        }, success => OnDone?.Invoke(success, rewards));
    }
}
