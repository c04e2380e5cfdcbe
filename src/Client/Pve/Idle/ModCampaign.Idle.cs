namespace GameClient;

// What the idle fight brings besides gold and experience: rewards for time away, boxes for time online, and random drops.
public partial class ModCampaign
{
    const float SaveInterval = 120;

    /// <summary>The online time fills a box in this many steps.</summary>
    const int StepsPerBox = 100;

    readonly Dictionary<int, OnlineRewardData> rewardList = [];
    readonly OrderedDictionary<int, OnlineRewardInfo> rewardInfoList = [];

    /// <summary>Lit while anything waits that came with time online: a full box, or one of those that open after a fixed time.</summary>
    public readonly NotifyMark OnlineRewardNotify = new();
    readonly NotifyMark fullBoxMark = new();

    /// <summary>Full boxes that wait to be opened.</summary>
    public int BoxCount;

    /// <summary>The two parts of the progress towards the next box.</summary>
    public float CumulativeOnlineTimeProgress;
    public float KillEnemyProgress;

    float LastProgressPercentage;

    /// <summary>The progress that fills one box.</summary>
    public float BoxProgress { get; private set; }
    public float OneEnemyProgress { get; private set; }
    public float EnemyProgressLimit { get; private set; }

    /// <summary>1 is a full box.</summary>
    public float ProgressPercentage => BoxProgress > 0 ? (KillEnemyProgress + CumulativeOnlineTimeProgress) / BoxProgress : 0;

    /// <summary>The shortest time away, in seconds, that is rewarded.</summary>
    public int MinHookTime => Client.System.GetMiscValue<int>("Campaign.MinHookTime");

    public int GetExpGoldIntervalTime => Math.Max(
        Client.System.GetMiscValue<int>("Campaign.GetExpGoldIntervalTime"),
        GetNowHookCampaign()?.Data.GoldPerMinute is > 0 and int gold ? 60 / gold : 0);

    public bool CanGetHookReward => HookTime != 0 && Client.System.NowTimeStamp - HookTime >= GetExpGoldIntervalTime;

    /// <summary>True also when there is no box.</summary>
    public bool IsGetAllOnlineRewards => rewardInfoList.Values.All(box => box.State == RewardState.Rewarded);
    public int MaxOnlineRewardTime => rewardInfoList.Values.Select(box => box.Data.Time).DefaultIfEmpty().Max();
    public long AlreadyOnlineTime => Client.System.NowTimeStamp - OnlineStartTime;

    /// <summary>Lets begin now what was to begin later, by a clock that was ahead. The server does the same.</summary>
    public override void OnClockSet()
    {
        HookTime = Math.Min(HookTime, Client.System.NowTimeStamp);
        OnlineStartTime = Math.Min(OnlineStartTime, Client.System.NowTimeStamp);
    }

    void InitIdleRewards(JObject campaign)
    {
        BoxCount = campaign["BoxCount"].OptInt(0);
        KillEnemyProgress = campaign["KillEnemyProgress"].OptInt(0);
        CumulativeOnlineTimeProgress = campaign["CumulativeOnlineTimeProgress"].OptInt(0);
        BoxProgress = Client.System.GetMiscValue<float>("Campaign.BoxProgress");
        OneEnemyProgress = Client.System.GetMiscValue<float>("Campaign.OneEnemyProgress");
        EnemyProgressLimit = Client.System.GetMiscValue<float>("Campaign.EnemyProgressLimit");
        LastProgressPercentage = ProgressPercentage;
        Client.Timer.AddUpdateTimer(SaveInterval, SaveOnlineProgress);
        Client.Timer.AddUpdateTimer(BoxProgress / StepsPerBox, () => GmAddProgress(1f / StepsPerBox));
        RandomDropReward();
    }

    /// <summary>Collects the rewards for this many seconds away. Nothing happens, not even the callback, while none can be collected.</summary>
    public void GetHookReward(long hookTime, Action<bool, HookRewardInfo?, List<EquipInfo>> onDone)
    {
        if (!CanGetHookReward)
            return;
        HookRewardInfo? info = null;
        List<EquipInfo> equips = [];
        Client.DataPack.Request("Campaign", "HookReward", [NowHook], reply =>
        {
            var me = Client.Me;
            info = new()
            {
                CampaignId = NowHook, HookTime = hookTime,
                GetExp = me.Level.GainIn(hookTime), GetGold = me.Gold.GainIn(hookTime), GetStamina = me.Stamina.GainIn(hookTime),
            };
            if (reply.Count == 0)
                return;
            info.RewardList = MergedDrops(reply[0].OptArray());
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), info.RewardList);
            info.IsRate = reply[3].OptBool(false);
            equips = TakeEquips(received: reply.ElementAtOrDefault(4), shown: reply.ElementAtOrDefault(5));
        }, success => onDone(success, info, equips), silent: true, mustArrive: true);
    }

    /// <summary>One line for each item of these pairs that has an amount.</summary>
    internal static List<RewardItemInfo> MergedDrops(JArray pairs) => Merged(Drops(pairs));

    /// <summary>One line for each item.</summary>
    internal static List<RewardItemInfo> Merged(IEnumerable<RewardItemInfo> rewards)
    {
        var lines = new List<RewardItemInfo>();
        foreach (var line in rewards)
            MergeAtEnd(lines, line);
        return lines;
    }

    static List<RewardItemInfo> Drops(JArray pairs) => RewardItemInfo.ReadRewards(pairs).FindAll(line => line.Amount >= 1);

    /// <summary>An earlier line of the same item moves to the end with the sum.</summary>
    static void MergeAtEnd(List<RewardItemInfo> lines, RewardItemInfo line)
    {
        if (lines.Find(known => known.Data.ID == line.Data.ID) is { } earlier)
        {
            lines.Remove(earlier);
            line = new(line.Data, earlier.Amount + line.Amount);
        }
        lines.Add(line);
    }

    /// <summary>Adds the received pieces to the player's equipment and returns those to show. Either array may be missing.</summary>
    internal static List<EquipInfo> TakeEquips(JToken? received, JToken? shown)
    {
        Pieces(received).ForEach(Client.Equip.AddInfo);
        return Pieces(shown);

        static List<EquipInfo> Pieces(JToken? pieces) => pieces?.GetArray()?.ToList(piece => new EquipInfo(piece.AsArray())) ?? [];
    }

    public void HandleKillEnemy(EventEnum type, object[] args)
    {
        if (KillEnemyProgress >= EnemyProgressLimit)
            return;
        KillEnemyProgress += OneEnemyProgress;
        CheckOnlineProgress();
    }

    /// <param name="percent">A share of one box.</param>
    public void GmAddProgress(float percent)
    {
        CumulativeOnlineTimeProgress += percent * BoxProgress;
        CheckOnlineProgress();
    }

    /// <summary>Completes at most one box, and saves after each box and each tenth of one.</summary>
    public void CheckOnlineProgress()
    {
        if (ProgressPercentage >= 1)
        {
            CumulativeOnlineTimeProgress += KillEnemyProgress - BoxProgress;
            KillEnemyProgress = 0;
            BoxCount++;
            SaveOnlineProgress();
        }
        else if (ProgressPercentage - LastProgressPercentage >= .1)
            SaveOnlineProgress();
    }

    public void SaveOnlineProgress()
    {
        LastProgressPercentage = ProgressPercentage;
        Client.DataPack.Request(
            "Campaign", "SaveOnlineProgress", [BoxCount, CumulativeOnlineTimeProgress, KillEnemyProgress], silent: true, mustArrive: true);
    }

    public override void CheckNotify()
    {
        CheckOnlineRewardAmount();
        foreach (var box in rewardInfoList.Values)
            box.CheckNotify();
    }

    public void CheckOnlineRewardAmount() => fullBoxMark.ChangeNotify(BoxCount >= 1);

    /// <summary>Opens all full boxes. They are given back when the request fails.</summary>
    public void UseOnlineProgressBox(Action<bool, List<RewardItemInfo>, List<EquipInfo>> onDone)
    {
        var opened = BoxCount;
        BoxCount = 0;
        List<RewardItemInfo> items = [];
        List<EquipInfo> equips = [];
        Client.DataPack.Request("Campaign", "UseOnlineProgressBox", null, reply =>
        {
            items = Drops(reply[0].OptArray());
            equips = TakeEquips(received: reply[4], shown: reply[3]);
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), items);
        }, success =>
        {
            if (!success)
                BoxCount += opened;
            onDone(success, items, equips);
        });
    }

    public List<OnlineRewardInfo> GetRewardInfoList() => [.. rewardInfoList.Values];
    public Dictionary<int, OnlineRewardInfo> GetRewardInfoDicByIndex() => new(rewardInfoList);
    public OnlineRewardData? GetOnlineRewardData(int id) => rewardList.GetValueOrDefault(id);

    public void ClearOnlineRewardState()
    {
        foreach (var box in rewardInfoList.Values)
            box.State = RewardState.Doing;
    }

    /// <summary>Reloads the boxes that open after fixed times online. One that the tables don't know is left out.</summary>
    public void RefreshOnlineReward(Action<bool>? onDone) => Client.DataPack.Request("Campaign", "RefreshOnlineReward", [], reply =>
    {
        ForgetOnlineRewards();
        OnlineStartTime = reply[1].AsLong();
        foreach (var json in reply[0].AsArray().ToList(box => box.AsObject()))
            if (rewardList.ContainsKey(json["BoxID"].OptInt(0)) && new OnlineRewardInfo(json) is var box)
                rewardInfoList[box.ID] = box;
    }, onDone);

    void ForgetOnlineRewards()
    {
        foreach (var box in rewardInfoList.Values)
            box.Discard();
        rewardInfoList.Clear();
    }

    /// <summary>Starts the timer that may drop something at a random moment of each period.</summary>
    public void RandomDropReward()
    {
        var randomTime = Client.System.GetMiscValue<int>("Campaign.RandomDropTime");
        var minTime = randomTime / 4;
        Client.Timer.AddUpdateTimer(randomTime, () =>
        {
            // The value is the chance that nothing drops, except that 100 means a drop in every period.
            var threshold = Client.System.GetMiscValue<int>("Campaign.RandomDropProbility");
            if (threshold == 100 || RandomStream.Looks.Range(0, 100) >= threshold)
                Client.Timer.AddWait(Client.System.NowTimeStamp + RandomStream.Looks.Range(minTime, randomTime - minTime), DropAtRandom);
        });
    }

    void DropAtRandom()
    {
        if (GetNowHookCampaign()?.Data.GetDropItems(DisplayDropType.All) is not [_, ..] drops)
            return;
        var chance = RandomStream.Looks;
        var drop = drops[chance.Range(0, drops.Count)];
        var factor = chance.Range(1f, Client.System.GetMiscValue<float>("Campaign.RandomDropMult"));
        var amount = drop.Max > drop.Min ? chance.Range(drop.Min, drop.Max) : drop.Min;
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_RandomDropReward, drop.Item.ID, (int)(amount * factor));
    }

    /// <summary>Picks up what has dropped at random.</summary>
    public void GetDropReward(List<ItemAmount> items, Action<bool, List<RewardItemInfo>> onDone)
    {
        List<RewardItemInfo> rewards = [];
        Client.DataPack.Request("Campaign", "GetDropReward", [Client.System.NowTimeStamp, JArray.From(items, item => item.ToArray())], reply =>
        {
            rewards = RewardItemInfo.ReadRewards(reply[0].AsArray());
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
        }, success => onDone(success, rewards));
    }
}
