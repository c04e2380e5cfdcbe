namespace Game;

/// <summary>An area of a road with those that one can go on to.</summary>
public class RoadLineNode
{
    public RoadLineEnemys node;
    public List<RoadLineEnemys> libNodes = [];
}
