namespace Game;

/// <summary>Holds the road of a scene in which heroes walk from fight to fight.</summary>
public class RoadLineManager : Component
{
    public static RoadLineManager ins { get; private set; } = null!;

    public RoadLineDef roadLineDefs;
    public List<DoorNavMeshLayer> Doors = [];

    protected override void OnCreated()
    {
        ins = this;
        roadLineDefs.Object.Active = true;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(ins, this))
            ins = null!;
    }

    /// <summary>Neither this nor <see cref="CloseAllDoor"/> has any effect.</summary>
    public void OpenAllDoor() { }
    public void CloseAllDoor() { }
}
