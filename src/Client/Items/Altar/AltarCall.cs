namespace GameClient;

/// <summary>The price of one kind of draw.</summary>
/// <param name="name">The prefix of its columns, such as "Call_10".</param>
public class AltarCall(SqliteDataReader reader, string name)
{
    public readonly int CallCost = reader.GetValue<int>(name + "_Cost");
    public readonly ItemData? Item = Client.Item[reader.GetValue<int>(name + "_Item")];
    public readonly int Amount = reader.GetValue<int>(name + "_Amount");

    /// <summary>The tenths of the price that are paid; 0 means no discount.</summary>
    public int Discount;

    public int GetDiscountCost() => Discount == 0 ? CallCost : CallCost * Discount / 10;
}
