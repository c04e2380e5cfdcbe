namespace GameClient;

/// <summary>A building whose levels are the rows of a table.</summary>
public abstract class BuildingInfo<TLevel>(HomeInfo home, NotifyMark buildingMark, SortedList<int, TLevel> levels) : BaseBuildingInfo(home, buildingMark)
    where TLevel : HomeBuildingLvlData
{
    public override int MaxLevel => levels.Count - 1;
    public override HomeBuildingLvlData BaseData => LevelData;
    public TLevel LevelData => levels[Level];
    public TLevel? NextData => levels.GetValueOrDefault(Level + 1);
}
