/*
 * Blends the local scale from Scale0 to Scale1, each axis by its own curve, and returns to Scale0
 * when disabled so that the next showing grows again.
 */
namespace Game;

/// <summary>Grows from one size to another.</summary>
public class ScaleAni : Component
{
    public Vector3 Scale0, Scale1;

    /// <summary>The progress of each axis over <see cref="TotalTime"/>.</summary>
    public Curve xCurve = new(), yCurve = new(), zCurve = new();
    public float TotalTime;

    float usedTime;

    protected override void OnStarted() => Place.LocalScale = Scale0;

    protected override void OnFrame()
    {
        // A TotalTime of 0 gives 1 at once, which avoids dividing by zero.
        var progress = usedTime < TotalTime ? usedTime / TotalTime : 1;
        var grown = new Vector3(xCurve.At(progress), yCurve.At(progress), zCurve.At(progress));
        Place.LocalScale = Scale0 + Vector3.Scale(Scale1 - Scale0, grown);
        usedTime += Time.Delta;
    }

    protected override void OnDisabled()
    {
        usedTime = 0;
        Place.LocalScale = Scale0;
    }
}
