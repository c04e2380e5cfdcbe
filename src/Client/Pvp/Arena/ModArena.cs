using GameUI;

namespace GameClient;

/// <summary>The arena: a ladder on which the player takes the places of others by beating their defence teams.</summary>
public partial class ModArena : ClientModule
{
    /// <summary>The places down to this one wear a medal and can be worshipped.</summary>
    public const int WorshipRank = 3;

    public readonly NotifyMark NotifyMark = new();
    /// <summary>Lit while a title waits on the leaderboard.</summary>
    public readonly NotifyMark RankingNotify = new();
    public readonly List<ArenaEnemy> EnemiesToDisplayList = [];
    public readonly List<ArenaReward> RewardList = [];
    public ArenaInfo ArenaInfo = null!;
    /// <summary>The last row of the table, whose camera all fights use.</summary>
    public ArenaData? ArenaData;
    /// <summary>Null until it is loaded.</summary>
    public TeamInfo? DefenceTeam;
    /// <summary>0 while the player is not ranked.</summary>
    public int Ranking;
    public int HistroyRanking;
    /// <summary>When the cool-down began, or 0.</summary>
    public long LastTime;
    public long BeLockedTime;
    public List<ArenaEnemy>? EnemyPlayers;
    public ArenaEnemy? TopOnePlayer;

    readonly List<ArenaData> arenaList = [];
    readonly Dictionary<long, ArenaFullBattleLog> fullLogCache = [];

    public TeamInfo BattleTeam { get => ArenaInfo.BattleTeam; set => ArenaInfo.BattleTeam = value; }

    public int PlayLimit => Misc("PlayLimit");
    public float TimeLimit => Client.System.GetMiscValue<float>("Arena.TimeLimit");
    public int PlayInterval => Misc("PlayInterval");
    public int NoCDAtVIPLevel => Misc("NoCDAtVIPLevel");
    public int BuyTicketGemCost => Misc("BuyTicketGemCost");
    public int RefreshEnemyCost => Misc("RefreshEnemyCost");
    public int ResetCDGemCost => Client.Me.VIPLevel < NoCDAtVIPLevel ? Misc("ResetCDGemCost") : 0;
    public int LimitBuyTicket => Client.Me.VIPLevel.Data.LimitBuyArenaTicket;

    public int TodayPlayedTimes { get => Today["Arena_Played"].OptInt(0); set => Today["Arena_Played"] = value; }
    public int TodayBuyTicket { get => Today["Arena_BuyTicket"].OptInt(0); set => Today["Arena_BuyTicket"] = value; }
    public int TodayResetCD { get => Today["Arena_ResetCD"].OptInt(0); set => Today["Arena_ResetCD"] = value; }

    public int RemainPlayTimes => Math.Max(0, PlayLimit - TodayPlayedTimes);

    /// <summary>Seconds of cool-down that are left.</summary>
    public int PlayCDTime => LastTime == 0 ? 0 : (int)Math.Max(0, LastTime + PlayInterval - Client.System.NowTimeStamp);

    public bool CanEnter => GetArenaEnterState() == ArenaEnterState.CanEnter;

    static JObject Today => Client.System.DailyValue;

    static int Misc(string name) => Client.System.GetMiscValue<int>("Arena." + name);

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Arena")!;
    public SystemFunc GetLogFunc() => Client.FuncMgr.GetFunc("Arena.Log")!;
    public SystemFunc GetBuyTicketFunc() => Client.FuncMgr.GetFunc("Arena.BuyTicket")!;
    public SystemFunc GetResetCDFunc() => Client.FuncMgr.GetFunc("Arena.ResetCD")!;

    public ArenaEnterState GetArenaEnterState()
    {
        if (TodayPlayedTimes < PlayLimit)
            return PlayCDTime < 1 || ResetCDGemCost < 1 ? ArenaEnterState.CanEnter : ArenaEnterState.InCD;
        return TodayBuyTicket < LimitBuyTicket ? ArenaEnterState.Limited : ArenaEnterState.BuyTicketLimited;
    }

    public BuyArenaTicketState GetBuyTicketState() =>
        RemainPlayTimes >= 1 ? BuyArenaTicketState.HasRemainPlayTimes
        : TodayBuyTicket >= LimitBuyTicket ? BuyArenaTicketState.Limited
        : Client.Me.Gem.Amount < BuyTicketGemCost ? BuyArenaTicketState.NoGem
        : BuyArenaTicketState.CanReset;

    public ResetArenaCDState GetResetCDState() =>
        PlayCDTime < 1 ? ResetArenaCDState.NotInCD
        : Client.Me.Gem.Amount < ResetCDGemCost ? ResetArenaCDState.NoGem
        : ResetArenaCDState.CanReset;

    public int GetDefenceBattlePower() => DefenceTeam?.TotalBattlePoint ?? 0;

    public ArenaReward? GetNowArenaReward() => RankingReward.BandOf(RewardList, Ranking);

    public ArenaReward? GetHigherArenaReward() => RankingReward.BandAbove(RewardList, Ranking);

    public ArenaData? GetRandomArena() => arenaList.Count == 0 ? null : arenaList[RandomStream.Rules.Range(0, arenaList.Count)];

    public void SetBattleTeam(TeamInfo? team) => team?.ApplyTo(BattleTeam);

    public void ConstructEnemiesDisplayList()
    {
        EnemiesToDisplayList.Clear();
        EnemiesToDisplayList.AddRange(EnemyPlayers ?? []);
    }

    public void ReleaseData() => EnemyPlayers?.Clear();

    public void StartGame(ArenaEnemy? enemy, Action<bool>? onDone)
    {
        if (!CanEnter)
        {
            onDone?.Invoke(false);
            return;
        }
        ArenaInfo.EnemyPlayer = enemy;
        ArenaInfo.StartGame(onDone);
    }

    public override void InitData(DbAccess db)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        RankingNotify.SetParentNotify(NotifyMark);
        ArenaInfo = new();
        foreach (var row in db.Rows("Arena"))
            arenaList.Add(ArenaData = new(row));
        foreach (var row in db.Rows("ArenaReward"))
            RewardList.Add(new(row));
    }

    /// <summary>Lets the pause after a fight begin now when a clock that was ahead had dated the fight.</summary>
    public override void OnClockSet() => LastTime = Math.Min(LastTime, Client.System.NowTimeStamp);

    public override void OnHeroGone(HeroInfo hero)
    {
        BattleTeam.RemoveHero(hero);
        // It comes back without him, because the player does not own him any more.
        if (StoredArenaTeam.Load() is { } stored)
            StoredArenaTeam.Save(stored);
    }

    public override void ResetInfo()
    {
        DefenceTeam = null;
        Ranking = HistroyRanking = 0;
        LastTime = BeLockedTime = 0;
        EnemyPlayers = null;
        TopOnePlayer = null;
        EnemiesToDisplayList.Clear();
        // The attack team holds hero objects of the state that is being dropped.
        ArenaInfo?.BattleTeam.Reset();
    }
}
