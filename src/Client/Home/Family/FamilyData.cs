/*
 * Adds to the common level row the title shown for the house.
 */
namespace GameClient;

public class FamilyData(SqliteDataReader reader) : HomeBuildingLvlData(reader)
{
    public readonly string Title = reader.GetValue<string>("Title");
}
