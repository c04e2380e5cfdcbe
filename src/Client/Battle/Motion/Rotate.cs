namespace Game;

/// <summary>Rotates its object at a constant speed.</summary>
public class Rotate : Component
{
    /// <summary>Degrees per second around the local axes.</summary>
    public Vector3 eulerAngle;

    protected override void OnFrame() => Place.Turn(eulerAngle * Time.Delta);
}
