namespace GameClient;

/// <summary>A ware that a shop may offer: a row of the table ShopItem.</summary>
public class ShopItemData
{
    public readonly int ID;
    public readonly ShopInfo Shop;

    /// <summary>Null in a row without an item, which has no amount or price either and is never put on sale.</summary>
    public readonly ItemData Item;
    public readonly int ItemAmount;
    public readonly ItemData Currency;
    public readonly int CurrencyAmount;

    public ShopItemData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Shop = Client.Shop[reader.GetValue<int>("ShopID")]!;
        if (reader.GetNullable<int>("ItemID") is not { } itemID)
            return;
        Item = Client.Item[itemID]!;
        ItemAmount = reader.GetValue<int>("ItemAmount");
        Currency = Client.Item[reader.GetValue<int>("CurrencyID")]!;
        CurrencyAmount = reader.GetValue<int>("CurrencyAmount");
        if (!Item.GetWayInfo.DroppedShops.Contains(Shop.Data.ShopType))
            Item.GetWayInfo.DroppedShops.Add(Shop.Data.ShopType);
    }
}
