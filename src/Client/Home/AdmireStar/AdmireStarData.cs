namespace GameClient;

public class AdmireStarData(SqliteDataReader reader) : HomeBuildingLvlData(reader)
{
    /// <summary>How many chest slots are open.</summary>
    public readonly int chestFieldNum = reader.GetValue<int>("ChestNum");
}
