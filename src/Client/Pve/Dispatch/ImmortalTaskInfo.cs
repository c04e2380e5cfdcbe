namespace GameClient;

/// <summary>One of the player's dispatch tasks. Whoever drops it calls <see cref="Release"/>.</summary>
public class ImmortalTaskInfo
{
    const float BoostPerHelper = .05f;

    /// <summary>Lit while the reward can be claimed.</summary>
    public readonly NotifyMark NotifyMark = new();
    public readonly List<ItemAmount> RewardList = [];
    public ImmortalTaskData Data;
    public ImmortalHeroType HeroType;
    public TeamInfo Team = new();
    /// <summary>0 while the task is not started.</summary>
    public long StartTime;

    public ImmortalTaskInfo(JObject json)
    {
        InitInfo(json);
        NotifyMark.SetParentNotify(Tasks.NotifyMark);
    }

    static ModImmortalTask Tasks => Client.ImmortalTask;

    public int HeroCount => Team.ActualCount;
    public string RequirementStr => HeroType.Description;

    /// <summary>The minutes that the task takes. Each hero after the first shortens it, and so does the guild's level.</summary>
    public int Duration
    {
        get
        {
            if (HeroCount < 1)
                return Data.Duration;
            var boost = (HeroCount - 1) * BoostPerHelper + (Client.Me.Guild?.LevelData.ImmortalBoost ?? 0) * .01f;
            return (int)MathF.Floor((1 - boost) * Data.Duration);
        }
    }

    public int Honour => (int)MathF.Ceiling(Data.Duration * Tasks.HonourPerMin + HeroType.Honour);
    public bool CanGetReward => StartTime != 0 && SecondsLeft <= 0;
    public int FinishNowCost => SecondsLeft <= 0 ? 0 : (int)MathF.Ceiling(SecondsLeft / 60f * Tasks.FinishNowCostPerMin);

    public string LeftTimeStr => GetState() switch
    {
        ImmortalTaskState.None => CommonUtil.GetFullFormatTime(Duration * 60),
        ImmortalTaskState.Doing => CommonUtil.GetFullFormatTime(SecondsLeft),
        _ => "已完成",
    };

    long SecondsLeft => StartTime + Duration * 60L - Client.System.NowTimeStamp;

    public ImmortalTaskState GetState() =>
        StartTime == 0 ? ImmortalTaskState.None : SecondsLeft < 0 ? ImmortalTaskState.Completed : ImmortalTaskState.Doing;

    /// <summary>Returns the heroes who meet the requirement, including those away on other tasks.</summary>
    public List<HeroInfo> GetAvailableHeros() => Client.Me.GetMyHeros().FindAll(hero => (hero.Data.Data.HeroType & HeroType.ID) == HeroType.ID);

    /// <summary>A hero is free again as soon as the time is up.</summary>
    public bool IsWorkingHero(int heroId) => Team.IsInTeam(heroId) && !CanGetReward;

    /// <summary>Without a guild the board does not open, so the mark could not be cleared.</summary>
    public void CheckNotify() => NotifyMark.ChangeNotify(CanGetReward && Client.Me.Guild != null);

    public void Release() => NotifyMark.Reset();

    public void InitInfo(JObject json)
    {
        Data = Tasks.GetTaskData(json["ID"].AsInt())!;
        StartTime = json["StartTime"].OptLong(0);
        RewardList.Clear();
        foreach (var id in json["Reward"].AsArray())
            if (Tasks.GetTaskReward(id.AsInt()) is { } reward)
                RewardList.Add(new(reward.Data, (int)MathF.Ceiling(reward.Amount * Data.Multiple)));
        HeroType = Tasks.GetHeroType(json["Require"][0].AsInt())!;
        Team = new();
        if (json["Team"] is JArray heroes)
            Team.LoadHero(heroes);
        Tasks.SetLastRefreshTime(json["LastRefreshTime"].OptLong(0));
    }

    public void Start(TeamInfo team, Action<bool>? onDone)
    {
        var count = Client.System.OnlyToday(() => Tasks.TodayStartedTimes++);
        Client.DataPack.Request("Immortal", "Start", [Data.ID, JArray.From(team.GetIDList(), id => id)], reply =>
        {
            Team = team;
            StartTime = reply[0].AsLong();
            count();
            Client.EventMgr.SendEvent(EventEnum.ImmortalTask_Start, Data.ID);
        }, onDone);
    }

    public void GiveUp(Action<bool>? onDone) => Client.DataPack.Request("Immortal", "GiveUp", [Data.ID], _ =>
    {
        if (StartTime >= Client.System.Day.Start && Tasks.TodayStartedTimes > 0)
            Tasks.TodayStartedTimes--;
        StartTime = 0;
        Team = new();
        Client.EventMgr.SendEvent(EventEnum.ImmortalTask_GiveUp, Data.ID);
    }, onDone);

    public void GetReward(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        if (CanGetReward)
            Claim("GetReward", reply => InitInfo(reply[2].AsObject()), onDone);
        else
            onDone?.Invoke(false, null);
    }

    /// <summary>With too few gems it sends nothing and does not call back.</summary>
    public void FinishNow(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        if (Client.Me.Gem.Amount < FinishNowCost)
            return;
        Claim("FinishNow", reply =>
        {
            Client.Me.Gem.SetAmount(reply[2].AsInt(), null);
            InitInfo(reply[3].AsObject());
        }, onDone);
    }

    /// <param name="readRest">Reads what follows the rewards and the bag's changes in the reply.</param>
    void Claim(string action, Action<JArray> readRest, Action<bool, List<RewardItemInfo>?>? onDone)
    {
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request("Immortal", action, [Data.ID], reply =>
        {
            rewards = RewardItemInfo.ReadRewards(reply[0].AsArray());
            Client.Bag.ApplyItemAmount(reply[1].AsArray(), rewards);
            readRest(reply);
            Client.EventMgr.SendEvent(EventEnum.ImmortalTask_GetTaskReward, Data.ID, Honour);
        }, success => onDone?.Invoke(success, rewards));
    }
}
