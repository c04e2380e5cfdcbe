namespace GameClient;

/// <summary>The mine: a player holds one slot at a time, which yields items each minute and which others can rob or take over.</summary>
public class ModMine : ClientModule
{
    public readonly int MinePageMin = 1;
    public readonly int MinePageMax = 5;
    /// <summary>Lit while an ended holding waits to be collected.</summary>
    public readonly NotifyMark NotifyMark = new();
    public readonly Dictionary<int, MineData> MineDatas = [];
    public readonly OrderedDictionary<int, MineMapData> MineMapDatas = [];

    /// <summary>The slot that the player is acting on.</summary>
    public MineInfo? CurrentMine;
    /// <summary>The defence team; null until it is loaded.</summary>
    public TeamInfo? Team;
    public TeamInfo BattleTeam = new();

    /// <summary>The slot that the player holds, or null.</summary>
    public MineInfo? MyMine { get; set; }

    public BagItemInfo ProtectSign => Client.Bag.AcquireItemInfo(Client.Item.FindItemByType(ItemType.ProtectSign)!.ID)!;
    public int MaxUseProtectCount => Client.System.GetMiscValue<int>("Mine.MaxUseProtectCount");
    public int AreaCount => MineMapDatas.Count;

    public int DailyAttackTimes => Client.Me.VIPLevel.Data.MineAttackTimes;
    public int DailyOccupyTimes => Client.Me.VIPLevel.Data.MineOccupyTimes;
    public int RemainAttackTimes => DailyAttackTimes - MineAttackTimes;
    public int RemainOccupyTimes => DailyOccupyTimes - MineOccupyTimes;

    public int MineAttackTimes
    {
        get => Client.System.DailyValue["MineAttackTimes"].OptInt(0);
        set => Client.System.DailyValue["MineAttackTimes"] = value;
    }

    public int MineOccupyTimes
    {
        get => Client.System.DailyValue["MineOccupyTimes"].OptInt(0);
        set => Client.System.DailyValue["MineOccupyTimes"] = value;
    }

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Mine")!;

    /// <summary>Returns -1 for a tier that is closed or does not exist.</summary>
    public int GetRequireLevelMin(int minePage) => LevelBound("Min", minePage);

    /// <summary>Returns -1 for a tier that is closed or does not exist.</summary>
    public int GetRequireLevelMax(int minePage) => LevelBound("Max", minePage);

    int LevelBound(string bound, int page) =>
        page < MinePageMin || page > MinePageMax ? -1 : Client.System.GetMiscValue<int>($"Mine.RequireLevel{bound}_{page}");

    public bool Admits(int minePage, int playerLevel) =>
        GetRequireLevelMin(minePage) is not -1 and var min && min <= playerLevel && playerLevel <= GetRequireLevelMax(minePage);

    /// <summary>Returns the first tier that admits the level, or -1.</summary>
    public int GetRequireMinePage(int playerLevel) =>
        Enumerable.Range(MinePageMin, MinePageMax - MinePageMin + 1).FirstOrDefault(page => Admits(page, playerLevel), -1);

    public List<int> GetPageIDs(int page0, int page1) =>
        [.. MineMapDatas.Values.Where(slot => slot.Page0 == page0 && slot.Page1 == page1).Select(slot => slot.ID)];

    public void SetBattleTeam(TeamInfo? team) => team?.ApplyTo(BattleTeam);

    public override void CheckNotify() => NoticeCheck();
    public void NoticeCheck() => NotifyMark.ChangeNotify(MyMine is { IsOutDate: true });

    /// <summary>Loads the slots of a page, and the player's own slot with them.</summary>
    public void InitInfo(int page0, int page1, Action<bool, List<MineInfo>>? onDone, bool silent = false)
    {
        List<MineInfo> slots = [];
        var storedPower = 0;
        Client.DataPack.Request("Mine", "InitInfo", [JArray.From(GetPageIDs(page0, page1), id => id)], reply =>
        {
            foreach (var slot in reply[0].AsObject())
                slots.Add(MineInfo.From(slot));
            ReadMyMine(reply[1]);
            storedPower = reply[2].OptInt(0);
        }, success =>
        {
            if (success && Team == null)
                Client.DataPack.Request("Mine", "GetTeam", null, ReadTeam, _ => Finish(true));
            else
                Finish(success);
        }, silent);

        void Finish(bool success)
        {
            if (success && Team != null)
            {
                MyMine?.CurrentOwner ??= MineEnemy.OfMe(Team);
                if (Team.TotalBattlePoint != storedPower)
                    SyncInfo(Team, silent);
            }
            onDone?.Invoke(success, slots);
        }
    }

    void ReadMyMine(JToken json)
    {
        if (json is not JObject own || own["ID"].GetInt() == null)
        {
            MyMine = null;
            return;
        }
        var slot = MyMine ?? new();
        slot.InitInfo(own);
        MyMine = slot;
    }

    void ReadTeam(JArray reply)
    {
        Team = new();
        Team.LoadHero(reply[0].AsArray());
    }

    /// <summary>When the team is loaded already, it sends nothing and does not call back.</summary>
    public void RefreshDefenceTeam(Action<bool>? onDone)
    {
        if (Team == null)
            Client.DataPack.Request("Mine", "GetTeam", null, ReadTeam, onDone, silent: true);
    }

    public void SyncInfo(TeamInfo? team, bool silent = false)
    {
        if (team != null)
            Client.DataPack.Request("Mine", "SyncInfo", Describe(team), silent: silent);
    }

    public void SaveTeam(TeamInfo team, Action<bool>? onDone) => Client.DataPack.Request("Mine", "SetTeam", Describe(team), _ =>
    {
        team.ApplyTo(Team ??= new());
        if (MyMine is { CurrentOwner: { } holder })
        {
            holder.Team = team;
            CurrentMine = MyMine;
        }
        SyncInfo(Team);
    }, onDone);

    static JArray Describe(TeamInfo team) => [JArray.From(team.GetIDList(), id => id), team.TotalBattlePoint];

    /// <summary>Calls back only on success, with the newest entry first.</summary>
    public void GetLog(Action<bool, List<MineLog>?>? onDone) => Client.DataPack.Request("Mine", "GetLog", null, reply =>
        onDone?.Invoke(true, reply[0].GetArray() is { } entries ? [.. entries.ToList(entry => new MineLog(entry.AsObject())).Order()] : null));

    /// <summary>Collects the yield, which ends a holding whose time is up.</summary>
    /// <param name="onDone">Gets the success, the items received, the slot's rob count and the items lost to robbers.</param>
    public void GetOccupyReward(Action<bool, List<RewardItemInfo>, int, List<RewardItemInfo>>? onDone)
    {
        List<RewardItemInfo> received = [];
        List<RewardItemInfo> lost = [];
        var robCount = 0;
        Client.DataPack.Request("Mine", "GetOccupyReward", null, reply =>
        {
            Client.Bag.ApplyItemAmount(reply[0].AsArray(), null);
            robCount = reply[2].AsInt();
            received = RewardItemInfo.ReadRewards(reply[3].AsArray());
            lost = RewardItemInfo.ReadRewards(reply[4].AsArray());
            if (MyMine == null)
                return;
            MyMine.LastRewardTime = reply[1].AsLong();
            MyMine.RobCount = robCount;
            if (MyMine.IsOutDate)
                MyMine = null;
        }, success => onDone?.Invoke(success, received, robCount, lost));
    }

    public override void InitData(DbAccess db)
    {
        db.Read("Mine", MineDatas, row => new(row), "MineID");
        db.Read("MineMap", MineMapDatas, row => new(row));
    }

    public override void InitEnd()
    {
        NotifyMark.SetParentNotify(Client.Home.NotifyMark);
        if (!GetFunc().Unlocked)
            return;
        Client.DataPack.Request("Mine", "GetMyMine", null, reply =>
        {
            if (reply[0] is JObject own)
                ReadMyMine(own);
        });
    }

    public override void OnClockSet()
    {
        MyMine?.FollowClock();
        CurrentMine?.FollowClock();
    }

    public override void OnHeroGone(HeroInfo hero)
    {
        Team?.RemoveHero(hero);
        BattleTeam.RemoveHero(hero);
        MyMine?.CurrentOwner?.Team?.RemoveHero(hero);
    }

    public override void ResetInfo()
    {
        MyMine = CurrentMine = null;
        // The teams hold hero objects, which the next state replaces.
        Team = null;
        BattleTeam = new();
    }
}
