namespace Engine;

/// <summary>The form of an area's land. Here z is that of the game: away from the viewer.</summary>
static class Land
{
    /// <summary>The radius of the path round the middle of a ring.</summary>
    public const float RoundPath = 5.2f;

    const float HalfWidth = 10, Near = -12, Far = 7.3f;

    /// <summary>Where the land is widest, and where the areas of a ring meet.</summary>
    const float Waist = -2;

    /// <summary>How far the mist of an area reaches over the next one.</summary>
    const float MistEnd = 2.5f;

    const int StepsInHalf = 40;

    /// <summary>The rectangle in which fighters stand. No scenery reaches into it.</summary>
    static readonly Rect court = new(-3.5f, -4.2f, 7, 7.5f);

    /// <summary>The rectangle in x and z that the land lies in.</summary>
    public static Rect Bounds => new(-HalfWidth, Near, HalfWidth * 2, Far - Near);

    /// <summary>How far a point lies outside the nearest court, or 0.</summary>
    public static float FromCourt(Vector3 point, float ring)
    {
        var (aside, ahead) = (MathF.Abs(point.X), point.Z);
        if (ring > 0)
            (aside, ahead) = (MathF.Min(aside, MathF.Abs(ahead)), MathF.Max(aside, MathF.Abs(ahead)) - ring);
        return new Vector2(MathF.Max(0, aside - court.Right), ahead - Math.Clamp(ahead, court.Y, court.Top)).Length;
    }

    /// <summary>Whether a point lies on the land, clear of the mist and of the next area of a ring.</summary>
    public static bool Holds(float x, float z, float ring) =>
        MathF.Pow(MathF.Abs(x) / (HalfWidth - .8f), 3) + MathF.Pow(MathF.Abs(z - Waist) / (Far - Waist - .8f), 3) < 1
        && (ring == 0 || z > MathF.Abs(x) - ring + .8f);

    /// <summary>The border from the left over the far edge to the right. A single area also has a near one.</summary>
    static Vector3[] Border(float ring) => [.. Enumerable.Range(0, StepsInHalf * (ring > 0 ? 1 : 2) + 1).Select(step =>
    {
        var (sin, cos) = MathF.SinCos(step * MathF.PI / StepsInHalf);
        var radius = 1 / MathF.Cbrt(MathF.Pow(MathF.Abs(sin), 3) + MathF.Pow(MathF.Abs(cos), 3));
        return new Vector3(-cos * radius * HalfWidth, 0, Waist + sin * radius * (Far - Waist));
    })];

    /// <summary>A fan from the middle of the ring, or of the single area, to the border.</summary>
    public static Mesh Build(float ring)
    {
        var mesh = new Mesh();
        mesh.Points.Add(new(0, 0, -ring));
        mesh.Points.AddRange(Border(ring));
        for (var i = 1; i < mesh.Points.Count - 1; i++)
            mesh.Triangles.AddRange([0, i, i + 1]);
        mesh.Changed();
        return mesh;
    }

    /// <summary>A billowing band that is opaque on the border and fades to both sides, so that the land ends in cloud.</summary>
    public static Mesh Mist(float ring, Color color)
    {
        ReadOnlySpan<(float Outwards, float Alpha)> rows = [(-1, 0), (-.45f, .45f), (0, 1), (.9f, 0)];
        var mesh = new Mesh();
        var border = Border(ring);
        // Over the next area of a ring, the band thins out rather than end in a straight edge.
        if (ring > 0)
            border = [border[0] - Vector3.Forward * MistEnd, .. border, border[^1] - Vector3.Forward * MistEnd];
        for (var i = 0; i < border.Length; i++)
        {
            var outwards = (border[i] - new Vector3(0, 0, Waist)).Normalized;
            var billow = 1 + .45f * MathF.Abs(MathF.Sin(i * MathF.PI * 7 / StepsInHalf)) + .9f * MathF.Abs(outwards.X);
            var strength = ring > 0 && (i == 0 || i == border.Length - 1) ? 0 : 1;
            foreach (var row in rows)
            {
                mesh.Points.Add(border[i] + outwards * (row.Outwards * billow) + new Vector3(0, .03f, 0));
                mesh.Colors.Add(color.WithAlpha(row.Alpha * strength));
            }
            for (var corner = (i - 1) * rows.Length; i > 0 && corner < i * rows.Length - 1; corner++)
                mesh.Triangles.AddRange([corner, corner + 1, corner + rows.Length + 1, corner, corner + rows.Length + 1, corner + rows.Length]);
        }
        mesh.Changed();
        return mesh;
    }
}
