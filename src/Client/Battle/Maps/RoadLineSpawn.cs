namespace Game;

/// <summary>Marks a place where enemies appear.</summary>
public class RoadLineSpawn : Component
{
    public float spawnRadius = 4;
}
