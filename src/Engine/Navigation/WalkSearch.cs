/*
 * Searches the triangles of a WalkMesh with A* and then straightens the result. Find snaps both
 * ends to the ground, Explore leaves its trail in visits, Trace reads that trail back into way,
 * and Pull lays corners through those exits. The order matters, since each step reads what an
 * earlier one left behind. Later searches reuse the queue, visits and way, so an instance can run
 * one search at a time.
 */
namespace Engine;

/// <summary>Finds a short path: first the sequence of triangles, then the corners within it.</summary>
sealed class WalkSearch(WalkMesh mesh)
{
    readonly PriorityQueue<int, float> open = new();
    /// <summary>
    /// Entries of earlier searches stay and are told apart by their Search number, which saves
    /// clearing the array. The first search has number 1, so untouched entries with 0 do not match
    /// it.
    /// </summary>
    readonly Visit[] visits = new Visit[mesh.Count];

    /// <summary>The exits along the path, each with the triangle that it leaves.</summary>
    readonly List<(int Piece, WalkExit Exit)> way = [];
    int search;

    record struct Visit(int Search, float Length, Vector2 At, int From, int Exit, bool IsDone);

    /// <summary>Leads as near to <paramref name="to"/> as the areas allow.</summary>
    public void Find(Vector3 from, Vector3 to, WalkPath path, int areas, bool links)
    {
        path.Clear();
        var start = mesh.Nearest(from, areas, out var entry);
        // Without allowed ground the path stays empty. Past this point some triangle is allowed,
        // so the lookup of the end finds one too.
        if (start < 0)
            return;
        var end = mesh.Nearest(to, areas, out var goal);
        var last = Explore(start, end, WalkPiece.Flat(entry), WalkPiece.Flat(to), areas, links);
        if (last != end)
            goal = mesh[last].OnGround(mesh[last].Nearest(WalkPiece.Flat(to)));
        path.Complete = last == end && (WalkPiece.Flat(goal) - WalkPiece.Flat(to)).Length < .1f;

        // The exact start comes first: Add needs a last corner to compare with, and PathAgent sets
        // off towards corner 1.
        path.Corners.Add(from);
        if ((WalkPiece.Flat(entry) - WalkPiece.Flat(from)).LengthSquared > 1e-6f)
            path.Corners.Add(entry);
        Trace(start, last);
        Pull(path, WalkPiece.Flat(entry), goal);
    }

    /// <summary>Returns the end triangle, or the reachable triangle closest to it.</summary>
    int Explore(int start, int end, Vector2 from, Vector2 to, int areas, bool links)
    {
        search++;
        open.Clear();
        open.Enqueue(start, 0);
        visits[start] = new(search, 0, from, -1, 0, false);
        var (nearest, away) = (start, float.PositiveInfinity);
        while (open.TryDequeue(out var piece, out _))
        {
            if (piece == end)
                return end;
            ref var here = ref visits[piece];
            // A triangle is queued again when a shorter way to it turns up, and its longer entry
            // is dropped here when it comes out later.
            if (here.IsDone)
                continue;
            here.IsDone = true;
            if ((mesh[piece].Nearest(to) - to).Length is var left && left < away)
                (nearest, away) = (piece, left);

            var exits = mesh.ExitsOf(piece);
            for (var i = 0; i < exits.Count; i++)
            {
                var exit = exits[i];
                if ((mesh[exit.To].Area & areas) == 0 || exit.Landing is not null && !links)
                    continue;
                // Lengths run through these estimated crossings, not through the final corners, so
                // the result is a short path but not surely the shortest.
                var gap = Cross(exit, here.At, to);
                var at = exit.Landing ?? gap;
                var length = here.Length + (gap - here.At).Length + (at - gap).Length;
                ref var next = ref visits[exit.To];
                if (next.Search == search && (next.IsDone || next.Length <= length))
                    continue;
                next = new(search, length, at, piece, i, false);
                open.Enqueue(exit.To, length + (to - at).Length);
            }
        }
        return nearest;
    }

    /// <summary>Returns where the straight line crosses the exit, or else the nearest end of the exit.</summary>
    static Vector2 Cross(WalkExit exit, Vector2 from, Vector2 to)
    {
        // With left 1 and right -3 the line crosses at 1 / 4 of the way from Left to Right.
        float left = WalkPiece.Side(from, to, exit.Left), right = WalkPiece.Side(from, to, exit.Right);
        return left <= 0 ? exit.Left : right >= 0 ? exit.Right : exit.Left + (exit.Right - exit.Left) * (left / (left - right));
    }

    void Trace(int start, int last)
    {
        way.Clear();
        for (var piece = last; piece != start; piece = visits[piece].From)
            way.Add((visits[piece].From, mesh.ExitsOf(visits[piece].From)[visits[piece].Exit]));
        way.Reverse();
    }

    /// <summary>Pulls the path tight through its exits and adds a corner at each bend.</summary>
    void Pull(WalkPath path, Vector2 from, Vector3 goal)
    {
        // The sides of a funnel that opens from the last corner and narrows with the exits. When a
        // new right end crosses the left side, the path must bend round the left corner, and the
        // other way about.
        Vector2 left = from, right = from;
        int leftAt = -1, rightAt = -1;
        for (var i = 0; i <= way.Count; i++)
        {
            // The goal acts as a last exit without width, so a bend before it is found in the same
            // way.
            var exit = i < way.Count ? way[i].Exit : new(0, WalkPiece.Flat(goal), WalkPiece.Flat(goal));
            if (WalkPiece.Side(from, right, exit.Right) >= 0)
            {
                if (from == right || WalkPiece.Side(from, left, exit.Right) <= 0)
                    (right, rightAt) = (exit.Right, i);
                else
                {
                    Bend(left, leftAt);
                    continue;
                }
            }
            if (WalkPiece.Side(from, left, exit.Left) <= 0)
            {
                if (from == left || WalkPiece.Side(from, right, exit.Left) >= 0)
                    (left, leftAt) = (exit.Left, i);
                else
                {
                    Bend(right, rightAt);
                    continue;
                }
            }
            if (exit.Landing is { } landing)
            {
                Add(path, mesh[way[i].Piece].OnGround(exit.Left));
                // Noted before the landing is added, so the count is its index: after a start at 0
                // and a take-off at 1 it is 2.
                path.Jumps.Add(path.Corners.Count);
                Add(path, mesh[exit.To].OnGround(landing));
                from = left = right = landing;
                leftAt = rightAt = i;
            }

            void Bend(Vector2 corner, int at)
            {
                Add(path, mesh[way[at].Piece].OnGround(corner));
                from = left = right = corner;
                // Goes back to the exit that set the corner, and the loop's i++ resumes behind it:
                // a bend found at exit 5 round a corner of exit 2 goes on with exit 3.
                i = leftAt = rightAt = at;
            }
        }
        Add(path, goal);
    }

    static void Add(WalkPath path, Vector3 corner)
    {
        if (path.Corners[^1] != corner)
            path.Corners.Add(corner);
    }
}
