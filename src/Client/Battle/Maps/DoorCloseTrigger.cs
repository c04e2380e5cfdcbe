namespace Game;

/// <summary>Marks the place where a door belongs to an area of walkable ground; it does nothing in a fight.</summary>
public class DoorCloseTrigger : Component
{
    public int doorMask;
    public Door? doorRenderer;
}
