namespace GameUI;

/// <summary>Rotates its object continuously.</summary>
public class RotationAnimation : Component
{
    /// <summary>Degrees per second around the local axes.</summary>
    public Vector3 animationSpeed;

    protected override void OnFrame() => Place.Turn(animationSpeed * Time.Delta);
}
