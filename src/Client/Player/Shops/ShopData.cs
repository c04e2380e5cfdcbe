namespace GameClient;

/// <summary>A row of the table Shop.</summary>
public class ShopData
{
    static readonly int MaxShopTypeEnum = (int)Enum.GetValues<ShopType>().Max();

    public readonly int ID;
    public readonly string Name;

    /// <summary>The name on the shop's tab.</summary>
    public readonly string Name_S;

    /// <summary>0 when the table names an unknown type.</summary>
    public readonly ShopType ShopType;

    /// <summary>The hours of the day at which the stock renews itself, ascending.</summary>
    public readonly List<int> RefreshTime;
    public readonly ItemData RefreshCurrency;

    /// <summary>The price of the day's first manual renewal.</summary>
    public readonly int RefreshCost_a;

    /// <summary>The number of renewals after which the price doubles.</summary>
    public readonly int RefreshCost_b;
    public readonly int Slot;

    public ShopData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Name = reader.GetValue<string>("Name");
        Name_S = reader.GetValue<string>("Name_S");
        if (reader.GetValue<int>("ShopType") is var type && type <= MaxShopTypeEnum)
            ShopType = (ShopType)type;
        RefreshTime = [.. reader.GetValue<string>("AutoRefresh").Split('|', StringSplitOptions.RemoveEmptyEntries)
            .Select(hour => int.Parse(hour))];
        RefreshCurrency = Client.Item[reader.GetValue<int>("RefreshCurrency")]!;
        RefreshCost_a = reader.GetValue<int>("RefreshCost_a");
        RefreshCost_b = reader.GetValue<int>("RefreshCost_b");
        Slot = reader.GetValue<int>("Slot");
    }
}
