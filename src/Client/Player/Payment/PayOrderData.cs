/*
 * Copies one table row into read-only fields and resolves its icon, items and parent order to
 * objects while it is built. The catalogues of icons and items therefore have to be filled before
 * the orders. What changes during play, such as the number of payments, is kept in the
 * PayOrderInfo that ModIAP wraps around each row.
 */
namespace GameClient;

/// <summary>Something that is sold for real money: a row of the table IAP.</summary>
public class PayOrderData
{
    public readonly int ID;
    public readonly int OrderIndex;
    public readonly OrderType OrderType;

    /// <summary>This order is offered only after its parent is used up. The parent's row must come first in the table.</summary>
    public readonly PayOrderData? ParentOrder;
    public readonly string Name;
    public readonly SpriteData Icon;
    public readonly string Description;
    public readonly int Price;
    public readonly string Unit;
    public readonly ItemData Item;
    public readonly int Amount;
    public readonly ItemData? ExItem;
    public readonly int ExAmount;

    /// <summary>0 means no limit.</summary>
    public readonly int BuyLimit;
    public readonly bool IsDouble;
    public readonly bool IsRecommend;
    public readonly string AppStoreID;

    public PayOrderData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        OrderIndex = reader.GetValue<int>("OrderIndex");
        OrderType = (OrderType)reader.GetValue<int>("OrderType");
        // A parent that isn't in the catalogue yet leaves ParentOrder null, and the order is then
        // offered as if it had none.
        if (reader.GetNullable<int>("ParentOrder") is { } parent)
            ParentOrder = Client.IAP[parent]?.Data;
        Name = reader.GetValue<string>("Name");
        Icon = Client.Icon[reader.GetValue<int>("Icon")];
        Description = reader.GetValue<string>("Description");
        Price = reader.GetValue<int>("Price");
        Unit = reader.GetValue<string>("Unit");
        Item = Client.Item[reader.GetValue<int>("Item")]!;
        Amount = reader.GetValue<int>("Amount");
        // Without an extra item the amount isn't read and stays 0.
        if (reader.GetNullable<int>("ExItem") is { } extra)
        {
            ExItem = Client.Item[extra];
            ExAmount = reader.GetValue<int>("ExAmount");
        }
        // With a limit of 1 the order is offered at 0 payments and hidden at 1.
        BuyLimit = reader.GetValue<int>("BuyLimit");
        IsDouble = reader.GetValue<bool>("IsDouble");
        IsRecommend = reader.GetValue<bool>("IsRecommend");
        AppStoreID = reader.GetValue<string>("AppStoreID");
    }

    /// <summary>
    /// Looks the order up by ID, so it works only once the row is in the catalogue, not during
    /// construction.
    /// </summary>
    public PayOrderInfo MyInfo => Client.IAP[ID]!;
}
