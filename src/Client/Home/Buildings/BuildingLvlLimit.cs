namespace GameClient;

/// <summary>A level that another building of the player's own home must have reached.</summary>
public class BuildingLvlLimit(int buildingID, int level)
{
    public readonly HomeBuildingData? BuildData = Client.Home.Buildings.GetValueOrDefault(buildingID);
    public readonly int NeedLevel = level;

    public BaseBuildingInfo? BaseInfo => BuildData == null ? null : Client.Home.SwitchInfo(BuildData);

    /// <summary>An unknown building sets no condition.</summary>
    public bool IsRight => BaseInfo is not { } building || building.Level >= NeedLevel;
}
