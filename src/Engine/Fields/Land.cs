namespace Engine;

/// <summary>
/// The form of an area's land. Here z is that of the game: away from the viewer. An area of a ring has its quarter of a round land,
/// whose middle lies on the viewer's right.
/// </summary>
static class Land
{
    const float HalfWidth = 10, Near = -12, Far = 7.3f;

    /// <summary>Where the land is widest.</summary>
    const float Waist = -2;

    /// <summary>How far the land of a ring reaches outwards from the middles of its courts.</summary>
    const float Shore = 16;

    /// <summary>The sine of an eighth of a turn.</summary>
    const float Diagonal = .7071f;

    const int StepsInHalf = 40, Rows = 10, RowsInRing = 28;

    /// <summary>The rectangle in which fighters stand. No scenery reaches into it.</summary>
    static readonly Rect court = new(-3.5f, -4.2f, 7, 7.5f);

    /// <summary>How far the land of a ring reaches from its middle.</summary>
    public static float Radius(float ring) => ring + Shore;

    /// <summary>The rectangle in x and z that the land lies in.</summary>
    public static Rect Bounds(float ring) => ring > 0
        ? new(-Shore, -(ring + Shore) * Diagonal, ring + Shore, (ring + Shore) * Diagonal * 2)
        : new(-HalfWidth, Near, HalfWidth * 2, Far - Near);

    /// <summary>
    /// Rows of rectangles that cover the land, as shares of its bounds. What they leave out is never seen, and in a ring that is nearly half of the
    /// bounds.
    /// </summary>
    public static IEnumerable<Rect> Cover(float ring)
    {
        const int rows = 20;
        // A picture blends with what lies beside its edge.
        const float more = .2f;
        var bounds = Bounds(ring);
        for (var row = 0; row < rows; row++)
        {
            var near = bounds.Y + bounds.Height * row / rows;
            var (left, right) = Across(Math.Clamp(ring > 0 ? 0 : Waist, near, near + bounds.Height / rows), ring);
            var start = MathF.Max((left - more - bounds.X) / bounds.Width, 0);
            var end = MathF.Min((right + more - bounds.X) / bounds.Width, 1);
            yield return new(start, (float)row / rows, end - start, 1f / rows);
        }
    }

    /// <summary>From where to where the land reaches at a depth.</summary>
    static (float Left, float Right) Across(float z, float ring)
    {
        if (ring > 0)
            return (ring - MathF.Sqrt(Radius(ring) * Radius(ring) - z * z), ring - MathF.Abs(z));
        var half = HalfWidth * MathF.Cbrt(MathF.Max(1 - MathF.Pow(MathF.Abs(z - Waist) / (Far - Waist), 3), 0));
        return (-half, half);
    }

    /// <summary>How far a point lies outside the nearest court, or 0.</summary>
    public static float FromCourt(Vector3 point, float ring) => (ToCourt(point, point, ring, Vector2.Zero) - point).Length;

    /// <summary>Returns the nearest point on a court that is so much wider to each side and deeper behind.</summary>
    /// <param name="there">Any point on that court.</param>
    public static Vector3 ToCourt(Vector3 point, Vector3 there, float ring, Vector2 wider)
    {
        var halfWidth = court.Right + wider.X;
        if (ring == 0)
            return point with { X = Math.Clamp(point.X, -halfWidth, halfWidth), Z = Ahead(point.Z) };
        var (x, z) = (there.X < 0 ? -1 : 1, there.Z < 0 ? -1 : 1);
        return MathF.Abs(there.Z) > MathF.Abs(there.X)
            ? new(Ahead(point.X * z) * z, point.Y, Outwards(point.Z * z) * z)
            : new(Outwards(point.X * x) * x, point.Y, -Ahead(-point.Z * x) * x);

        float Ahead(float at) => Math.Clamp(at, court.Y, court.Top + wider.Y);

        float Outwards(float at) => Math.Clamp(at, ring - halfWidth, ring + halfWidth);
    }

    /// <summary>Whether a point lies on the land, clear of the mist and of the next area of a ring.</summary>
    public static bool Holds(float x, float z, float ring) => ring > 0
        ? new Vector2(x - ring, z).Length < ring + Shore - .8f && x < ring - MathF.Abs(z) - .8f
        : MathF.Pow(MathF.Abs(x) / (HalfWidth - .8f), 3) + MathF.Pow(MathF.Abs(z - Waist) / (Far - Waist - .8f), 3) < 1;

    /// <summary>How far a point of a ring's area lies from the road, which leads straight from court to court.</summary>
    public static float FromRoad(float x, float z) => x > 0 ? MathF.Abs(x - MathF.Abs(z)) * Diagonal : new Vector2(x, z).Length;

    /// <summary>
    /// The value for <see cref="Lighting.Crest"/> with which the farthest land is seen at a share of the picture's height. It begins to fall a
    /// little below, so gently that none of it is hidden.
    /// </summary>
    public static Vector4 Crest(Camera camera, float share)
    {
        const float least = .1f, before = 1.04f, fall = .95f;
        var (eye, forward) = (camera.Place.Position, camera.Place.Forward);
        var way = (forward with { Y = 0 }).Normalized;
        var above = MathF.Atan((2 * share - 1) * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians));
        var sight = MathF.Tan(MathF.Max(MathF.Asin(-forward.Y) - above, least));
        return new(way.X, way.Z, Vector3.Dot(eye, way) + eye.Y / (sight * before), sight * fall);
    }

    /// <summary>At which share of the picture's height the land of a single area is hidden by mist, or a little below.</summary>
    public static float EndIn(Camera camera, Place land)
    {
        const float least = .12f, below = .03f;
        var (eye, forward) = (camera.Place.Position - land.Position, camera.Place.Forward);
        var away = (land.ToWorld(new(0, 0, Far)) - land.Position).Length - Vector3.Dot(eye, (forward with { Y = 0 }).Normalized);
        var above = MathF.Asin(-forward.Y) - MathF.Atan2(eye.Y, away);
        return MathF.Max(.5f + MathF.Tan(above) / MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) / 2 - below, least);
    }

    /// <summary>The same for the land of a ring, which falls away below the horizon.</summary>
    public static float HorizonIn(Camera camera)
    {
        const float least = .12f, below = .12f;
        var forward = camera.Place.Forward;
        return MathF.Max(.5f - forward.Y / (forward with { Y = 0 }).Length / MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) / 2 - below, least);
    }

    /// <summary>How far the land has fallen away at a point, as the shaders of models and ground reckon it.</summary>
    public static float Fallen(Vector3 at, Vector3 eye, Vector4 crest)
    {
        const float curve = .015f, onset = 1.5f;
        var aside = (at.X - eye.X) * crest.Y - (at.Z - eye.Z) * crest.X;
        var past = MathF.Max(at.X * crest.X + at.Z * crest.Y - crest.Z + curve * aside * aside, 0);
        return crest.W * past * past / (past + onset);
    }

    /// <summary>The border from the left over the far and the near edge, or that of a ring's area from the near end to the far one.</summary>
    static Vector3[] Border(float ring) => [.. Enumerable.Range(0, StepsInHalf * (ring > 0 ? 1 : 2) + 1).Select(step =>
    {
        if (ring > 0)
        {
            var (along, inwards) = MathF.SinCos((step - StepsInHalf / 2) * MathF.PI / 2 / StepsInHalf);
            return new Vector3(ring - inwards * (ring + Shore), 0, along * (ring + Shore));
        }
        var (sin, cos) = MathF.SinCos(step * MathF.PI / StepsInHalf);
        var radius = 1 / MathF.Cbrt(MathF.Pow(MathF.Abs(sin), 3) + MathF.Pow(MathF.Abs(cos), 3));
        return new Vector3(-cos * radius * HalfWidth, 0, Waist + sin * radius * (Far - Waist));
    })];

    /// <summary>
    /// A fan from the middle of the ring, or of the single area, to the border. Its rows of corners carry the mist, and that of a ring bends there.
    /// </summary>
    public static Mesh Build(float ring)
    {
        var mesh = new Mesh();
        Vector3 middle = new(ring, 0, 0);
        var border = Border(ring);
        var rows = ring > 0 ? RowsInRing : Rows;
        mesh.Points.Add(middle);
        foreach (var end in border)
            for (var row = 1; row <= rows; row++)
                mesh.Points.Add(Maths.Blend(middle, end, (float)row / rows));
        for (var left = 1; left + rows < mesh.Points.Count; left += rows)
        {
            var right = left + rows;
            mesh.Triangles.AddRange([0, left, right]);
            for (var row = 0; row < rows - 1; row++)
                mesh.Triangles.AddRange([left + row, left + row + 1, right + row + 1, left + row, right + row + 1, right + row]);
        }
        mesh.Changed();
        return mesh;
    }

    /// <summary>A billowing band that is opaque on the border and fades to both sides, so that the land ends in cloud.</summary>
    public static Mesh Mist(Color color)
    {
        ReadOnlySpan<(float Outwards, float Alpha)> rows = [(-1, 0), (-.45f, .45f), (0, 1), (.9f, 0)];
        var mesh = new Mesh();
        var border = Border(0);
        for (var i = 0; i < border.Length; i++)
        {
            var outwards = (border[i] - new Vector3(0, 0, Waist)).Normalized;
            var billow = 1 + .45f * MathF.Abs(MathF.Sin(i * MathF.PI * 7 / StepsInHalf)) + .9f * MathF.Abs(outwards.X);
            foreach (var row in rows)
            {
                mesh.Points.Add(border[i] + outwards * (row.Outwards * billow) + new Vector3(0, .02f, 0));
                mesh.Colors.Add(color.WithAlpha(row.Alpha));
            }
            for (var corner = (i - 1) * rows.Length; i > 0 && corner < i * rows.Length - 1; corner++)
                mesh.Triangles.AddRange([corner, corner + 1, corner + rows.Length + 1, corner, corner + rows.Length + 1, corner + rows.Length]);
        }
        mesh.Changed();
        return mesh;
    }
}
