using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The triangles of a model, skinned to the nodes of a skeleton.</summary>
public sealed class ModelMesh : Asset
{
    readonly ModelVertex[] vertices;
    readonly ushort[] indices;
    readonly Dictionary<int, int> outlineCorners = new() { [0] = 0 };
    readonly Dictionary<int, Vector3[]> tips = [];
    ModelMesh? outline;
    Vector3[][]? hulls;
    CardHandle array, points, order;

    /// <param name="parts">The end index of each part that can be drawn separately.</param>
    internal ModelMesh(List<ModelVertex> vertices, List<ushort> indices, List<(string Part, int End)> parts)
    {
        Parts = parts;
        (this.vertices, this.indices) = ([.. vertices], [.. indices]);
        foreach (ref readonly var vertex in this.vertices.AsSpan())
            Radius = MathF.Max(Radius, vertex.Position.LengthSquared);
        Radius = MathF.Sqrt(Radius);
    }

    public int Triangles => indices.Length / 3;
    internal int Corners => indices.Length;

    /// <summary>The distance of the farthest point from the model's origin.</summary>
    internal float Radius { get; }

    internal ReadOnlySpan<ModelVertex> Vertices => vertices;
    internal ReadOnlySpan<ushort> Indices => indices;

    internal List<(string Part, int End)> Parts { get; }

    /// <summary>The proportions of a figure.</summary>
    internal Physique Build { get; init; } = Skeleton.Figure.Usual;

    /// <summary>Only the triangles that have an outline, with the points that sharp edges and colour bands had split joined again.</summary>
    internal ModelMesh Outline => outline ??= BuildOutline();

    /// <summary>The corner of <see cref="Outline"/> that matches the start or the end of a part.</summary>
    internal int OutlineCorner(int corner) => corner == Corners ? Outline.Corners : Outline.Corners == 0 ? 0 : outlineCorners[corner];

    /// <summary>The corner of another mesh of the same look at which the same part starts or ends.</summary>
    internal int Matching(int corner, ModelMesh other)
    {
        if (corner == 0 || corner == Corners)
            return corner == 0 ? 0 : other.Corners;
        var part = 0;
        while (Parts[part].End != corner)
            part++;
        return other.Parts[part].End;
    }

    /// <summary>The points of a head, with its hat or horns, that can be the topmost ones while it leans. Hair that hangs down is none of it.</summary>
    internal Vector3[] Tips(int node)
    {
        if (!tips.TryGetValue(node, out var found))
            tips[node] = found = FindTips(node);
        return found;
    }

    Vector3[] FindTips(int node)
    {
        const int leans = 3, ways = 8;
        const float step = 25 * Maths.ToRadians, middle = .3f;
        var (parents, from) = (Skeleton.Figure.Parents, Build.On(node, Skeleton.Figure.Rests[node] + Vector3.Up * middle).Y);
        var carried = vertices.Where(vertex => vertex.Position.Y > from && IsCarried((int)vertex.FirstNode)).Select(vertex => vertex.Position).ToList();
        HashSet<Vector3> found = [];
        for (var lean = 0; lean <= leans && carried.Count > 0; lean++)
            for (var way = 0; way < ways; way++)
            {
                var (away, up) = MathF.SinCos(lean * step);
                var (x, z) = MathF.SinCos(way * MathF.Tau / ways);
                found.Add(carried.MaxBy(point => Vector3.Dot(point, new(x * away, up, z * away))));
            }
        return [.. found];

        bool IsCarried(int by) => by == node || by < parents.Length && parents[by] == node;
    }

    /// <summary>The same in pieces.</summary>
    internal Shards Broken => (broken ??= Break()).GetAwaiter().GetResult();
    Task<Shards>? broken;

    /// <summary>Finds its pieces on another thread before it breaks.</summary>
    internal void PrepareToBreak() => broken ??= Break();

    Task<Shards> Break()
    {
        _ = Box; // Both threads read it.
        return Task.Run(() => new Shards(this));
    }

    /// <summary>The farthest distance of its points from each other along an axis.</summary>
    internal float Extent
    {
        get
        {
            var (least, most) = Box;
            var size = most - least;
            return MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        }
    }

    /// <summary>The least and the greatest coordinates of its points.</summary>
    internal (Vector3 Least, Vector3 Most) Box => box ??= FindBox();
    (Vector3, Vector3)? box;

    (Vector3, Vector3) FindBox()
    {
        var (least, most) = (Vector3.One * float.PositiveInfinity, Vector3.One * float.NegativeInfinity);
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            var p = vertex.Position;
            least = new(MathF.Min(least.X, p.X), MathF.Min(least.Y, p.Y), MathF.Min(least.Z, p.Z));
            most = new(MathF.Max(most.X, p.X), MathF.Max(most.Y, p.Y), MathF.Max(most.Z, p.Z));
        }
        return (least, most);
    }

    /// <summary>For each node of a figure the outermost points of what hangs on it, which tell its outline in any picture.</summary>
    internal Vector3[][] Hulls => hulls ??= FindHulls();

    Vector3[][] FindHulls()
    {
        var ways = (from x in Enumerable.Range(-1, 3) from y in Enumerable.Range(-1, 3) from z in Enumerable.Range(-1, 3)
                    where (x, y, z) != default select new Vector3(x, y, z)).ToArray();
        var farthest = new (float Far, Vector3 Point)[Skeleton.Figure.Count, ways.Length];
        for (var node = 0; node < Skeleton.Figure.Count; node++)
            for (var i = 0; i < ways.Length; i++)
                farthest[node, i].Far = float.NegativeInfinity;
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            var node = vertex.Carrier;
            for (var i = 0; i < ways.Length && node < Skeleton.Figure.Count; i++)
                if (Vector3.Dot(vertex.Position, ways[i]) is var far && far > farthest[node, i].Far)
                    farthest[node, i] = (far, vertex.Position);
        }
        return [.. from node in Enumerable.Range(0, Skeleton.Figure.Count)
                   select (from i in Enumerable.Range(0, ways.Length) where farthest[node, i].Far > float.NegativeInfinity select farthest[node, i].Point).Distinct().ToArray()];
    }

    ModelMesh BuildOutline()
    {
        List<ModelVertex> joined = [];
        List<ushort> corners = [];
        var numbers = new Dictionary<(Vector3, Vector3), ushort>();
        var ends = Parts.Select(part => part.End).ToHashSet();
        for (var i = 0; i < indices.Length; i++)
        {
            var vertex = vertices[indices[i]];
            if (vertex.LineWidth > 0)
            {
                var key = (vertex.Position, vertex.Outwards);
                if (numbers.TryAdd(key, (ushort)joined.Count))
                    joined.Add(vertex);
                corners.Add(numbers[key]);
            }
            if (ends.Contains(i + 1))
                outlineCorners[i + 1] = corners.Count;
        }
        return new(joined, corners, []);
    }

    /// <summary>Draws a range of the indices, of which there are <see cref="Corners"/>.</summary>
    internal unsafe void Draw(int start, int count)
    {
        if (array == 0)
            Upload();
        Gl.BindVertexArray(array);
        Gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedShort, (void*)(start * sizeof(ushort)));
    }

    void Upload()
    {
        (array, points, order) = (Gl.GenVertexArray(), Gl.GenBuffer(), Gl.GenBuffer());
        Gl.BindVertexArray(array);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, points);
        Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, order);
        Gl.BufferData<ModelVertex>(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StaticDraw);
        Gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
        Batch.Describe<ModelVertex>(0, 3, nameof(ModelVertex.Position));
        Batch.Describe<ModelVertex>(1, 3, nameof(ModelVertex.Normal));
        Batch.Describe<ModelVertex>(2, 4, nameof(ModelVertex.Outwards));
        Batch.Describe<ModelVertex>(3, 4, nameof(ModelVertex.FirstNode));
        Batch.Describe<ModelVertex>(4, 4, nameof(ModelVertex.Color), VertexAttribPointerType.UnsignedByte);
        Batch.Describe<ModelVertex>(5, 3, nameof(ModelVertex.Root));
    }

    ~ModelMesh()
    {
        Forgotten.Add(array, array => Gl.DeleteVertexArray(array));
        Forgotten.Add(points, buffer => Gl.DeleteBuffer(buffer));
        Forgotten.Add(order, buffer => Gl.DeleteBuffer(buffer));
    }
}
