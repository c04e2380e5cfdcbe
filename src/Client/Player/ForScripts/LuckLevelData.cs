/*
 * Holds one row of luck level data, read by column name; the constructor without a reader leaves
 * ID 0 and both texts empty.
 */
namespace GameClient;

public class LuckLevelData
{
    public readonly int ID;
    public readonly string Name = "";
    public readonly string Description = "";

    public LuckLevelData() { }

    public LuckLevelData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Name = reader.GetValue<string>("Name");
        Description = reader.GetValue<string>("Description");
    }
}
