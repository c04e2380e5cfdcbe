using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Collects the triangles of one shape; then finds their normals and adds them to the model. Built for a right-handed space,
/// like all model files: the model's x is turned round when it is added.
/// </summary>
sealed class ModelShape
{
    // Points nearer than this are one.
    const float Grain = 1 / 4000f;

    readonly List<ModelVertex> points = [];
    readonly List<int> corners = [];

    // Faces round a place are a chain through their corners.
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

    /// <summary>Closes the shape.</summary>
    /// <param name="outwards">Where a flat shape looks; closed ones look outwards by themselves.</param>
    /// <param name="crease">Faces that meet at more degrees have an edge between them.</param>
    /// <param name="bend">How far normals turn to the front, where a shadow would cut a face in two.</param>
    /// <param name="alike">Corners whose normals differ by fewer degrees share one vertex.</param>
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

    /// <summary>Finds which corners lie at the same place; faces without area count for nothing.</summary>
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

    /// <summary>The number of a finished vertex for a corner; equal ones are one.</summary>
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
