/*
 * Holds a triangle as three flat corners and a plane, so that tests run in two dimensions and
 * OnGround adds the height afterwards. The corners must run counter-clockwise, as Contains takes
 * the left of all borders for the inside, and must span some area seen from above, as the
 * constructor divides by it.
 */
namespace Engine;

/// <summary>A triangle of walkable ground. Seen from above (x, z) its corners run counter-clockwise.</summary>
readonly struct WalkPiece
{
    /// <summary>
    /// Compared with Side, which is distance times border length: at a border of length 2, a point
    /// may lie .0005 outside.
    /// </summary>
    const float Tolerance = 1e-3f;
    readonly Vector2 a, b, c;
    readonly float atOrigin, slopeX, slopeZ;

    public WalkPiece(Vector3 a, Vector3 b, Vector3 c, int area)
    {
        (this.a, this.b, this.c, Area) = (Flat(a), Flat(b), Flat(c), 1 << area);
        // Solves the plane for y. Corners (0, 1, 0), (2, 3, 0) and (0, 1, 2) give slopes 1 and 0
        // and atOrigin 1, so OnGround lifts (1, 0.5) to height 2.
        var normal = Vector3.Cross(b - a, c - a);
        (slopeX, slopeZ) = (-normal.X / normal.Y, -normal.Z / normal.Y);
        atOrigin = a.Y - slopeX * a.X - slopeZ * a.Z;
    }

    /// <summary>The area as a bit mask.</summary>
    public int Area { get; }

    public static Vector2 Flat(Vector3 v) => new(v.X, v.Z);

    /// <summary>Positive if <paramref name="point"/> is left of the line through the other two.</summary>
    public static float Side(Vector2 from, Vector2 to, Vector2 point) =>
        (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);

    public (Vector2 From, Vector2 To) Border(int number) => number switch { 0 => (a, b), 1 => (b, c), _ => (c, a) };

    public Vector3 OnGround(Vector2 p) => new(p.X, atOrigin + slopeX * p.X + slopeZ * p.Y, p.Y);

    public bool Contains(Vector2 p) => Side(a, b, p) >= -Tolerance && Side(b, c, p) >= -Tolerance && Side(c, a, p) >= -Tolerance;

    public Vector2 Nearest(Vector2 p)
    {
        if (Contains(p))
            return p;
        Vector2 onAb = Nearest(a, b, p), onBc = Nearest(b, c, p), onCa = Nearest(c, a, p);
        var nearest = (onBc - p).LengthSquared < (onAb - p).LengthSquared ? onBc : onAb;
        return (onCa - p).LengthSquared < (nearest - p).LengthSquared ? onCa : nearest;
    }

    static Vector2 Nearest(Vector2 from, Vector2 to, Vector2 p) =>
        from + (to - from) * Maths.Clamp01(Vector2.Dot(p - from, to - from) / (to - from).LengthSquared);
}
