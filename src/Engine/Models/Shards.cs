namespace Engine;

/// <summary>A mesh that has broken into pieces, each of which a node of its own carries.</summary>
sealed class Shards
{
    const int Pieces = 14;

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
        List<ushort> indices = [];
        foreach (var triangle in triangles)
        {
            var middle = Middle(triangle);
            var piece = Array.IndexOf(Middles, Middles.MinBy(one => (one - middle).LengthSquared));
            foreach (var corner in (ReadOnlySpan<ModelVertex>)[triangle.A, triangle.B, triangle.C])
            {
                indices.Add((ushort)vertices.Count);
                vertices.Add(corner with { FirstNode = piece, SecondNode = piece, Weight = 0, Root = default, LineWidth = 0 });
            }
        }
        Mesh = new(vertices, indices, []);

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
