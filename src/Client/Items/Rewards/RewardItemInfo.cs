namespace GameClient;

/// <summary>What the player has just received of an item.</summary>
public class RewardItemInfo : ItemAmount
{
    /// <summary>What it was before it was turned into this.</summary>
    public ItemAmount? OriginItem;

    public RewardItemInfo(int itemID, int amount) : base(itemID, amount) { }
    public RewardItemInfo(ItemData data, int amount) : base(data, amount) { }
    public RewardItemInfo(ItemAmount info) : base(info) { }
    public RewardItemInfo(JArray array) : base(array) { }

    public int NowAmount => Data.NowAmount;

    /// <summary>The player is shown it.</summary>
    public void OnUIGet() => (OriginItem?.Data ?? Data).OnUIGet(this);

    public static JArray EncodeListParam(List<RewardItemInfo> itemsList) => JArray.From(itemsList, line => line.ToArray());

    /// <summary>One line for each item.</summary>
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
