namespace GameClient;

/// <summary>A bag, for one class of items.</summary>
public class BagData(SqliteDataReader reader)
{
    public readonly int BagID = reader.GetValue<int>("ID");
    public readonly string Name = reader.GetNullableString("Name") ?? "";
    public readonly ItemClass ItemClass = (ItemClass)reader.GetValue<int>("ItemClass");
    public readonly int BaseRoom = reader.GetValue<int>("BaseRoom");
    public readonly int MaxRoom = reader.GetValue<int>("MaxRoom");

    /// <summary>The growth and the base of the price of an extra slot.</summary>
    public readonly int Value_A = reader.GetValue<int>("Value_A"), Value_B = reader.GetValue<int>("Value_B");

    public BagInfo? NowInfo => Client.Bag.GetBagInfoByID(BagID);
}
