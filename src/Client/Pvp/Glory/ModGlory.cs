namespace GameClient;

/// <summary>The glory ladder: seasons of duels against matched opponents, for a score that decides the player's grade and chests.</summary>
public partial class ModGlory : ClientModule
{
    public readonly NotifyMark NotifyMark = new();
    public GloryInfo GloryInfo = null!;
    /// <summary>The one team that both attacks and defends. Null until it is loaded.</summary>
    public TeamInfo? Team;
    public int Score;
    /// <summary>0 until the leaderboard has been fetched, and while the player is not ranked.</summary>
    public int Ranking;
    /// <summary>From 1.</summary>
    public int Grade;
    public string GradeName = "";
    public int HistoryScore;
    public int WinCount;
    public int season = 1;
    public long EndTime;
    /// <summary>The opponent who was matched last.</summary>
    public GloryEnemy? EnemyPlayers;
    /// <summary>The chest slots of the grade. A slot without a chest is null.</summary>
    public readonly List<GloryChestInfo?> GloryChests = [];
    public readonly SortedList<int, GloryChestData> GloryChestList = [];
    /// <summary>The grades, the lowest first.</summary>
    public readonly List<GloryData> GloryList = [];
    public readonly List<GloryReward> RewardList = [];

    public int PlayLimit => Misc("PlayLimit");
    public float TimeLimit => Client.System.GetMiscValue<float>("Glory.TimeLimit");
    public int BuyTicketGemCost => Misc("BuyTicketGemCost");
    public int FrontHeroLimit => Misc("FrontHeroLimit");
    public int PlayHeroCount => Misc("PlayHeroCount");
    public int PlayInterval => Misc("PlayInterval");
    /// <summary>Seconds between two seasons.</summary>
    public int SeasonCD => Misc("CDTime") * GameDay.Length;
    public int LimitBuyTicket => Client.Me.VIPLevel.Data.LimitBuyGloryTicket;

    public int TodayPlayedTimes { get => Today["Glory_Played"].OptInt(0); set => Today["Glory_Played"] = value; }
    public int TodayBuyTicket { get => Today["Glory_BuyTicket"].OptInt(0); set => Today["Glory_BuyTicket"] = value; }

    public int RemainPlayTimes => Math.Max(0, PlayLimit - TodayPlayedTimes);
    public int TimeBoforeClose => (int)Math.Max(0, EndTime - Now);
    public int TimeBeforeOpen => IsOpen ? 0 : (int)Math.Max(0, EndTime + SeasonCD - Now);
    public bool IsOpen => TimeBoforeClose > 0;

    /// <summary>The points that are missing to the next grade; 0 at the top.</summary>
    public int ScoreTip => Grade < GloryList.Count ? GloryList[Grade].Score - Score : 0;

    public GloryData CurrentGloryData => GloryList[Grade - 1];

    public bool CanEnter => GetGloryEnterState() == GloryEnterState.CanEnter;

    public TeamInfo BattleTeam => GloryInfo.BattleTeam;

    static JObject Today => Client.System.DailyValue;

    static long Now => Client.System.NowTimeStamp;

    static int Misc(string name) => Client.System.GetMiscValue<int>("Glory." + name);

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Glory")!;
    public SystemFunc GetBuyTicketFunc() => Client.FuncMgr.GetFunc("Glory.BuyTicket")!;

    public GloryData? GetCurrentGlory() => GloryList.ElementAtOrDefault(Grade - 1);

    public GloryChestData? GetChestData(int id) => GloryChestList.GetValueOrDefault(id);

    /// <summary>A score below the first row's counts as the lowest grade.</summary>
    public int GradeOf(int score) => Math.Max(1, GloryList.TakeWhile(grade => grade.Score <= score).Count());

    public void GetGrade(int score) => Grade = GradeOf(score);

    public GloryEnterState GetGloryEnterState() =>
        TodayPlayedTimes < PlayLimit ? GloryEnterState.CanEnter
        : TodayBuyTicket < LimitBuyTicket ? GloryEnterState.Limited
        : GloryEnterState.BuyTicketLimited;

    public BuyGloryTicketState GetBuyTicketState() =>
        RemainPlayTimes > 0 ? BuyGloryTicketState.HasRemainPlayTimes
        : TodayBuyTicket >= LimitBuyTicket ? BuyGloryTicketState.Limited
        : Client.Me.Gem.Amount < BuyTicketGemCost ? BuyGloryTicketState.NoGem
        : BuyGloryTicketState.CanReset;

    public GloryReward? GetNowGloryReward() => RankingReward.BandOf(RewardList, Ranking);

    public GloryReward? GetHigherGloryReward() => RankingReward.BandAbove(RewardList, Ranking);

    public void SetBattleTeam(TeamInfo? team) => team?.ApplyTo(BattleTeam);

    public void ReleaseData() => EnemyPlayers = null;

    public void StartGame(Action<bool>? onDone)
    {
        if (!CanEnter)
        {
            onDone?.Invoke(false);
            return;
        }
        GloryInfo.EnemyPlayer = EnemyPlayers;
        GloryInfo.StartGame(onDone);
    }

    public override void InitData(DbAccess db)
    {
        GloryInfo = new();
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        db.Read("GloryChest", GloryChestList, row => new(row));
        foreach (var row in db.Rows("Glory"))
            GloryList.Add(new(row));
        foreach (var row in db.Rows("GloryReward"))
            RewardList.Add(new(row));
    }

    public override void OnHeroGone(HeroInfo hero) => Team?.RemoveHero(hero);

    public override void ResetInfo()
    {
        Team = null;
        Score = HistoryScore = Ranking = Grade = WinCount = 0;
        GradeName = "";
        season = 1;
        EndTime = 0;
        EnemyPlayers = null;
    }
}
