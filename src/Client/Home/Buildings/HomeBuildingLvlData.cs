namespace GameClient;

/// <summary>A level of a building, with the price of the step to the next one.</summary>
public class HomeBuildingLvlData(SqliteDataReader reader)
{
    public readonly int Level = reader.GetValue<int>("Level");

    /// <summary>In seconds; the table has hours.</summary>
    public readonly long UpgradeTime = reader.GetValue<int>("UpgradeTime") * TimeSpan.SecondsPerHour;
    public readonly ItemAmount NeedItem = new(reader.GetValue<int>("Item"), reader.GetValue<int>("Amount"));
    public readonly BuildingLvlLimit UpgradeLimit = new(reader.GetValue<int>("BuildingID"), reader.GetValue<int>("BuildingLevel"));
    public readonly string Describe = reader.GetValue<string>("Describe");

    public bool CanUpgrade => NeedItem.IsHeld && UpgradeLimit.IsRight;
}
