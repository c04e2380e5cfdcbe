namespace GameClient;

/// <summary>Something that a kind of chest can give.</summary>
public class ChestItemData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly int ChestID = reader.GetValue<int>("ChestID");
    public readonly ItemData Item = Client.Item[reader.GetValue<int>("ItemID")]!;
    public readonly int ItemAmount = reader.GetValue<int>("ItemAmount");
}
