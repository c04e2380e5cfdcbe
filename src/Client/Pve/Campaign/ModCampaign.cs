using Game;

namespace GameClient;

/// <summary>The campaign: its isles and stages, the player's progress and the current idle stage.</summary>
public partial class ModCampaign : ClientModule
{
    const int FirstStageWithSpeedUp = 1005;

    readonly OrderedDictionary<int, ChapterData> chapterList = [];
    readonly OrderedDictionary<int, CampaignInfo> campaignList = [];

    /// <summary>The team that fights in the idle stage.</summary>
    public TeamInfo Team { get; private set; } = new();

    /// <summary>The total stars of all stages.</summary>
    public int TotalRank;

    /// <summary>The current idle stage; 0 before the first choice.</summary>
    public int NowHook;

    /// <summary>The last stage whose boss is beaten.</summary>
    public int ClearLevel;

    /// <summary>
    /// Server times in seconds: since when idle rewards accrue, since when boxes fill, and when the heroes entered the stage.
    /// </summary>
    public long HookTime, OnlineStartTime, CampaignStartTime;

    /// <summary>The player's place on the leaderboard, as of its last answer.</summary>
    public int Ranking;

    /// <summary>The red dot of the adventure entry; other features hang theirs under it.</summary>
    public readonly NotifyMark NotifyMark = new();

    (EventEnum Event, EventListener Listener)[] Listeners =>
    [
        (EventEnum.Game_Campaign_Start, HandleVipAutoFight),
        (EventEnum.Game_Campaign_Win, HandleVipAutoFight),
        (EventEnum.Game_Campaign_Fail, HandleVipAutoFight),
        (EventEnum.GameScene_KillEnemy, HandleKillEnemy),
        (EventEnum.Game_Hero_RefreshBuff, RefreshBuff),
        (EventEnum.Buff_Update, RefreshBuff),
    ];

    public CampaignInfo? this[int campaignId] => campaignList.GetValueOrDefault(campaignId);
    public ChapterData? GetChapter(int chapterID) => chapterList.GetValueOrDefault(chapterID);
    public ChapterData? GetChapter(CampaignType type, int index) =>
        chapterList.Values.FirstOrDefault(chapter => chapter.CampaignType == type && chapter.Index == index);
    public List<ChapterData> GetAllChapters(CampaignType type) => [.. chapterList.Values.Where(chapter => chapter.CampaignType == type)];

    /// <summary>Returns the last unlocked chapter.</summary>
    public ChapterData? GetNowChapter(CampaignType type)
    {
        var chapters = GetAllChapters(type);
        return chapters.Find(chapter => chapter.Index + 1 == chapters.Count || chapter is { Unlocked: true, NextChapter.Unlocked: false });
    }

    public int DefalutHookLevel => Client.System.GetMiscValue<int>("Campaign.DefalutHookLevel");
    public CampaignInfo? GetNowHookCampaign() => this[NowHook == 0 ? DefalutHookLevel : NowHook];
    public bool IsInHook => NowHook != 0 && this[NowHook] != null;

    /// <summary>Whether the heroes are fighting a boss.</summary>
    public bool IsFightBoss => GameModeCampaign.Ins is { IsFightingBoss: true };

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Campaign");
    public SystemFunc? GetOnlineRewardFunc() => Client.FuncMgr.GetFunc("Campaign.OnlineReward");

    /// <summary>Whether the player has come far enough to use speed-up scrolls.</summary>
    public bool OffersSpeedUp => ClearLevel >= FirstStageWithSpeedUp;
    public int UseSpeedUpLimit => Client.Me.VIPLevel.Data.CampaignSpeedUpTimes;
    public int RemainSpeedUpTimes => Math.Max(0, UseSpeedUpLimit - TodayUseSpeedTimes);

    public int TodayUseSpeedTimes
    {
        get => Client.System.DailyValue["CampaignSpeedUp_Used"].OptInt(0);
        set => Client.System.DailyValue["CampaignSpeedUp_Used"] = value;
    }

    /// <summary>Shows the fight in the idle stage. The callback receives whether it succeeded.</summary>
    public void StartGame(Action<bool>? onDone)
    {
        if (GetNowHookCampaign() is { } stage)
            stage.StartGame(onDone);
        else
            onDone?.Invoke(false);
    }

    /// <summary>Starts idling with the player's first hero if there is no team yet.</summary>
    public void EnterDefaultHook(Action<bool>? onDone)
    {
        if (Client.Me.MyHerosCount == 0)
            onDone?.Invoke(false);
        else if (Team.ActualCount > 0)
            StartGame(onDone);
        else
        {
            Team.Reset();
            Team.SetHero(Client.Me.DefaultRoleID, -1);
            SaveTeam(Team, saved =>
            {
                if (saved)
                    StartGame(onDone);
                else
                    onDone?.Invoke(false);
            });
        }
    }

    public void SaveTeam(TeamInfo team, Action<bool>? onDone) => Client.DataPack.Request(
        "Campaign", "SetTeam", [JArray.From(team.GetIDList(), id => id is { } known ? known : null)], _ =>
        {
            team.ApplyTo(Team);
            Client.EventMgr.SendEvent(EventEnum.Game_Campaign_SaveTeam, team);
        }, onDone);

    /// <param name="onDone">Gets null for the rows when the request has failed.</param>
    public void GetLeaderBoard(Action<bool, List<IPlayerLeader>?> onDone)
    {
        List<IPlayerLeader>? leaders = null;
        Client.DataPack.Request("Campaign", "GetLeaderBoard", null, reply =>
        {
            var mark = Client.Leaderboard.CampaignNotify;
            mark.CleanSub();
            leaders = reply[1].AsArray().ToList<IPlayerLeader>(row =>
            {
                var leader = new CampaignLeaderInfo();
                leader.InitInfo(row.AsObject());
                leader.TitleRobNotify.SetParentNotify(mark);
                return leader;
            });
            Ranking = leaders.Find(leader => leader.Player.IsMe)?.RankingIndex ?? Ranking;
        }, success => onDone(success, leaders));
    }

    /// <summary>Takes over the server's adventure value.</summary>
    public void ResetAdventureValue(Action<bool>? onDone) => Client.DataPack.Request(
        "Campaign", "ResetAdventureValue", null, reply => Client.Me.AdventureValue.SetValue(reply[0].AsInt(), reply[1].AsLong()), onDone);

    public override void OnNewDay() => ResetAdventureValue(null);

    void RefreshBuff(EventEnum type, object[] args)
    {
        Team.LoadOfficer(Client.Officer.GetNowOfficer(), Client.Officer.GetNowStamp());
        Team.LoadTimeBuff(Client.Me.TimeBuff);
        Team.LoadBuff(Client.Buff.MyBuffs);
        Team.RefreshTeamBuff();
    }

    public override void InitData(DbAccess db)
    {
        db.Read("Chapter", chapterList, row => new(row));
        foreach (var row in db.Rows("Campaign"))
        {
            var stage = new CampaignInfo(new(row));
            campaignList.Add(stage.Data.MapID, stage);
            stage.Data.Chapter?.Campaigns.Add(stage.Data.Index, stage);
        }
        db.Read("OnlineReward", rewardList, row => new(row));
        OnlineRewardNotify.SetParentNotify(NotifyMark);
        fullBoxMark.SetParentNotify(OnlineRewardNotify);
        IsRemindAutoFight = IsEnterMaze = true;
    }

    public override void InitInfo(JObject json)
    {
        var campaign = json["Campaign"].OptObject();
        Team = new();
        if (campaign["Team"].GetArray() is { } team)
            Team.LoadHero(team);
        var stages = campaign["Info"].OptObject();
        foreach (var id in stages.Keys)
            this[int.Parse(id)]?.Init(stages[id].AsObject());
        TotalRank = campaign["TotalRank"].OptInt(0);
        NowHook = campaign["NowHook"].OptInt(0);
        ClearLevel = campaign["ClearLevel"].OptInt(0);
        HookTime = campaign["HookTime"].OptLong(0);
        OnlineStartTime = campaign["OnlineStartTime"].OptLong(0);
        VipAutoFightBosssLeftTimes = 0;
        InitIdleRewards(campaign);
        ResetMazeTime();
        foreach (var (type, listener) in Listeners)
            Client.EventMgr.AddListener(type, listener);
    }

    public override void ResetInfo()
    {
        Team = new();
        foreach (var stage in campaignList.Values)
            stage.Reset();
        TotalRank = Ranking = VipAutoFightBosssLeftTimes = 0;
        IsChallenging = false;
        ResetAutoFightBossInfo(false);
        StopCooldown();
        ForgetOnlineRewards();
        fullBoxMark.ChangeNotify(false);
        foreach (var (type, listener) in Listeners)
            Client.EventMgr.RemoveListener(type, listener);
    }
}
