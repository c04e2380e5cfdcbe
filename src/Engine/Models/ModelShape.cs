using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Collects the triangles of one shape, computes their normals and adds them to the model. Model files are right-handed, so x is
/// mirrored when the shape is added.
/// </summary>
sealed class ModelShape
{
    // Points closer than this are welded.
    const float Grain = 1 / 4000f;

    readonly List<ModelVertex> points = [];
    readonly List<int> corners = [];

    // The corners that share a position form a linked list.
    readonly Dictionary<(int, int, int), int> places = [];
    readonly Dictionary<(int Place, Color32 Color, int Variant), int> known = [];
    Vector3[] areas = [];
    int[] placeOf = [], next = [];
    int[] firstAt = [];

    public List<ModelVertex> Vertices { get; } = [];
    public List<ushort> Indices { get; } = [];

    public int Count => points.Count;
    public void Add(in ModelVertex point) => points.Add(point);

    public void Triangle(int a, int b, int c)
    {
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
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
        MeasureFaces();
        if (LooksInwards(outwards))
            for (var i = 0; i < corners.Count; i += 3)
            {
                (corners[i + 1], corners[i + 2]) = (corners[i + 2], corners[i + 1]);
                areas[i / 3] = -areas[i / 3];
            }
        LinkPlaces();

        known.Clear();
        var sharp = MathF.Cos(crease * Maths.ToRadians);
        var shared = MathF.Cos(alike * Maths.ToRadians);
        for (var i = 0; i < corners.Count; i += 3)
        {
            if (placeOf[i] < 0 || isCovered is not null && IsCovered(i) && IsCovered(i + 1) && IsCovered(i + 2))
                continue;
            for (var corner = i; corner < i + 3; corner++)
                Indices.Add(Corner(corner, sharp, shared, bend));
        }
        points.Clear();
        corners.Clear();

        bool IsCovered(int corner) => isCovered(points[corners[corner]].Position);
    }

    void MeasureFaces()
    {
        if (placeOf.Length < corners.Count)
            (areas, placeOf, next, firstAt) = (new Vector3[corners.Count * 2 / 3], new int[corners.Count * 2], new int[corners.Count * 2], new int[corners.Count * 2]);
        for (var i = 0; i < corners.Count; i += 3)
        {
            var a = points[corners[i]].Position;
            areas[i / 3] = Vector3.Cross(points[corners[i + 1]].Position - a, points[corners[i + 2]].Position - a);
        }
    }

    bool LooksInwards(Vector3? outwards)
    {
        var sum = 0f;
        if (outwards is { } way)
        {
            for (var i = 0; i < corners.Count; i += 3)
                sum += Vector3.Dot(areas[i / 3], way);
            return sum < 0;
        }
        var middle = Vector3.Zero;
        foreach (ref var point in CollectionsMarshal.AsSpan(points))
            middle += point.Position / points.Count;
        for (var i = 0; i < corners.Count; i += 3)
            sum += Vector3.Dot(areas[i / 3], points[corners[i]].Position + points[corners[i + 1]].Position + points[corners[i + 2]].Position - 3 * middle);
        return sum < 0;
    }

    /// <summary>Links the corners that share a position, ignoring degenerate faces.</summary>
    void LinkPlaces()
    {
        places.Clear();
        for (var i = 0; i < corners.Count; i++)
        {
            placeOf[i] = -1;
            if (areas[i / 3].LengthSquared < 1e-14f)
                continue;
            var key = Rounded(points[corners[i]].Position, 1 / Grain);
            if (!places.TryGetValue(key, out var place))
            {
                places[key] = place = places.Count;
                firstAt[place] = -1;
            }
            (placeOf[i], next[i], firstAt[place]) = (place, firstAt[place], i);
        }
    }

    /// <summary>Returns the vertex index for a corner, reusing an equal vertex.</summary>
    ushort Corner(int corner, float sharp, float shared, float bend)
    {
        var vertex = points[corners[corner]];
        var place = placeOf[corner];
        var own = Unit(areas[corner / 3]);
        var (normal, outwards) = (Vector3.Zero, Vector3.Zero);
        for (var i = firstAt[place]; i >= 0; i = next[i])
        {
            var face = Unit(areas[i / 3]);
            outwards += face;
            if (Vector3.Dot(face, own) > sharp)
                normal += areas[i / 3];
        }
        normal = Unit(normal);
        outwards = outwards.LengthSquared < 1e-8f ? normal : Unit(outwards);
        if (bend > 0)
            normal = Unit(Maths.BlendFree(normal, new Vector3(0, .27f, .963f), bend));

        vertex.Position.X = -vertex.Position.X;
        vertex.Normal = new(-normal.X, normal.Y, normal.Z);
        vertex.Outwards = new(-outwards.X, outwards.Y, outwards.Z);

        var variant = 0;
        int number;
        for (; known.TryGetValue((place, vertex.Color, variant), out number); variant++)
            if (Vector3.Dot(Vertices[number].Normal, vertex.Normal) > shared)
                return (ushort)number;
        known[(place, vertex.Color, variant)] = number = Vertices.Count;
        if (number > ushort.MaxValue)
            throw new InvalidDataException("A model has too many points");
        Vertices.Add(vertex);
        return (ushort)number;
    }

    static (int, int, int) Rounded(Vector3 v, float grain) => ((int)MathF.Round(v.X * grain), (int)MathF.Round(v.Y * grain), (int)MathF.Round(v.Z * grain));

    /// <summary>Faces may be far smaller than what <see cref="Vector3.Normalized"/> takes for zero.</summary>
    static Vector3 Unit(Vector3 v) => v / MathF.Sqrt(v.LengthSquared);
}
