/*
 * A chest definition read from one database row; GloryChestInfo adds slot and state to it.
 */
namespace GameClient;

public class GloryChestData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Name = reader.GetValue<string>("Name");
    /// <summary>The template that shows the chest.</summary>
    public readonly string Prefab = reader.GetValue<string>("Prefab");
}
