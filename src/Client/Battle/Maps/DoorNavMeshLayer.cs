namespace Game;

/// <summary>The doors that belong to an area of walkable ground.</summary>
public class DoorNavMeshLayer : Component
{
    public int doorNavMeshLayer = 3;
    public Door[] doors = [];
}
