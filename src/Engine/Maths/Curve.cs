namespace Engine;

/// <summary>A number over time: keys joined by cubics. Without keys it is 0.</summary>
public sealed class Curve
{
    public Curve(params ReadOnlySpan<CurveKey> keys) => Keys = [.. keys];

    public List<CurveKey> Keys { get; }
    public CurveWrap Before { get; set; } = CurveWrap.Hold;
    public CurveWrap After { get; set; } = CurveWrap.Hold;

    /// <summary>The time of the last key.</summary>
    public float Duration => Keys.Count == 0 ? 0 : Keys[^1].Time;

    public float At(float time) => throw new NotImplementedException();

    public static Curve Linear(float fromTime, float from, float toTime, float to) => throw new NotImplementedException();

    /// <summary>Starts and ends at rest.</summary>
    public static Curve Eased(float fromTime, float from, float toTime, float to) => new(new CurveKey(fromTime, from), new CurveKey(toTime, to));
}
