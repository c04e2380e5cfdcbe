namespace Engine;

/// <summary>What a camera sees of somebody or something.</summary>
/// <param name="Area">The rectangle that it fills in a picture one unit before the eye.</param>
/// <param name="Depth">How far away it stands on the ground.</param>
readonly record struct Silhouette(Rect Area, float Depth)
{
    /// <summary>A figure with the room into which it may step soon. Its feet may stand in grass and behind stones.</summary>
    public static Silhouette Of(Figure figure, in Matrix view)
    {
        const float aside = .8f, knees = .4f, top = 1.7f;
        var (at, size) = (figure.Standing, figure.Stature);
        return Of(at + new Vector3(-aside, knees, -aside) * size, at + new Vector3(aside, top, aside) * size, view);
    }

    /// <param name="low">The lower corner of a box, and its opposite.</param>
    public static Silhouette Of(Vector3 low, Vector3 high, in Matrix toCamera)
    {
        var (left, right, bottom, top) = (float.PositiveInfinity, float.NegativeInfinity, float.PositiveInfinity, float.NegativeInfinity);
        for (var corner = 0; corner < 8; corner++)
        {
            var seen = toCamera.Point(new((corner & 1) > 0 ? high.X : low.X, (corner & 2) > 0 ? high.Y : low.Y, (corner & 4) > 0 ? high.Z : low.Z));
            var (x, y) = (seen.X / MathF.Max(seen.Z, .1f), seen.Y / MathF.Max(seen.Z, .1f));
            (left, right, bottom, top) = (MathF.Min(left, x), MathF.Max(right, x), MathF.Min(bottom, y), MathF.Max(top, y));
        }
        return new(new(left, bottom, right - left, top - bottom), DepthOf(low, high, toCamera));
    }

    public static float DepthOf(Vector3 low, Vector3 high, in Matrix toCamera) => toCamera.Point(((low + high) / 2) with { Y = 0 }).Z;

    public bool Hides(in Silhouette other) => Depth < other.Depth && Area.Overlaps(other.Area);
}
