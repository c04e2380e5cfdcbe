namespace Engine;

/// <summary>A ribbon that spreads and drifts upwards as it fades.</summary>
public sealed class SmokeTrail : RibbonTrail
{
    public Vector3 Drift { get; set; } = new(0, 1, 0);
}
