/*
 * Computes the value of a keyed curve at a time. At takes a time outside the keys back into their
 * range with Wrapped, as Before or After says, then finds the two keys around it and lets Between
 * join them. The list is open to callers and isn't sorted here, so they must keep its times in
 * order.
 */
namespace Engine;

/// <summary>A number over time: keys in the order of their times, joined by cubics. Without keys it is 0.</summary>
public sealed class Curve
{
    public Curve() : this([]) { }
    public Curve(params ReadOnlySpan<CurveKey> keys) => Keys = [.. keys];

    public List<CurveKey> Keys { get; }
    public CurveWrap Before { get; set; } = CurveWrap.Hold;
    public CurveWrap After { get; set; } = CurveWrap.Hold;

    /// <summary>The time of the last key.</summary>
    public float Duration => Keys.Count == 0 ? 0 : Keys[^1].Time;

    public float At(float time)
    {
        if (Keys.Count == 0)
            return 0;
        CurveKey first = Keys[0], last = Keys[^1];
        if (time < first.Time)
            time = Wrapped(time, first.Time, last.Time, Before);
        else if (time > last.Time)
            time = Wrapped(time, first.Time, last.Time, After);
        // Negated so that a time that is NaN ends here too, and not in the search.
        if (!(time > first.Time))
            return first.Value;
        if (time >= last.Time)
            return last.Value;

        // The time is before the last key here, which ends the search. Keys at this very time are
        // passed, so Between gets two different times and doesn't divide by 0.
        var next = 1;
        while (Keys[next].Time <= time)
            next++;
        return Between(Keys[next - 1], Keys[next], time);
    }

    public static Curve Linear(float fromTime, float from, float toTime, float to)
    {
        var slope = toTime == fromTime ? 0 : (to - from) / (toTime - fromTime);
        return new(new CurveKey(fromTime, from, slope, slope), new CurveKey(toTime, to, slope, slope));
    }

    /// <summary>Starts and ends at rest.</summary>
    public static Curve Eased(float fromTime, float from, float toTime, float to) => new(new CurveKey(fromTime, from), new CurveKey(toTime, to));

    static float Wrapped(float time, float first, float last, CurveWrap wrap)
    {
        var length = last - first;
        if (length <= 0)
            return first;
        switch (wrap)
        {
            case CurveWrap.Loop:
                return first + Maths.Repeat(time - first, length);
            case CurveWrap.BackAndForth:
                // With keys from 0 to 2, a time of 3 is on the way back: 2 - |3 - 2| = 1.
                return first + length - MathF.Abs(Maths.Repeat(time - first, 2 * length) - length);
            default:
                return Math.Clamp(time, first, last);
        }
    }

    static float Between(in CurveKey a, in CurveKey b, float time)
    {
        if (!float.IsFinite(a.Out) || !float.IsFinite(b.In)) // An infinite tangent makes a step.
            return a.Value;
        var length = b.Time - a.Time;
        var t = (time - a.Time) / length;
        float t2 = t * t, t3 = t2 * t;
        // Tangents are value per time, so the length scales them to t.
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.Out
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.In;
    }
}
