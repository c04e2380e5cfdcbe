namespace Game;

/// <summary>One axis of a picture. The edges of its free part are slopes from the camera; it notes how far what it has to show is from them.</summary>
struct Axis(float from, float to, float halfSlope)
{
    readonly float low = (2 * from - 1) * halfSlope;
    readonly float high = (2 * to - 1) * halfSlope;
    float leastShift = float.NegativeInfinity;
    float mostShift = float.PositiveInfinity;

    public void Include(float min, float max, float depth)
    {
        leastShift = Math.Max(leastShift, max - high * depth);
        mostShift = Math.Min(mostShift, min - low * depth);
    }

    public readonly bool IsEmpty => float.IsInfinity(leastShift);

    /// <summary>How far the camera has to go back until all fit; below 0, how much nearer it could come.</summary>
    public readonly float Retreat => (leastShift - mostShift) / (high - low);

    /// <summary>How far those who stand farthest out are beyond an edge, seen from here.</summary>
    public readonly float Missing(float shift, float back) => Math.Max(leastShift - high * back - shift, shift - mostShift + low * back);

    /// <param name="share">Where between the upper and the lower edge those are shown who leave room.</param>
    public readonly float Shift(float back, float share) => Maths.Blend(leastShift - high * back, mostShift - low * back, share);

    /// <summary>Shows a place as near to the middle as the others leave it.</summary>
    /// <param name="edge">The share of the room beside them that stays free at each side.</param>
    public readonly float ShiftTo(float place, float back, float edge = 0) => Math.Min(Math.Max(place, Shift(back, edge)), Shift(back, 1 - edge));
}
