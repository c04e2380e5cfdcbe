namespace Engine;

/// <summary>Walks to its destination and keeps away from others. Stopped, it keeps its path.</summary>
public sealed class PathAgent : Component
{
    public float Speed { get; set; } = 3.5f;
    public float Acceleration { get; set; } = 8;
    public float TurnSpeed { get; set; } = 120;
    public float Radius { get; set; } = .5f;
    public float StoppingDistance { get; set; }
    public int Areas { get; set; } = -1;
    public bool Turns { get; set; } = true;
    public bool Brakes { get; set; } = true;
    public bool FindsNewPath { get; set; } = true;
    public bool UsesLinks { get; set; } = true;

    public Vector3 Destination { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float RemainingDistance => throw new NotImplementedException();
    public bool HasPath => throw new NotImplementedException();
    public Vector3 Velocity { get; set; }
    public bool Follow(WalkPath path) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    public void Resume() => throw new NotImplementedException();
    public void ForgetPath() => throw new NotImplementedException();

    /// <summary>Displaces at once, staying on walkable ground.</summary>
    public void Shift(Vector3 by) => throw new NotImplementedException();
}
