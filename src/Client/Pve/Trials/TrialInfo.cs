using Game;

namespace GameClient;

/// <summary>The player's state of a trial stage, and its requests.</summary>
public class TrialInfo(TrialData data) : MapInfo(data)
{
    /// <summary>Replaces the table's enemies until the fight is closed.</summary>
    public LevelData? levelData;

    public bool IsWin { get; set; }
    public int GotReward { get; private set; }

    /// <summary>The number of waves, which is the wave of the last box.</summary>
    public int MaxWave { get; set; }
    public List<TrialBoxInfo> Rewards { get; private set; } = [];

    public new TrialData Data => (TrialData)base.Data;
    public override LevelData? LevelData => levelData ?? base.LevelData;
    public TeamInfo Team => Client.Trial.GetTeam();
    public bool NeedSync => false;

    public TrialInfo? PrevInfo => Data.Chapter.Trials.GetValueOrDefault(Data.Index - 1);
    public bool Unlocked => PrevInfo is null or { IsWin: true };

    public int TodayPlayedTimes { get => Data.Chapter.TodayPlayedTimes; set => Data.Chapter.TodayPlayedTimes = value; }
    public int RemainPlayTimes => Data.Chapter.RemainPlayTimes;
    public float TrailDropProbPer => Data.Chapter.TrailDropProb / 100f;
    public int SweepGemCost => Client.System.GetMiscValue<int>("Trial.GemSweepCost");

    public bool CanEnter => GetEnterState() == CampaignEnterState.CanEnter;
    public bool CanSweep(int count, bool useGem) => GetSweepState(count, useGem) == CampaignEnterState.CanEnter;

    public List<HeroInfo> GetAvailableHeros() =>
        Client.Me.GetMyHeros().FindAll(hero => (hero.Data.Data.HeroType & Data.Chapter.HeroType) == Data.Chapter.HeroType);

    /// <summary>The weekday is not part of it; the chapter map checks that.</summary>
    public CampaignEnterState GetEnterState() =>
        !Unlocked ? CampaignEnterState.Locked
        : Client.Me.Level < Data.EnterLevel ? CampaignEnterState.RequireLevel
        : RemainPlayTimes == 0 ? CampaignEnterState.Limited
        : CampaignEnterState.CanEnter;

    /// <summary>The chapter may have closed while one of its stages was on the screen.</summary>
    public CampaignEnterState StateToday => CanEnter && !Data.Chapter.TodayCanEnter ? CampaignEnterState.NotToday : GetEnterState();

    public CampaignEnterState GetSweepState(int count, bool useGem) =>
        GetEnterState() is not CampaignEnterState.CanEnter and var state ? state
        : count < 1 || Data.Chapter.PlayLimit >= 1 && RemainPlayTimes < count ? CampaignEnterState.Limited
        : useGem && Client.Me.Gem.Amount < count * SweepGemCost ? CampaignEnterState.NoGem
        : !Data.Chapter.TodayCanEnter ? CampaignEnterState.NotToday
        : CampaignEnterState.CanEnter;

    public void Init(JObject json)
    {
        GotReward = json["GotReward"].OptInt(0);
        IsWin = json["IsWin"].OptBool(false);
        Rewards = [.. json["Boxs"].OptArray().Select((box, index) => new TrialBoxInfo(box.AsObject(), index))];
        MaxWave = Rewards.Count > 0 ? Rewards.Max(box => box.WaveCount) : 0;
    }

    /// <summary>Forgets the state, or the next account would inherit the stages that its own login does not name.</summary>
    public void Reset() => Init(new());

    static void Request(string action, JArray arguments, Action<JArray> onSuccess, Action<bool>? onDone) =>
        Client.DataPack.Request("Trial", action, arguments, onSuccess, onDone);

    public void SaveTeam(TeamInfo team, Action<bool>? onDone) =>
        Request("SetTeam", [JArray.From(team.GetIDList(), id => id is { } known ? known : null)], _ => team.ApplyTo(Team), onDone);

    public void RefreshInfo(Action<bool>? onDone) => Request("Refresh", [Data.MapID], reply => Init(reply[0].AsObject()), onDone);

    public override void StartGame(Action<bool>? onDone)
    {
        if (!CanEnter)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = Client.System.OnlyToday(() => TodayPlayedTimes++);
        Request("Start", [Data.MapID], reply =>
        {
            InitEnemy();
            var game = Client.Game;
            game.MapInfo = this;
            game.Mode = GameMode.Trial;
            game.IsOnline = false;
            game.GameInfo.Team = Team;
            Client.EventMgr.SendEvent(EventEnum.Game_Trial_Enter, Data.MapID, Data.Chapter.TrialType);
            count();
            Init(reply[0].AsObject());
            game.StartGame(Data.SceneName);
        }, onDone);
    }

    // A trial reports its result through EndGame.
    public override void GameWin(Action<bool>? onDone) { }
    public override void GameFail(Action<bool>? onDone) { }

    public override void CloseGame()
    {
        levelData = null;
        base.CloseGame();
    }

    /// <summary>Reports the wave that was reached, and takes the boxes that are earned and still closed.</summary>
    public void EndGame(int waveCount, Action<bool, List<RewardItemInfo>>? onDone) =>
        RequestRewards("End", [Data.MapID, waveCount], _ => Client.Trial.DismissTeam(), onDone);

    /// <summary>Opens a box during the fight. Nothing happens, and nobody is called, when it can't be opened.</summary>
    public void GetReward(int index, Action<bool, List<RewardItemInfo>>? onDone)
    {
        var wave = GameModeTrial.Ins?.CurrentWave ?? 0;
        if (index >= Rewards.Count || Rewards[index].WaveCount > wave || Rewards[index].Opened)
            return;
        RequestRewards(
            "GetReward",
            [Data.MapID, index, wave],
            _ => Client.EventMgr.SendEvent(EventEnum.Game_Trial_GetReward, Data.MapID, index, index >= Rewards.Count),
            onDone);
    }

    public void Sweep(int times, Action<bool, List<RewardItemInfo>>? onDone)
    {
        if (times <= 0 || !CanEnter || !IsWin)
        {
            onDone?.Invoke(false, []);
            return;
        }
        var count = Client.System.OnlyToday(() => TodayPlayedTimes += times);
        RequestRewards("Sweep", [Data.MapID, times], reply =>
        {
            Client.Me.Gem.SetAmount(reply[3].AsInt(), null);
            count();
            Client.EventMgr.SendEvent(EventEnum.Game_Trial_Sweep, Data.MapID, Data.Chapter.TrialType, times);
        }, onDone);
    }

    /// <summary>Sends a request whose reply begins with the stage's state, the rewards and the changes of the bag.</summary>
    void RequestRewards(string action, JArray arguments, Action<JArray> onSuccess, Action<bool, List<RewardItemInfo>>? onDone)
    {
        List<RewardItemInfo> rewards = [];
        Request(action, arguments, reply =>
        {
            Init(reply[0].AsObject());
            rewards = RewardItemInfo.ReadRewards(reply[1].OptArray());
            Client.Bag.ApplyItemAmount(reply[2].GetArray(), rewards);
            onSuccess(reply);
        }, success => onDone?.Invoke(success, rewards));
    }
}
