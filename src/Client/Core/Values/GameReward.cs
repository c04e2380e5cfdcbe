namespace GameClient;

/// <summary>What a battle has earned so far.</summary>
public class GameReward
{
    public int GoldReward, PlayerExp, HeroExp;

    /// <summary>One entry per dropped unit, in drop order.</summary>
    public List<ItemData> DroppedItems = [];

    public GameReward() { }
    public GameReward(GameReward other) => Add(other);

    public int DroppedCount => DroppedItems.Count;

    public void Reset()
    {
        GoldReward = PlayerExp = HeroExp = 0;
        DroppedItems.Clear();
    }

    public void Add(GameReward other)
    {
        GoldReward += other.GoldReward;
        PlayerExp += other.PlayerExp;
        HeroExp += other.HeroExp;
        DroppedItems.AddRange(other.DroppedItems);
    }

    /// <summary>Returns one entry per item with its total amount.</summary>
    public List<RewardItemInfo> GetDroppedItemsList()
    {
        var lines = new List<RewardItemInfo>();
        foreach (var item in DroppedItems)
        {
            var line = lines.Find(line => line.Data.ID == item.ID);
            if (line == null)
                lines.Add(line = new RewardItemInfo(item, 0));
            line.Amount++;
        }
        return lines;
    }
}
