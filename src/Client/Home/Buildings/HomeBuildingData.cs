namespace GameClient;

/// <summary>One of the four kinds of building.</summary>
public class HomeBuildingData(SqliteDataReader reader)
{
    public const int FamilyID = 1;
    public const int AdmireStarID = 2;
    public const int PracticePondID = 3;
    public const int FateTreeID = 4;

    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Name = reader.GetValue<string>("Name");

    /// <summary>The cleanliness that the owner needs to enter it.</summary>
    public readonly int NeedClean = reader.GetValue<int>("CleanValue");
}
