namespace Game;

/// <summary>Turns for a while, at a speed that follows curves.</summary>
public class RotateByCurve : Component
{
    /// <summary>Whether all axes follow <see cref="Curve"/> instead of their own curves.</summary>
    public bool useOneForAll;
    public Curve Curve = new();
    public float Scale;
    public XYZCurveScale XYZ = new();
    public float TotalTime;

    float usedTime;

    /// <summary>The rotation at the time the component was enabled.</summary>
    protected Quaternion originQua { get; private set; }

    protected override void OnEnabled() => (usedTime, originQua) = (0, Place.LocalRotation);
    protected override void OnDisabled() => Place.LocalRotation = originQua;

    protected override void OnFrame()
    {
        if (usedTime >= TotalTime)
            return;
        usedTime += Time.Delta;
        Turn(usedTime / TotalTime);
    }

    protected virtual void Turn(float progress) => Place.Turn(At(progress) * Time.Delta);

    protected Vector3 At(float progress) => useOneForAll ? Vector3.One * (Curve.At(progress) * Scale) : XYZ.Evaluate(progress);
}
