namespace Game;

/// <summary>Turns steadily.</summary>
public class Rotate : Component
{
    /// <summary>Degrees a second about its own axes.</summary>
    public Vector3 eulerAngle;

    protected override void OnFrame() => Place.Turn(eulerAngle * Time.Delta);
}
