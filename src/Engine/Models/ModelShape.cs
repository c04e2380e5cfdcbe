using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Collects the triangles of one shape, computes their normals and adds them to the model. Model files are right-handed, so x is
/// mirrored when the shape is added. Most models are built before the runtime would optimise these loops by itself, so they ask for it.
/// </summary>
sealed class ModelShape
{
    // Points closer than this are welded.
    const float Grain = 1 / 4000f;

    /// <param name="Area">Its normal, as long as twice its area.</param>
    /// <param name="Normal">The same with length 1.</param>
    readonly record struct Face(Vector3 Area, Vector3 Normal)
    {
        public bool IsDegenerate => Area.LengthSquared < 1e-14f;
    }

    /// <summary>A corner of a face. Those that share a position form a linked list.</summary>
    struct Corner
    {
        public int Point, Before, Vertex;
    }

    /// <summary>A position that corners share.</summary>
    struct Spot
    {
        public int LastCorner;

        /// <summary>The direction of the outline, or zero where faces look all ways.</summary>
        public Vector3 Outwards;
    }

    readonly List<ModelVertex> points = [];
    readonly List<Corner> corners = [];
    readonly List<Face> faces = [];
    readonly Dictionary<(int, int, int), int> places = [];
    readonly List<int> placeOf = [];
    readonly List<Spot> spots = [];

    public List<ModelVertex> Vertices { get; } = [];
    public List<ushort> Indices { get; } = [];

    public int Count => points.Count;

    public void Add(in ModelVertex point)
    {
        points.Add(point);
        var key = Rounded(point.Position, 1 / Grain);
        if (!places.TryGetValue(key, out var place))
        {
            places[key] = place = places.Count;
            spots.Add(new() { LastCorner = -1 });
        }
        placeOf.Add(place);
    }

    public void Triangle(int a, int b, int c)
    {
        corners.Add(new() { Point = a });
        corners.Add(new() { Point = b });
        corners.Add(new() { Point = c });
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Completes the shape.</summary>
    /// <param name="outwards">The facing direction of a flat shape; closed shapes need none.</param>
    /// <param name="crease">Faces that meet at more than this angle get a hard edge.</param>
    /// <param name="bend">How far normals bend forwards, so that shading does not split a face.</param>
    /// <param name="alike">Corners whose normals differ by less than this angle share a vertex.</param>
    /// <param name="isCovered">Faces whose corners are all covered by another shape are left out.</param>
    public void Finish(Vector3? outwards, float crease, float bend, float alike, Predicate<Vector3>? isCovered)
    {
        var corners = CollectionsMarshal.AsSpan(this.corners);
        MeasureFaces(corners);
        if (LooksInwards(corners, outwards))
            for (var i = 0; i < corners.Length; i += 3)
            {
                (corners[i + 1], corners[i + 2]) = (corners[i + 2], corners[i + 1]);
                faces[i / 3] = new(-faces[i / 3].Area, -faces[i / 3].Normal);
            }
        Link(corners);

        var covered = isCovered is null ? null : points.ConvertAll(point => isCovered(point.Position));
        var sharp = MathF.Cos(crease * Maths.ToRadians);
        var shared = MathF.Cos(alike * Maths.ToRadians);
        for (var i = 0; i < corners.Length; i += 3)
        {
            if (faces[i / 3].IsDegenerate || covered is not null && covered[corners[i].Point] && covered[corners[i + 1].Point] && covered[corners[i + 2].Point])
                continue;
            for (var corner = i; corner < i + 3; corner++)
                Indices.Add((ushort)(corners[corner].Vertex = VertexFor(corners, corner, sharp, shared, bend)));
        }
        points.Clear();
        this.corners.Clear();
        faces.Clear();
        places.Clear();
        placeOf.Clear();
        spots.Clear();
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void MeasureFaces(Span<Corner> corners)
    {
        var points = CollectionsMarshal.AsSpan(this.points);
        for (var i = 0; i < corners.Length; i += 3)
        {
            var a = points[corners[i].Point].Position;
            var area = Vector3.Cross(points[corners[i + 1].Point].Position - a, points[corners[i + 2].Point].Position - a);
            faces.Add(new(area, Unit(area)));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool LooksInwards(Span<Corner> corners, Vector3? outwards)
    {
        var sum = 0f;
        if (outwards is { } way)
        {
            foreach (var face in faces)
                sum += Vector3.Dot(face.Area, way);
            return sum < 0;
        }
        var points = CollectionsMarshal.AsSpan(this.points);
        var middle = Vector3.Zero;
        foreach (ref var point in points)
            middle += point.Position / points.Length;
        for (var i = 0; i < corners.Length; i += 3)
            sum += Vector3.Dot(faces[i / 3].Area, points[corners[i].Point].Position + points[corners[i + 1].Point].Position + points[corners[i + 2].Point].Position - 3 * middle);
        return sum < 0;
    }

    /// <summary>Links the corners that share a position, ignoring degenerate faces.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Link(Span<Corner> corners)
    {
        var spots = CollectionsMarshal.AsSpan(this.spots);
        for (var i = 0; i < corners.Length; i++)
        {
            if (faces[i / 3].IsDegenerate)
                continue;
            ref var spot = ref spots[placeOf[corners[i].Point]];
            (corners[i].Before, corners[i].Vertex, spot.LastCorner) = (spot.LastCorner, int.MaxValue, i);
        }
        foreach (ref var spot in spots)
        {
            var sum = Vector3.Zero;
            for (var i = spot.LastCorner; i >= 0; i = corners[i].Before)
                sum += faces[i / 3].Normal;
            spot.Outwards = sum.LengthSquared < 1e-8f ? Vector3.Zero : Unit(sum);
        }
    }

    /// <summary>Returns the index of the vertex for a corner, reusing an equal one.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int VertexFor(Span<Corner> corners, int corner, float sharp, float shared, float bend)
    {
        ref var point = ref CollectionsMarshal.AsSpan(points)[corners[corner].Point];
        ref var spot = ref CollectionsMarshal.AsSpan(spots)[placeOf[corners[corner].Point]];
        var faces = CollectionsMarshal.AsSpan(this.faces);
        var (own, normal) = (faces[corner / 3].Normal, Vector3.Zero);
        for (var i = spot.LastCorner; i >= 0; i = corners[i].Before)
        {
            ref var face = ref faces[i / 3];
            if (Vector3.Dot(face.Normal, own) > sharp)
                normal += face.Area;
        }
        normal = Unit(normal);
        var outwards = spot.Outwards.Equals(Vector3.Zero) ? normal : spot.Outwards;
        if (bend > 0)
            normal = Unit(Maths.BlendFree(normal, new Vector3(0, .27f, .963f), bend));
        normal = Mirrored(normal);

        var vertices = CollectionsMarshal.AsSpan(Vertices);
        var found = vertices.Length;
        for (var i = spot.LastCorner; i >= 0; i = corners[i].Before)
        {
            var known = corners[i].Vertex;
            if (known < found && vertices[known].Color == point.Color && Vector3.Dot(vertices[known].Normal, normal) > shared)
                found = known;
        }
        if (found == vertices.Length)
            Vertices.Add(point with { Position = Mirrored(point.Position), Normal = normal, Outwards = Mirrored(outwards) });
        return found <= ushort.MaxValue ? found : throw new InvalidDataException("A model has too many points");
    }

    static Vector3 Mirrored(Vector3 v) => v with { X = -v.X };

    static (int, int, int) Rounded(Vector3 v, float grain) => ((int)MathF.Round(v.X * grain), (int)MathF.Round(v.Y * grain), (int)MathF.Round(v.Z * grain));

    /// <summary>Faces may be far smaller than what <see cref="Vector3.Normalized"/> takes for zero.</summary>
    static Vector3 Unit(Vector3 v) => v / MathF.Sqrt(v.LengthSquared);
}
