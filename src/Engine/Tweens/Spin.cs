namespace Engine;

/// <summary>Turns its object steadily, such as the rays behind a prize.</summary>
public sealed class Spin : Component
{
    /// <summary>Degrees per second, clockwise.</summary>
    public float Speed { get; set; } = 12;

    protected internal override void OnFrame() => Place.Turn(new(0, 0, -Speed * Time.RealDelta));
}
