namespace GameClient;

/// <summary>A kind of chest.</summary>
public class ChestData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");

    /// <summary>The chest as it lies in the bag.</summary>
    public readonly ItemData Item = Client.Item[reader.GetValue<int>("ItemID")]!;

    /// <summary>Seconds until it opens for free.</summary>
    public readonly int UnlockTime = reader.GetValue<int>("UnlockTime");
    public readonly ItemData Currency = Client.Item[reader.GetValue<int>("CurrencyID")]!;

    /// <summary>The price of opening it while the whole time is left.</summary>
    public readonly int Cost = reader.GetValue<int>("Cost");

    public int GetOpenNowCost(int leftSeconds) => UnlockTime > 0 ? (int)MathF.Ceiling((float)leftSeconds / UnlockTime * Cost) : 0;

    public static string GetOpenTimeDesc(int leftSeconds) => leftSeconds < 1 ? "解锁完毕" : CommonUtil.GetFullFormatTime(leftSeconds);

    /// <summary>The possible contents in three lists: heroes, equipment and other items.</summary>
    public List<List<ItemData>> GetDisplayItemList()
    {
        var items = Client.Chest.GetChestItemEnumrator().Where(row => row.ChestID == ID).Select(row => row.Item).Distinct().ToList();
        var heroes = items.OfType<RewardHero>()
            .OrderByDescending(item => item.Hero!.InitRank).ThenBy(item => item.Hero!.Career.ID).ThenBy(item => item.Hero!.ID);
        var equipment = items.Where(item => item is { ItemType: ItemType.RewardEquip, ItemClass: not ItemClass.Material });
        var others = items.Except(heroes).Except(equipment).OrderByDescending(item => item.Grade).ThenByDescending(item => item.ItemClass);
        return [[.. heroes], [.. equipment], [.. others]];
    }
}
