namespace Game;

/// <summary>A road: areas in which waves of enemies appear, and which of them are linked.</summary>
public class RoadLineDef : Component
{
    public static RoadLineDef currentRoadline { get; private set; } = null!;

    public DoorNavMeshLayer[] door = [];

    /// <summary>An area's <c>ID</c> is its index in this list.</summary>
    public List<RoadLineEnemys> roadLineEnemys = [];

    /// <summary>One for each area, in the same order.</summary>
    public List<RoadLineNode> roadLineNodes = [];

    protected override void OnCreated()
    {
        currentRoadline = this;
        for (var i = 0; i < roadLineEnemys.Count; i++)
            roadLineEnemys[i].ID = i;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(currentRoadline, this))
            currentRoadline = null!;
    }
}
