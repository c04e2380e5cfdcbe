namespace Game;

/// <summary>An area of a road and the areas that it leads to.</summary>
public class RoadLineNode
{
    public RoadLineEnemys node;
    public List<RoadLineEnemys> libNodes = [];
}
