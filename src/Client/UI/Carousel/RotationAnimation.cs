namespace GameUI;

/// <summary>Rotates its object continuously.</summary>
public class RotationAnimation : Component
{
    /// <summary>Degrees a second about its own axes.</summary>
    public Vector3 animationSpeed;

    protected override void OnFrame() => Place.Turn(animationSpeed * Time.Delta);
}
