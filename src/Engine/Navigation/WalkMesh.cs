/*
 * Turns areas and links into a graph of triangles for WalkSearch. The constructor first collects
 * the pieces, then tests their borders against the other triangles for a shared stretch, and last
 * adds the links, which look up their ends among the finished pieces. The lists pieces and exits
 * run in parallel, so one index names a triangle and its ways out.
 */
namespace Engine;

/// <summary>The walkable ground as triangles with links to their neighbours. Distances ignore height.</summary>
sealed class WalkMesh
{
    /// <summary>The largest horizontal gap and height step at which triangles still connect.</summary>
    const float Gap = .02f, Step = .5f;

    readonly List<WalkPiece> pieces = [];
    readonly List<List<WalkExit>> exits = [];

    public WalkMesh(List<WalkArea> areas, List<WalkLink> links)
    {
        foreach (var area in areas)
            foreach (var (a, b, c) in Triangles.Of(area.Points.Select(p => area.Place.ToWorld(new(p.X, 0, p.Y)))))
                pieces.Add(new(a, b, c, area.Number));
        for (var i = 0; i < pieces.Count; i++)
        {
            exits.Add([]);
            for (var border = 0; border < 3; border++)
                for (var other = 0; other < pieces.Count; other++)
                    if (other != i)
                        Connect(i, border, other);
        }
        foreach (var link in links)
        {
            Vector3 from = link.Place.Position, to = link.Place.ToWorld(link.To);
            Connect(from, to);
            if (link.BothWays)
                Connect(to, from);
        }
    }

    public int Count => pieces.Count;
    public WalkPiece this[int piece] => pieces[piece];
    public List<WalkExit> ExitsOf(int piece) => exits[piece];

    /// <summary>Returns the triangle under or nearest to a point, preferring the closest floor.</summary>
    /// <param name="hint">The triangle to test first.</param>
    public int Nearest(Vector3 point, int areas, out Vector3 found, int hint = -1)
    {
        var flat = WalkPiece.Flat(point);
        // The cast turns -1 into a huge number, so one comparison rejects negative and too large
        // hints. The height test rejects a hint on another floor.
        if ((uint)hint < (uint)pieces.Count && (pieces[hint].Area & areas) != 0 && pieces[hint].Contains(flat)
            && (found = pieces[hint].OnGround(flat)).Y is var height && MathF.Abs(height - point.Y) < Step)
            return hint;

        var (best, away, above) = (-1, float.PositiveInfinity, 0f);
        found = point;
        for (var i = 0; i < pieces.Count; i++)
        {
            if ((pieces[i].Area & areas) == 0)
                continue;
            var on = pieces[i].OnGround(pieces[i].Nearest(flat));
            var distance = (WalkPiece.Flat(on) - flat).LengthSquared;
            var difference = MathF.Abs(on.Y - point.Y);
            // Nearly equal distances are decided by height: for a point at height 2.9 above floors
            // at 0 and 3, both at distance 0, the floor at 3 wins.
            if (distance < away - 1e-6f || distance < away + 1e-6f && difference < above)
                (best, away, above, found) = (i, distance, difference, on);
        }
        return best;
    }

    /// <summary>Adds an exit for the part of an edge that another triangle shares.</summary>
    void Connect(int piece, int border, int other)
    {
        var (from, to) = pieces[piece].Border(border);
        var length = (to - from).Length;
        var along = (to - from) / length;
        for (var i = 0; i < 3; i++)
        {
            // Both triangles run counter-clockwise, so a shared edge runs the opposite way in the
            // neighbour and its ends are read in reverse.
            var (end, start) = pieces[other].Border(i);
            if (MathF.Abs(WalkPiece.Side(from, from + along, start)) > Gap || MathF.Abs(WalkPiece.Side(from, from + along, end)) > Gap)
                continue;
            // Clips the neighbour's edge to this one: on a border of length 4, a neighbour from 1
            // to 6 gives first 1, last 4 and middle 2.5.
            var first = Math.Max(Vector2.Dot(start - from, along), 0);
            var last = Math.Min(Vector2.Dot(end - from, along), length);
            var middle = from + along * ((first + last) / 2);
            // An overlap of 0, as at a mere corner, makes no exit. The inside lies left of the
            // border, so whoever leaves has its far end on the left.
            if (last - first > Gap && MathF.Abs(pieces[piece].OnGround(middle).Y - pieces[other].OnGround(middle).Y) < Step)
                exits[piece].Add(new(other, from + along * last, from + along * first));
        }
    }

    void Connect(Vector3 from, Vector3 to)
    {
        // Both ends snap to the nearest ground of any area, however far, and Gap and Step do not
        // apply. Left and Right are the same point, which forces a path through the take-off.
        int start = Nearest(from, -1, out var off), end = Nearest(to, -1, out var on);
        if (start >= 0)
            exits[start].Add(new(end, WalkPiece.Flat(off), WalkPiece.Flat(off), WalkPiece.Flat(on)));
    }
}
