namespace GameClient;

/// <summary>A slot of the mine: who holds it, what it has yielded, and the fight for it.</summary>
public class MineInfo() : PvpMapInfo(new())
{
    public int ID;
    public long StartTime;
    /// <summary>The end of the protection bought with signs, or 0.</summary>
    public long ProtectTime;
    /// <summary>The signs used on this holding.</summary>
    public int ProtectCount;
    /// <summary>When the holder last collected the yield, or 0.</summary>
    public long LastRewardTime;
    public long EndTime;
    /// <summary>The start of the latest fight for the slot, or 0.</summary>
    public long LockTime;
    public int MineID;
    public MineEnemy? CurrentOwner;
    public int RobCount;
    /// <summary>What the player has chosen to do with the slot.</summary>
    public MineOperationType OperationType;

    static ModMine Mine => Client.Mine;
    static long Now => Client.System.NowTimeStamp;

    public new MineData Data => (MineData)base.Data;
    public override PvpEnemy? Enemy => CurrentOwner;

    public bool IsOccupied => CurrentOwner != null;
    public bool IsMyMine => CurrentOwner is { IsMe: true };
    public bool IsOutDate => EndTime != 0 && EndTime < Now;

    /// <summary>A fight for the slot may still be running.</summary>
    public bool IsLocked => LockTime > 0 && Now - LockTime <= Client.Game.DefaultTimeLimit;

    /// <summary>The protection of signs replaces that of a new holder.</summary>
    public long RemainSafeTime => Math.Max(0, (Now < ProtectTime ? ProtectTime : StartTime + Data.SafeTime) - Now);

    public bool InSafeTime => IsOccupied && RemainSafeTime > 0;

    /// <summary>The seconds for which the slot has been held.</summary>
    public long OwnTime => IsOccupied ? Math.Min(Now, EndTime != 0 ? EndTime : StartTime + Data.OwnTime) - StartTime : 0;

    /// <summary>The yield since the last collection, before the loss to robbers.</summary>
    public List<ItemAmount> NowResourceCount => Data.OutPutItems.ConvertAll(item => new ItemAmount(item.Data, item.Amount * YieldMinutes));

    public bool HaveResource => YieldMinutes > 0 && Data.OutPutItems.Count > 0;

    public List<ItemAmount> ExpectNowLoss => NowResourceCount.ConvertAll(item => new ItemAmount(item.Data, LossOf(item.Amount)));

    public List<ItemAmount> ExpectRobProfit =>
        NowResourceCount.ConvertAll(item => new ItemAmount(item.Data, (int)((item.Amount - LossOf(item.Amount)) * Data.Attack)));

    /// <summary>What the last won raid on this slot has brought.</summary>
    internal List<ItemAmount> Loot { get; private set; } = [];

    public int RemainUseProtectCount => Limits.UsableSigns(Mine.ProtectSign.Amount, ProtectCount, Mine.MaxUseProtectCount);

    int YieldMinutes => (int)Math.Max((IsOutDate ? EndTime : Now) - (LastRewardTime != 0 ? LastRewardTime : StartTime), 0) / 60;

    int LossOf(float amount) => (int)(amount - MathF.Pow(1 - Data.Attack, RobCount) * amount);

    public static MineInfo From(JToken json)
    {
        var slot = new MineInfo();
        slot.InitInfo(json.AsObject());
        return slot;
    }

    /// <summary>Without "Player" the holder stays.</summary>
    public void InitInfo(JObject json)
    {
        ID = json["ID"].AsInt();
        ReadHolding(json);
        ProtectCount = json["ProtectCount"].OptInt(0);
        LockTime = json["LockTime"].OptLong(0);
        if (json["Player"] is JObject holder)
            CurrentOwner = PlayerInfo.From<MineEnemy>(holder);
        MineID = json["MineID"].OptInt(1);
        base.Data = Mine.MineDatas[MineID];
    }

    void ReadHolding(JObject json)
    {
        StartTime = json["StartTime"].OptLong(0);
        ProtectTime = json["ProtectTime"].OptLong(0);
        EndTime = json["EndTime"].OptLong(0);
        LastRewardTime = json["LastRewardTime"].OptLong(0);
        RobCount = json["RobCount"].OptInt(0);
    }

    /// <summary>What has begun by a clock that was ahead begins now.</summary>
    internal void FollowClock()
    {
        var ahead = StartTime - Now;
        if (ahead <= 0)
            return;
        StartTime = Now;
        EndTime = Math.Max(EndTime - ahead, 0);
        ProtectTime = Math.Max(ProtectTime - ahead, 0);
        LastRewardTime = Math.Max(LastRewardTime - ahead, 0);
    }

    /// <summary>Starts the fight for the slot; a free slot is occupied without one.</summary>
    public override void StartGame(Action<bool>? onDone)
    {
        var isOccupy = OperationType == MineOperationType.Occupy;
        var isFight = !isOccupy || IsOccupied;
        var count = Client.System.OnlyToday<int>(isOccupy ? times => Mine.MineOccupyTimes = times : times => Mine.MineAttackTimes = times);
        Client.DataPack.Request("Mine", "Start", [ID, isOccupy], reply =>
        {
            count(reply[0].AsInt());
            if (isFight)
                StartFight();
            else
                Occupy(onDone);
        }, success =>
        {
            if (isFight || !success)
                onDone?.Invoke(success);
        });
    }

    void StartFight()
    {
        Client.EventMgr.SendEvent(EventEnum.Game_Mine_Start);
        EnterBattle(GameMode.Mine, Mine.BattleTeam);
        if (OperationType == MineOperationType.Attack)
            Mine.SyncInfo(Mine.BattleTeam);
    }

    void Occupy(Action<bool>? onDone) => Client.DataPack.Request("Mine", "Occupy", [ID], _ =>
    {
        BeginHolding();
        Client.EventMgr.SendEvent(EventEnum.Game_Mine_Start);
        SetToMe();
    }, onDone);

    /// <summary>The times stand in for the server's until the page is loaded again.</summary>
    void BeginHolding()
    {
        StartTime = Now;
        EndTime = StartTime + Data.OwnTime;
        ProtectTime = LastRewardTime = 0;
        ProtectCount = RobCount = 0;
    }

    public override void GameWin(Action<bool>? onDone) => Client.DataPack.Request("Mine", "Win", [ID, (int)OperationType], reply =>
    {
        Client.EventMgr.SendEvent(EventEnum.Game_Mine_End, true, OperationType);
        if (OperationType == MineOperationType.Attack)
            TakeLoot(reply[0].AsArray());
        else
            BeginHolding();
    }, onDone);

    void TakeLoot(JArray changes)
    {
        List<ItemAmount> before = [.. NowResourceCount.Select(item => new ItemAmount(item.Data, item.Data.NowAmount))];
        Client.Bag.ApplyItemAmount(changes, null);
        Loot = [.. before.Select(item => new ItemAmount(item.Data, item.Data.NowAmount - item.Amount)).Where(item => item.Amount > 0)];
    }

    /// <summary>The server is not told of a defeat.</summary>
    public override void GameFail(Action<bool>? onDone)
    {
        onDone?.Invoke(true);
        Client.EventMgr.SendEvent(EventEnum.Game_Mine_End, false, OperationType);
    }

    /// <summary>Makes the player the holder.</summary>
    public void SetToMe()
    {
        CurrentOwner = MineEnemy.OfMe(Mine.BattleTeam);
        Mine.MyMine = this;
    }

    /// <summary>Loads the holder's team and the present state of the holding.</summary>
    public void GetTeam(Action<bool>? onDone, Component? owner = null) => Client.DataPack.Request("Mine", "GetDetailInfo", [ID], reply =>
    {
        if (reply[0] is not JObject details)
            return;
        CurrentOwner ??= new();
        CurrentOwner.InitTeamInfo(details);
        ReadHolding(details);
    }, onDone, owner: owner);

    /// <summary>Gives the slot up and takes its yield. For another's slot it sends nothing and does not call back.</summary>
    public void Abandon(Action<bool>? onDone)
    {
        if (!IsMyMine)
            return;
        Client.DataPack.Request("Mine", "Abandon", [ID], reply =>
        {
            Mine.MyMine = null;
            Client.Bag.ApplyItemAmount(reply[0].AsArray(), null);
        }, onDone);
    }

    /// <summary>For another's slot it sends nothing and does not call back.</summary>
    public void UseProtect(int count, Action<bool>? onDone)
    {
        if (!IsMyMine)
            return;
        Client.DataPack.Request("Mine", "UseProtect", [ID, count], reply =>
        {
            Mine.ProtectSign.SetAmount(reply[0].AsInt(), null);
            ProtectCount = reply[1].AsInt();
            ProtectTime = reply[2].AsLong();
        }, onDone);
    }
}
