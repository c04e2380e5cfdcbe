namespace GameClient;

/// <summary>The maze tower: its floors, how far the player has climbed, the team and the day's sweeps.</summary>
public class ModMaze : ClientModule
{
    /// <summary>What the screens inside a floor call the place.</summary>
    public const string PlaceName = "秘境";

    public readonly OrderedDictionary<int, MazeData> MazeDatas = [];

    /// <summary>Lit while a sweep is possible or a task of the tower can be claimed.</summary>
    public readonly NotifyMark NotifyMark = new();
    readonly NotifyMark sweepMark = new();

    public int MinMazeID { get; private set; }
    public int MaxMazeID { get; private set; }

    /// <summary>The first floor that is not passed; one above the last when all are.</summary>
    public int CurMazeID { get; private set; }
    public MazeInfo CurMazeInfo { get; private set; } = null!;
    public TeamInfo Team { get; private set; } = new();

    public int PassMazeID => CurMazeID - 1;
    public MazeData? CurMazeData => GetMazeData(CurMazeID);
    public MazeData? GetMazeData(int id) => MazeDatas.GetValueOrDefault(id);
    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Maze");

    static JObject Today => Client.System.DailyValue;
    static ItemData Ticket => Client.Item.FindItemByType(ItemType.MazeTowerTicket)!;

    public int TodaySweepTimes { get => Today["MazeUseSweepTimes"].OptInt(0); set => Today["MazeUseSweepTimes"] = value; }
    public int TodayUseBuyTimes { get => Today["MazeUseBuySweepTimes"].OptInt(0); set => Today["MazeUseBuySweepTimes"] = value; }
    public int DailyCanSweepTimes => Client.Me.VIPLevel.Data.MazeUseSweepTimes;
    public int DailyBuySweepTimes => Client.Me.VIPLevel.Data.MazeBuySweepTimes;
    public int BuySweepGemCost => Client.System.GetMiscValue<int>("Maze.BuySweepCost") * (TodayUseBuyTimes + 1);

    /// <summary>The free sweeps and the tickets.</summary>
    public int LeftSweepTimes => Math.Max(0, DailyCanSweepTimes - TodaySweepTimes) + Ticket.NowAmount;
    public int LeftBuySweepTimes => DailyBuySweepTimes - TodayUseBuyTimes;
    public bool CanSweep => LeftSweepTimes >= 1 || LeftBuySweepTimes >= 1;

    public override void CheckNotify() => sweepMark.ChangeNotify(GetFunc() is { Unlocked: true } && PassMazeID >= MinMazeID && CanSweep);

    internal void EnterFloor(int mazeID)
    {
        CurMazeID = mazeID;
        CurMazeInfo = mazeID > MaxMazeID ? new(mazeID, isAllPass: true) : new(mazeID);
    }

    /// <summary>The silent requests start and end a floor, and the maze does not go on without their answer.</summary>
    internal static void Request(string action, JArray arguments, Action<JArray>? onSuccess, Action<bool>? onDone, bool silent = false) =>
        Client.DataPack.Request("Maze", action, arguments, onSuccess, onDone, silent, mustArrive: silent);

    public void SaveTeam(TeamInfo teamInfo, Action<bool>? onDone)
    {
        if (teamInfo.IsSame(Team))
            onDone?.Invoke(true);
        else
            Request("SaveTeam", [JArray.From(teamInfo.GetIDList(), id => id is { } known ? known : null)], _ => Team = teamInfo, onDone);
    }

    public void GetMazeReward(int boxId, Action<bool, List<RewardItemInfo>> onDone)
    {
        List<RewardItemInfo> rewards = [];
        Request("GetMazeReward", [CurMazeID, boxId], reply =>
        {
            rewards = RewardItemInfo.ReadRewards(reply[0].OptArray());
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
            Client.EventMgr.SendEvent(EventEnum.Game_Maze_GetBox, CurMazeID);
        }, success => onDone(success, rewards));
    }

    /// <param name="onDone">Gets the success, and whether the box was opened before.</param>
    public void GetMazeBoxInfo(int boxId, Action<bool, bool> onDone) => AskIfDone("GetMazeBoxInfo", boxId, onDone);

    /// <param name="onDone">Gets the success, and whether the monster was beaten before.</param>
    public void GetMazeMonsterInfo(int currentWaveId, Action<bool, bool> onDone) => AskIfDone("GetMazeMonsterInfo", currentWaveId, onDone);

    void AskIfDone(string action, int number, Action<bool, bool> onDone)
    {
        var isDone = false;
        Request(action, [CurMazeID, number], reply => isDone = reply[0].AsBool(), success => onDone(success, isDone));
    }

    public void SetMazeMonsterInfo(int currentWaveId, Action<bool>? onDone) => Request("SetMazeMonsterInfo", [CurMazeID, currentWaveId], null, onDone);

    /// <summary>Uses a free sweep, or a ticket when none is left.</summary>
    public void Sweep(int mazeId, Action<bool, List<RewardItemInfo>> onDone) => RequestSweep("Sweep", mazeId, onDone, () =>
    {
        if (TodaySweepTimes < DailyCanSweepTimes)
            TodaySweepTimes++;
    }, tickets => Ticket.SetAmount(tickets, null));

    public void BuyAndSweep(int mazeId, Action<bool, List<RewardItemInfo>> onDone) =>
        RequestSweep("BuyAndSweep", mazeId, onDone, () => TodayUseBuyTimes++, gems => Client.Me.Gem.SetAmount(gems, null));

    /// <param name="bookPrice">Gets what is left of the means of payment.</param>
    void RequestSweep(string action, int mazeId, Action<bool, List<RewardItemInfo>> onDone, Action count, Action<int> bookPrice)
    {
        count = Client.System.OnlyToday(count);
        List<RewardItemInfo> rewards = [];
        Request(action, [mazeId], reply =>
        {
            rewards = GetMazeData(mazeId)!.NormalRewardList.ConvertAll(reward => new RewardItemInfo(reward));
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
            count();
            bookPrice(reply[2].AsInt());
            Client.EventMgr.SendEvent(EventEnum.Game_Maze_Sweep, mazeId);
        }, success => onDone(success, rewards));
    }

    /// <summary>Buys a ticket.</summary>
    public void BuySweep(Action<bool>? onDone)
    {
        var count = Client.System.OnlyToday(() => TodayUseBuyTimes++);
        Request("BuySweep", [], reply =>
        {
            count();
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            Ticket.SetAmount(reply[1].AsInt(), null);
        }, onDone);
    }

    public void GM_UnlockMaze(int mazeID, Action<bool>? onDone) => Request("GM_UnlockMaze", [mazeID], _ =>
    {
        EnterFloor(mazeID);
        Client.EventMgr.SendEvent(EventEnum.Game_Maze_Win, mazeID);
    }, onDone);

    public override void InitData(DbAccess db)
    {
        db.Read("Maze", MazeDatas, row => new(row));
        MinMazeID = MazeDatas.Keys.Min();
        MaxMazeID = MazeDatas.Keys.Max();
        sweepMark.SetParentNotify(NotifyMark);
        Client.Task.MazeTowerNotifyMark.SetParentNotify(NotifyMark);
    }

    public override void InitInfo(JObject json)
    {
        var state = json["Maze"].OptObject();
        Team = new();
        if (state["Team"].GetArray() is { } team)
            Team.LoadHero(team);
        EnterFloor(state["MazeID"].OptInt(MazeDatas.GetAt(0).Key));

        // The tower's tasks are loaded before it and have read floor 0.
        Client.Task.GetTask(TaskMode.MazeTower);
    }

    public override void OnHeroGone(HeroInfo hero) => Team.RemoveHero(hero);

    public override void ResetInfo()
    {
        sweepMark.ChangeNotify(false);
        CurMazeID = 0;
        Team = new();
    }
}
