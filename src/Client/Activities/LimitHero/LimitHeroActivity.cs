/*
 * Holds one round of the limited hero draw as the server described it, with the player's score,
 * rank and chest states, and sends the requests that change them. The constructor reads the fixed
 * part from JSON; the chest states follow through CheckRewardState. Both calls give their reply to
 * Receive, which updates gems, bag and score and returns the rewards for the caller's callback.
 */
namespace GameClient;

/// <summary>A timed draw around one hero. Each call raises a score, which opens chests and ranks the players.</summary>
public class LimitHeroActivity : ActivityInfoBase
{
    /// <summary>
    /// Taken when the description carries no HeroID.
    /// </summary>
    const int DefaultHero = 8001001;

    /// <summary>The chests.</summary>
    public readonly List<PackageRewardItem> Items;
    public readonly int OnceCost;
    public readonly int TenCost;
    public readonly List<LimitHeroRankRewardInfo> RankItems;
    public readonly DownloadTexture Pic;
    public readonly string TenCostTip;
    public readonly int HeroID;

    /// <summary>The rules; when empty, those of the function hold.</summary>
    public readonly string Desc;

    public LimitHeroActivity(JObject json)
    {
        InitInfo(json);
        Type = ActivityType.LimitHero;
        OnceCost = json["OnceCost"].AsInt();
        TenCost = json["TenCost"].AsInt();
        Items = json["Rewards"].AsArray().ToList(ReadChest);
        RankItems = json["RankRewards"].AsArray().ToList(row => new LimitHeroRankRewardInfo(row.AsArray()));
        Pic = new(CacheFile.RootDir + "LimitHero/", json["URL"].OptString(), Client.Config.GateURL);
        HeroID = json["HeroID"].OptInt(DefaultHero);
        TenCostTip = json["TenCostTip"].OptString();
        OneCostCount = json["OneCostCount"].OptInt(0);
        Desc = json["Desc"].OptString();
        // Flags the data of each item in the chests and the rank rewards, so that its ways of
        // being obtained include this draw.
        foreach (var item in Items.SelectMany(chest => chest.RewardItems).Concat(RankItems.SelectMany(row => row.rewardList)))
            item.Data.GetWayInfo.DroppedInLimitHero = true;
        ExecLua();
    }

    /// <summary>
    /// A chest arrives as [id, score, sprite, rewards] without a state. It starts as Doing, so it
    /// cannot be claimed until CheckRewardState sets it to Completed.
    /// </summary>
    static PackageRewardItem ReadChest(JToken chest) => new(id: chest[0].AsInt(), score: chest[1].AsInt(), spriteID: chest[2].AsInt(),
        ItemAmount.ReadAmounts(chest[3].AsArray()), RewardState.Doing);

    /// <summary>0 until the player is found in the ranking.</summary>
    public int MyRank { get; private set; }
    /// <summary>
    /// Settable from outside because the first score comes beside the description, not in it; later
    /// replies overwrite it.
    /// </summary>
    public int MyScore { get; set; }

    /// <summary>The server's count of single calls.</summary>
    public int OneCostCount { get; private set; }

    public bool CanCall_1 => Client.Me.Gem.Amount >= OnceCost;
    public bool CanCall_10 => Client.Me.Gem.Amount >= TenCost;
    public bool CanBuy => GetBuyState() == MallBuyState.CanBuy;

    /// <summary>
    /// OutDate stands for any time when IsBegin is false, so it does not prove that the round is
    /// over.
    /// </summary>
    public MallBuyState GetBuyState() => IsBegin ? MallBuyState.CanBuy : MallBuyState.OutDate;

    /// <param name="array">[chest, state] for any of the chests.</param>
    public void CheckRewardState(JArray array)
    {
        // An entry whose ID matches no chest is skipped. Setting State also refreshes the chest's
        // notify mark.
        foreach (var entry in array)
            Items.Find(chest => chest.ID == entry[0].AsInt())?.State = (RewardState)entry[1].AsInt();
    }

    public void GetPackageRewardState(Action<bool>? onDone, Component? owner = null) =>
        Client.DataPack.Request("Mall", "GetPackageRewardState", [ID], reply => CheckRewardState(reply[0].AsArray()), onDone, owner: owner);

    public void GetLimitHeroRank(Action<bool, List<IPlayerLeader>?>? onDone)
    {
        List<IPlayerLeader>? rows = null;
        Client.DataPack.Request("Mall", "GetLimitHeroRank", [ID], reply =>
        {
            rows = LeaderRows.Read(reply[0], () => new LimitHeroRankInfo());
            // The player may be missing from the rows; the last known rank then stays, so a 12
            // remains 12 when only better ranks arrive.
            MyRank = rows.Find(row => row.Player.IsMe)?.RankingIndex ?? MyRank;
            if (reply.Count > 1)
                MyScore = reply[1].OptInt(0);
        }, success => onDone?.Invoke(success, rows), silent: true);
    }

    /// <summary>
    /// With too few gems it fails at once and sends nothing. Otherwise result stays null unless the
    /// reply was read, so null means failure.
    /// </summary>
    public void Call_1(Action<bool, RewardItemInfo?>? onDone)
    {
        RewardItemInfo? result = null;
        if (!CanCall_1)
            onDone?.Invoke(false, null);
        else
            Client.DataPack.Request("Mall", "Call_1", [ID], reply =>
            {
                // A single call yields one reward, the first of the list. Its reply also has the
                // call count at index 5, which Call_10 does not read.
                result = Receive(reply)[0];
                OneCostCount = reply[5].OptInt(0);
            }, success => onDone?.Invoke(success, result));
    }

    public void Call_10(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        List<RewardItemInfo>? results = null;
        if (!CanCall_10)
            onDone?.Invoke(false, null);
        else
            Client.DataPack.Request("Mall", "Call_10", [ID], reply => results = Receive(reply), success => onDone?.Invoke(success, results));
    }

    /// <summary>
    /// Reads what both replies share: [0] the gem total, [1] the rewards, [2] the changed bag
    /// items, [4] the score. The rewards are parsed before the bag update because that step takes
    /// them too.
    /// </summary>
    List<RewardItemInfo> Receive(JArray reply)
    {
        Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
        var results = RewardItemInfo.ReadRewards(reply[1].AsArray());
        Client.Bag.ApplyItemAmount(reply[2].GetArray(), results);
        MyScore = reply[4].OptInt(0);
        return results;
    }
}
