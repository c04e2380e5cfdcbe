namespace GameClient;

public class PracticePondData(SqliteDataReader reader) : HomeBuildingLvlData(reader)
{
    /// <summary>Experience for each hour of training.</summary>
    public readonly int AddExp = reader.GetValue<int>("AddExp");
}
