namespace GameClient;

/// <summary>Says where a kind of equipment comes from.</summary>
public class EquipDropData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string DropDesc = reader.GetValue<string>("DropDesc");
    public readonly string NoBuildDesc = reader.GetValue<string>("NoBuildDesc");
    public readonly bool CanBuild = reader.GetValue<bool>("CanBuild");
}
