namespace GameClient;

/// <summary>An amount of an item that the player has just received.</summary>
public class RewardItemInfo : ItemAmount
{
    /// <summary>The original item, if this reward was converted from another.</summary>
    public ItemAmount? OriginItem;

    bool wasShown;

    public RewardItemInfo(int itemID, int amount) : base(itemID, amount) { }
    public RewardItemInfo(ItemData data, int amount) : base(data, amount) { }
    public RewardItemInfo(ItemAmount info) : base(info) { }
    public RewardItemInfo(JArray array) : base(array) { }

    public int NowAmount => Data.NowAmount;

    /// <summary>Called when the reward is shown to the player. A new hero introduces himself the first time.</summary>
    public void OnUIGet()
    {
        if (wasShown)
            return;
        wasShown = true;
        (OriginItem?.Data ?? Data).OnUIGet(this);
    }

    /// <param name="pairs">[[item, amount], …]</param>
    public static List<RewardItemInfo> ReadRewards(JArray pairs) => pairs.ToList(pair => new RewardItemInfo(pair.AsArray()));

    public static JArray EncodeListParam(List<RewardItemInfo> itemsList) => JArray.From(itemsList, line => line.ToArray());

    /// <summary>Merges the entries for the same item.</summary>
    public static List<RewardItemInfo> MergeRewardList(List<RewardItemInfo> itemsList)
    {
        var merged = new List<RewardItemInfo>();
        foreach (var line in itemsList)
            if (merged.Find(known => known.Data.ID == line.Data.ID) is { } known)
                known.Amount += line.Amount;
            else
                merged.Add(new(line.Data, line.Amount));
        return merged;
    }
}
