namespace Game;

/// <summary>The doors that belong to an area of walkable ground.</summary>
public class DoorNavMeshLayer : Component
{
    public int doorNavMeshLayer = 3;
    public Door[] doors = [];

    /// <summary>The doors of a road stay as the scene has them.</summary>
    public void OpenDoor() { }
    public void CloseDoor() { }
}
