namespace Engine;

/// <summary>A mesh that has broken into pieces, each of which a node of its own carries.</summary>
sealed class Shards
{
    /// <summary>No more than there are nodes.</summary>
    const int Pieces = 24;

    /// <summary>The longest side of a triangle, as a share of the whole. Longer ones are split, or a plain board would break into halves.</summary>
    const float Longest = .28f;

    public ModelMesh Mesh { get; }

    /// <summary>The middle of each piece before it broke off.</summary>
    public Vector3[] Middles { get; }

    public Shards(ModelMesh whole)
    {
        List<(ModelVertex A, ModelVertex B, ModelVertex C)> triangles = [];
        for (var i = 0; i < whole.Indices.Length; i += 3)
            Split(whole.Vertices[whole.Indices[i]], whole.Vertices[whole.Indices[i + 1]], whole.Vertices[whole.Indices[i + 2]]);
        Middles = Choose([.. triangles.Select(Middle)]);
        List<ModelVertex> vertices = [];
        foreach (var piece in triangles.GroupBy(triangle => Nearest(Middle(triangle))))
        {
            foreach (var (a, b, c) in piece)
                Add(a, b, c, piece.Key);
            Close([.. piece], piece.Key);
        }
        Mesh = new(vertices, [.. Enumerable.Range(0, vertices.Count).Select(static corner => (ushort)corner)], []);

        int Nearest(Vector3 point) => Array.IndexOf(Middles, Middles.MinBy(one => (one - point).LengthSquared));

        void Add(in ModelVertex a, in ModelVertex b, in ModelVertex c, int piece)
        {
            foreach (var corner in (ReadOnlySpan<ModelVertex>)[a, b, c])
                vertices.Add(corner with { FirstNode = piece, SecondNode = piece, Weight = 0, Root = default, LineWidth = 0 });
        }

        // Walls run from the edge of a piece to a point inside, so that it is a chunk and not a scrap of paper.
        void Close((ModelVertex A, ModelVertex B, ModelVertex C)[] piece, int number)
        {
            const float thick = .16f, darker = .62f;
            var inwards = piece.Aggregate(Vector3.Zero, static (sum, triangle) => sum - triangle.A.Normal).Normalized;
            var inside = Middles[number] + inwards * (whole.Extent * thick);
            var edges = piece.SelectMany(static triangle => ((ModelVertex From, ModelVertex To)[])[(triangle.A, triangle.B), (triangle.B, triangle.C), (triangle.C, triangle.A)]).ToArray();
            HashSet<(Vector3, Vector3)> known = [.. edges.Select(static edge => (edge.From.Position, edge.To.Position))];
            foreach (var (start, end) in edges)
                if (!known.Contains((end.Position, start.Position)))
                {
                    var normal = Vector3.Cross(end.Position - start.Position, inside - start.Position).Normalized;
                    if (Vector3.Dot(normal, start.Position - Middles[number]) < 0)
                        normal *= -1;
                    var wall = start with { Normal = normal, Color = ((Color)start.Color * darker).WithAlpha(0) };
                    Add(wall with { Position = end.Position }, wall, wall with { Position = inside }, number);
                }
        }

        void Split(in ModelVertex a, in ModelVertex b, in ModelVertex c)
        {
            var (ab, bc, ca) = ((a.Position - b.Position).Length, (b.Position - c.Position).Length, (c.Position - a.Position).Length);
            if (MathF.Max(ab, MathF.Max(bc, ca)) <= whole.Extent * Longest)
                triangles.Add((a, b, c));
            else if (ab >= bc && ab >= ca)
                Halve(a, b, c);
            else if (bc >= ca)
                Halve(b, c, a);
            else
                Halve(c, a, b);
        }

        void Halve(in ModelVertex a, in ModelVertex b, in ModelVertex c)
        {
            var between = a with { Position = (a.Position + b.Position) / 2, Normal = (a.Normal + b.Normal).Normalized };
            Split(a, between, c);
            Split(between, b, c);
        }
    }

    static Vector3 Middle((ModelVertex A, ModelVertex B, ModelVertex C) triangle) => (triangle.A.Position + triangle.B.Position + triangle.C.Position) / 3;

    /// <summary>Chooses points that are as far from each other as possible.</summary>
    static Vector3[] Choose(Vector3[] points)
    {
        List<Vector3> chosen = [points[0]];
        var nearest = Array.ConvertAll(points, _ => float.PositiveInfinity);
        while (chosen.Count < Math.Min(Pieces, points.Length))
        {
            var farthest = 0;
            for (var i = 0; i < points.Length; i++)
            {
                nearest[i] = MathF.Min(nearest[i], (points[i] - chosen[^1]).LengthSquared);
                if (nearest[i] > nearest[farthest])
                    farthest = i;
            }
            chosen.Add(points[farthest]);
        }
        return [.. chosen];
    }
}
