/*
 * Keeps the client's side of the home system: the tables, the red-dot marks, and the requests that
 * found or visit a home. InitData has to run before any home is built, because a pond makes its
 * grids from the PracticeGrid table. InitInfo turns a "Home" record into Client.Me.Home, and
 * CreateHome reuses it for a new home. From then on OnChange updates that same object when the
 * server reports a visitor. ResetInfo closes the home and clears the marks.
 */
namespace GameClient;

/// <summary>The player's home: its tables, its red dots, and visits to the homes of friends.</summary>
public class ModHome : ClientModule
{
    public const int MaxHelpClear = 2;
    const string ChangePush = "Home.OnChange";

    public readonly NotifyMark NotifyMark = new();
    public readonly NotifyMark AdmireNotifyMark = new();
    public readonly NotifyMark FamilyNotifyMark = new();
    public readonly NotifyMark PracticePondNotify = new();
    public readonly NotifyMark FateTreeNotify = new();

    public readonly SortedList<int, HomeBuildingData> Buildings = [];
    public readonly SortedList<int, FamilyData> FamilyDatas = [];
    public readonly SortedList<int, CleanCostData> CleanCosts = [];
    public readonly SortedList<int, WaterData> WaterDatas = [];
    public readonly SortedList<int, AdmireStarData> AdmireStarData = [];
    public readonly SortedList<int, PracticePondData> PracticePondData = [];
    /// <summary>
    /// Keeps its rows in the order they are added, where the SortedLists order theirs by key.
    /// HomePracticeItemDialog lists the ways to train in this order.
    /// </summary>
    public readonly OrderedDictionary<int, PracticeItem> PracticeItem = [];
    public readonly OrderedDictionary<int, PracticeGridData> PracticeGrid = [];
    public readonly SortedList<int, FateTreeData> FateTreeData = [];
    public readonly SortedList<int, FateTreeItemData> FateTreeItemData = [];

    /// <summary>The player has a home.</summary>
    public bool IsOpen { get; private set; }
    public int MaxHomeChest { get; private set; }

    /// <summary><see cref="VisitMyself"/> calls it with each building of <see cref="CompleteList"/> and the one after it.</summary>
    public Action<BaseBuildingInfo, BaseBuildingInfo?>? OnComplete;
    public readonly List<BaseBuildingInfo> CompleteList = [];

    public HomeInfo? Info => Client.Me.Home;

    /// <summary>The signed-in player's counts of today, in whichever home they were made.</summary>
    internal static JObject Today => Client.System.DailyObject("Home");

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Home")!;
    public SystemFunc GetAdmirStarFunc() => Client.FuncMgr.GetFunc("Home.AdmireStar")!;
    public SystemFunc GetFateTreeFunc() => Client.FuncMgr.GetFunc("Home.FateTree")!;
    public SystemFunc GetPracticeFunc() => Client.FuncMgr.GetFunc("Home.PracticePond")!;

    /// <summary>
    /// Any building that is not one of the three named kinds gets the family's row. The result is
    /// null if the table has no row with that ID.
    /// </summary>
    public HomeBuildingData? SwitchBuildingData(BaseBuildingInfo building) => Buildings.GetValueOrDefault(building switch
    {
        AdmireStarInfo => HomeBuildingData.AdmireStarID,
        PracticePondInfo => HomeBuildingData.PracticePondID,
        FateTreeInfo => HomeBuildingData.FateTreeID,
        _ => HomeBuildingData.FamilyID,
    });

    /// <summary>
    /// Works on the player's own home only, and needs it to exist.
    /// </summary>
    public BaseBuildingInfo SwitchInfo(HomeBuildingData row) => Info!.SwitchInfo(row);

    /// <summary>Whether the home is clean enough to enter the building.</summary>
    public bool CheckCleanValue(BaseBuildingInfo building) => building.Home.CleanValue >= SwitchBuildingData(building)!.NeedClean;

    public override void InitData(DbAccess db)
    {
        // The level tables refer to the buildings, so these come first.
        db.Read("Home", Buildings, row => new(row));
        db.Read("Family", FamilyDatas, row => new(row), "Level");
        db.Read("CleanCost", CleanCosts, row => new(row), "Times");
        db.Read("AdmireStar", AdmireStarData, row => new(row), "Level");
        db.Read("PracticePond", PracticePondData, row => new(row), "Level");
        db.Read("PracticeItem", PracticeItem, row => new(row));
        db.Read("PracticeGrid", PracticeGrid, row => new(row));
        db.Read("FateTree", FateTreeData, row => new(row), "Level");
        db.Read("FateItemData", FateTreeItemData, row => new(row), "ItemID");
        db.Read("WaterData", WaterDatas, row => new(row), "Num");
        // Append puts the present value among the candidates, so Max has at least one element on
        // an empty table and the result cannot fall. From 0, levels with 3, 5 and 4 fields give 5;
        // an empty table leaves 0.
        MaxHomeChest = AdmireStarData.Values.Select(level => level.chestFieldNum).Append(MaxHomeChest).Max();
    }

    public override void InitInfo(JObject json)
    {
        // Without a home object nothing below happens: IsOpen keeps its value and no push handler
        // is registered.
        if (json["Home"].GetObject() is not { } home)
            return;
        IsOpen = true;
        Client.Me.Home = new(home, Client.Me.PlayerID);
        foreach (var mark in BuildingMarks)
            mark.SetParentNotify(NotifyMark);
        // Registered only once Client.Me.Home is set, which is what lets OnChange use Info without
        // a null check.
        Client.DataPack.RegisterRPC(ChangePush, OnChange);

        // Tasks are loaded before the home and have read the level as 0.
        Client.EventMgr.SendEvent(EventEnum.AdmireStar_LevelUp);
    }

    /// <summary>
    /// InitInfo and ResetInfo both walk this list, so the mark of a further building must be added
    /// here to get its parent and its reset.
    /// </summary>
    NotifyMark[] BuildingMarks => [AdmireNotifyMark, FamilyNotifyMark, FateTreeNotify, PracticePondNotify];

    public override void CheckNotify() => Info?.CheckNotify();
    public override void OnClockSet() => Info?.FollowClock();

    public void CreateHome(string name, Action<bool>? onDone)
    {
        // While the function is locked no request is sent and onDone is not called.
        if (!GetFunc().Unlocked)
            return;
        Client.DataPack.Request("Home", "CreateHome", [name], reply =>
        {
            // The reply holds the bare home, so it is wrapped under the key that InitInfo looks
            // for.
            InitInfo(new() { ["Home"] = reply[0] });
            Client.Me.HaveHome = true;
            // Sent last, so that listeners find both Client.Me.Home and HaveHome already set.
            Client.EventMgr.SendEvent(EventEnum.Home_Create);
        }, onDone);
    }

    public void VisitMyself(Action? onDone)
    {
        // Without a home onDone is not called. Once the request is sent, onDone runs after a
        // failure too, since its handler ignores the success flag.
        if (!IsOpen)
            return;
        Client.DataPack.Request("Home", "VisitMyself", [], _ =>
        {
            // With no listener the list is left as it is, and its buildings wait for a later visit
            // that has one.
            if (OnComplete == null)
                return;
            // For buildings A, B and C the calls are (A, B), (B, C) and (C, null), so a null
            // second argument marks the last one.
            for (var i = 0; i < CompleteList.Count; i++)
                OnComplete(CompleteList[i], CompleteList.ElementAtOrDefault(i + 1));
            // Cleared only after the loop, which reads the list by index; it also keeps a building
            // from being reported again at the next visit.
            CompleteList.Clear();
        }, _ => onDone?.Invoke());
    }

    /// <param name="onDone">Gets the friend's home, or null after a failure.</param>
    public void VisitFriend(string playerID, Action<HomeInfo?>? onDone)
    {
        // Carries the home from the reply handler to the final one. It stays null when the request
        // fails or the reply holds no home object, so onDone has to expect null.
        HomeInfo? home = null;
        Client.DataPack.Request("Home", "VisitFriend", [playerID], reply =>
        {
            if (reply[0].GetObject() is { } json)
                home = new(json, playerID);
            Client.EventMgr.SendEvent(EventEnum.Home_Visit, playerID);
        }, _ => onDone?.Invoke(home));
    }

    public void GetAllInfo(Action<JObject?>? onDone)
    {
        // Passed between the two handlers in the same way as the home in VisitFriend.
        JObject? all = null;
        Client.DataPack.Request("Home", "GetAllInfo", [], reply => all = reply[0].GetObject(), _ => onDone?.Invoke(all));
    }

    /// <summary>Somebody has acted on the player's home. It changes in place, because open screens hold its buildings.</summary>
    public void OnChange(JArray ja)
    {
        // The push holds, in this order, the visitor's ID, the kind of action, the home's record
        // and the time.
        var visitor = ja[0].AsString();
        var type = ja[1].AsEnum<HomeLogType>();
        var home = ja[2].AsObject();
        var time = ja[3].AsLong();
        Info!.InitInfo(home);
        // Every kind of action has refreshed the home by now. Only a plain visit goes on to the
        // visitor list, the log and the event.
        if (type != HomeLogType.Pass)
            return;
        AddToday("VisitorNum", visitor);
        // This entry has no nickname; HomeLog looks the name up by the player's ID.
        Info.Family.HomeLogs.Add(new(visitor, HomeLogType.Pass, time));
        Client.EventMgr.SendEvent(EventEnum.Home_ChangeByFriend, visitor, (int)type);
    }

    /// <summary>Adds a player to one of today's lists, unless the list has them already.</summary>
    internal static void AddToday(string list, string playerID)
    {
        var players = Today[list].OptArray();
        if (!players.Contains(playerID))
            players.Add(playerID);
        // Stored back because a list that did not exist yet is not part of Today until it is
        // assigned.
        Today[list] = players;
    }

    public override void ResetInfo()
    {
        // From here on VisitMyself returns without a request, until InitInfo finds a home again.
        IsOpen = false;
        NotifyMark.Reset();
        foreach (var mark in BuildingMarks)
            mark.Reset();
    }
}
