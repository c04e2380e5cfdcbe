namespace Engine;

/// <summary>A ribbon that spreads and drifts upwards as it fades.</summary>
public sealed class SmokeTrail : RibbonTrail
{
    public SmokeTrail() => (StartWidth, EndWidth) = (.3f, 1);

    /// <summary>Units per second.</summary>
    public Vector3 Drift { get; set; } = new(0, 1, 0);

    private protected override Vector3 Drifted(float age) => Drift * age;
}
