namespace Engine;

/// <summary>Shakes the camera on its object, on top of its other movements, and ends exactly at rest.</summary>
public sealed class CameraShake : Component
{
    public int Shakes { get; set; } = 2;
    public Vector3 PositionAmount { get; set; } = Vector3.One;
    public Vector3 TurnAmount { get; set; } = Vector3.One;
    public float Distance { get; set; } = .1f;
    public float Speed { get; set; } = 50;
    public float Decay { get; set; } = .2f;
    public float UIFactor { get; set; } = 1;
    public bool GameTime { get; set; } = true;
    public bool Shaking => throw new NotImplementedException();

    public void Shake(Action? finished = null) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();

    /// <summary>Shakes all cameras that have this component.</summary>
    public static void ShakeAll(Action? finished = null) => throw new NotImplementedException();
}
