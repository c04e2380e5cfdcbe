/*
 * Keeps the level, notice and log of one home's main house, and carries out the sweeping.
 * GetSweepState applies separate rules to the own home and to a friend's, and both sweep methods
 * ask it before they send anything. The replies bring the new cleanliness, which belongs to the
 * home, and change the day's counters in ModHome.Today, which all houses share. The red dot for a
 * free sweep follows from the same state through CheckSweep.
 */
namespace GameClient;

/// <summary>The main house of a home. It has the notice and the log, and it is where sweeping is done.</summary>
public class FamilyInfo : BaseBuildingInfo
{
    /// <summary>Lit while the own home can be swept for free.</summary>
    public readonly NotifyMark SweepNotify = new();
    public readonly List<HomeLog> HomeLogs = [];

    public FamilyInfo(JObject json, HomeInfo home) : base(home, Client.Home.FamilyNotifyMark)
    {
        // A friend's house is linked as well, but CheckSweep keeps its mark unlit.
        SweepNotify.SetParentNotify(Client.Home.NotifyMark);
        InitInfo(json);
    }

    public string Message { get; private set; } = "";

    /// <summary>
    /// Fits rows numbered from 1: ten rows make level 10 the highest. BuildingInfo subtracts one
    /// instead, which fits rows that begin with level 0.
    /// </summary>
    public override int MaxLevel => Client.Home.FamilyDatas.Count;
    public override HomeBuildingLvlData BaseData => LevelData;
    protected override string upgradeMethod => "UpgradeFamily";
    protected override string finishUpgradeMethod => "FinishFamilyUp";

    public FamilyData LevelData => Client.Home.FamilyDatas[Level];
    public FamilyData? NextData => Client.Home.FamilyDatas.GetValueOrDefault(Level + 1);
    public string BoomLevel => LevelData.Title;
    public int Cleaness => Home.CleanValue;
    public int AddCleaness => Client.System.GetMiscValue<int>("Home.AddCleaness");
    public int VisitorCount => ModHome.Today["VisitorNum"].OptArray().Count;
    public JArray CleanedFriendsJa => ModHome.Today["CleanedFriends"].OptArray();
    public List<string> ClearFriends => CleanedFriendsJa.ToList(friend => friend.AsString());

    /// <summary>The sweeps at friends' homes today.</summary>
    public int HelpSweepCount
    {
        get => ModHome.Today["CleanedByFriendNum"].OptInt(0);
        set => ModHome.Today["CleanedByFriendNum"] = value;
    }

    /// <summary>
    /// ItemCost reads the price for the sweep after this count. With 4 rows in CleanCosts, the
    /// counts 0, 1 and 2 still have a price, and 3 has none.
    /// </summary>
    public int SweepCount
    {
        get => ModHome.Today["CleanedByMyselfNum"].OptInt(0);
        set => ModHome.Today["CleanedByMyselfNum"] = value;
    }

    /// <summary>The price of the player's next own sweep; null when today has none left. The table's last row only marks its end.</summary>
    public ItemAmount? ItemCost => SweepCount + 1 < Client.Home.CleanCosts.Count ? Client.Home.CleanCosts[SweepCount + 1].Item : null;
    /// <summary>
    /// False both for a price of 0 and when no sweep is left, so it does not by itself mean that a
    /// free sweep is possible.
    /// </summary>
    public bool IsSweepCost => ItemCost is { Amount: >= 1 };

    public OperateState GetSweepState => IsMy ? OwnSweepState : FriendSweepState;

    /// <summary>
    /// The order decides which reason the player sees: a used-up day comes before full cleanliness,
    /// and a lack of items is reported only when nothing else stands in the way.
    /// </summary>
    OperateState OwnSweepState =>
        ItemCost is not { } cost ? OperateState.ByDoMax
        : Cleaness >= HomeInfo.FullCleanValue ? OperateState.AlreadyMax
        : cost.IsHeld ? OperateState.CanDo
        : OperateState.ItemNotEnough;

    /// <summary>
    /// No price is checked at a friend's home, so ItemNotEnough cannot come from here.
    /// </summary>
    OperateState FriendSweepState =>
        Cleaness >= HomeInfo.FullCleanValue ? OperateState.AlreadyMax
        : HelpSweepCount > ModHome.MaxHelpClear ? OperateState.ByDoMax
        : ClearFriends.Contains(Home.playerID) ? OperateState.AlreadyDo
        : OperateState.CanDo;

    public string GetTipByState(OperateState state) => state switch
    {
        OperateState.CanDo => "",
        OperateState.ItemNotEnough => $"{ItemCost?.Data.Name}数量不足",
        OperateState.AlreadyDo => "已经为他清扫过了",
        OperateState.CountNotEnough => "今日清扫次数不足",
        OperateState.ByDoMax => IsMy ? "今日清扫次数已达上限" : "好友今日被清扫已达上限",
        OperateState.AlreadyMax => "已达最大清洁度",
        _ => "未知错误",
    };

    public override void InitInfo(JObject json)
    {
        Level = json["Level"].OptInt(1);
        StartTime = json["BuildStamp"].OptLong(0);
        Message = json["Notice"].GetString() ?? "还没有留言";
        // The list lives as long as the house, so without clearing it a second load would add the
        // entries again.
        HomeLogs.Clear();
        HomeLogs.AddRange(json["Logs"].OptArray().ToList(entry => new HomeLog(entry.GetObject())));
    }

    /// <summary>
    /// The state is needed besides the price, since a home that is fully clean or has no sweeps
    /// left must not light the mark.
    /// </summary>
    internal void CheckSweep() => SweepNotify.ChangeNotify(IsMy && !IsSweepCost && GetSweepState == OperateState.CanDo);

    /// <param name="onDone">Also gets the cleanliness gained.</param>
    public void ClearMySelf(Action<bool, int>? onDone)
    {
        var gain = 0;
        if (GetSweepState != OperateState.CanDo)
        {
            onDone?.Invoke(false, gain);
            return;
        }
        // The reply carries the day's count itself, which replaces the stored one instead of
        // raising it by one.
        var count = Client.System.OnlyToday<int>(times => SweepCount = times);
        Client.DataPack.Request("Home", "ClearMySelf", [], reply =>
        {
            var cleanValue = reply[0].AsInt();
            // Must be taken before SyncClean, because Cleaness reads the home's present value.
            // Going from 60 to 85 gives 25; afterwards the difference would be lost.
            gain = cleanValue - Cleaness;
            Home.SyncClean(cleanValue, reply[1].AsLong());
            count(reply[2].AsInt());
            Client.Bag.ApplyItemAmount(reply[3].GetArray(), null);
            Client.EventMgr.SendEvent(EventEnum.Home_Clean_Self);
        }, success => onDone?.Invoke(success, gain));
    }

    public void ClearFriend(Action<bool, List<ItemAmount>?>? onDone)
    {
        if (GetSweepState != OperateState.CanDo)
        {
            onDone?.Invoke(false, null);
            return;
        }
        // The callback gets null when the sweep was refused before sending, an empty list when the
        // request failed, and the rewards read from the reply otherwise.
        List<ItemAmount> rewards = [];
        var count = Client.System.OnlyToday(() =>
        {
            HelpSweepCount++;
            ModHome.AddToday("CleanedFriends", Home.playerID);
        });
        Client.DataPack.Request("Home", "ClearFriend", [Home.playerID], reply =>
        {
            var cleanValue = reply[0].AsInt();
            var time = reply[1].AsLong();
            rewards = ItemAmount.ReadAmounts(reply[2].OptArray());
            Client.Bag.ApplyItemAmount(reply[3].GetArray(), null);
            LogHelp(HomeLogType.Sweep, time);
            Home.SyncClean(cleanValue, time);
            count();
            // Sent last, so that listeners find the log, the cleanliness and the counters already
            // up to date.
            Client.EventMgr.SendEvent(EventEnum.Home_Clean_Friend, Home.playerID);
        }, success => onDone?.Invoke(success, rewards));
    }

    /// <summary>
    /// The message changes only with the reply, so a failed request leaves the old notice standing.
    /// </summary>
    public void SetNotice(string text, Action<bool>? onDone) => Client.DataPack.Request("Home", "SetNotice", [text], _ => Message = text, onDone);
}
