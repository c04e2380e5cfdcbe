/*
 * Ties an item and its amount to an altar; both are looked up while the row is read, so altars and
 * items must be loaded first.
 */
namespace GameClient;

/// <summary>A prize that an altar can give.</summary>
public class AltarItemData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly AltarInfo Altar = Client.Altar[reader.GetValue<int>("AltarID")]!;
    public readonly ItemData Item = Client.Item[reader.GetValue<int>("ItemID")]!;
    public readonly int ItemAmount = reader.GetValue<int>("ItemAmount");
}
