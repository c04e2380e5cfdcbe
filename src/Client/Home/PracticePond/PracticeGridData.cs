/*
 * Reads one place of the pond from its table row: its ID, whether it starts open, and the price of
 * unlocking it.
 */
namespace GameClient;

public class PracticeGridData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly bool DefaultOpen = reader.GetValue<bool>("DefaultOpen");
    public readonly ItemAmount OpenCost = new(reader.GetValue<int>("Item"), reader.GetValue<int>("Amount"));
}
