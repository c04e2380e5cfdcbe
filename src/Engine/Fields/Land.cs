namespace Engine;

/// <summary>The form of a field's land. Here z is that of the game: away from the viewer.</summary>
static class Land
{
    const int Columns = 24, Rows = 24;

    /// <summary>Where the land ends ahead.</summary>
    static float Edge(float x) => 6.7f - .45f * MathF.Sin(x * .9f + 1) - .25f * MathF.Sin(x * 2.3f) - .03f * x * x;

    /// <summary>How far the sides draw back, as a part of the width; not where they meet the next field.</summary>
    static float Bay(float z) => (.05f + .035f * MathF.Sin(z * 1.7f) + .02f * MathF.Sin(z * 3.1f + 1)) * Maths.Step(-4, -1, z);

    /// <summary>One field, or four of them round their common middle.</summary>
    public static Mesh Build(float ring)
    {
        var mesh = new Mesh();
        for (var side = 0; side < (ring > 0 ? 4 : 1); side++)
        {
            var turn = Quaternion.FromAngles(0, side * 90, 0);
            var first = mesh.Points.Count;
            for (var row = 0; row <= Rows; row++)
                for (var column = 0; column <= Columns; column++)
                {
                    var x = (column * 2f / Columns - 1) * Field.HalfWidth;
                    var near = ring > 0 ? MathF.Abs(x) - ring : -Field.Depth;
                    var z = Maths.Blend(Edge(x), near, (float)row / Rows);
                    x *= 1 - Bay(z) * MathF.Pow(x / Field.HalfWidth, 4);
                    mesh.Points.Add(turn * new Vector3(x, 0, z + ring));
                }
            for (var row = 0; row < Rows; row++)
                for (var column = 0; column < Columns; column++)
                {
                    var corner = first + row * (Columns + 1) + column;
                    foreach (var next in (ReadOnlySpan<int>)[0, 1, Columns + 2, 0, Columns + 2, Columns + 1])
                        mesh.Triangles.Add(corner + next);
                }
        }
        mesh.Changed();
        return mesh;
    }

    /// <summary>Soft discs that hide where the land ends ahead.</summary>
    public static Mesh Mist(Color color) => Mist(color, Edge);

    /// <summary>The same where two fields of a ring meet, seen from its middle.</summary>
    public static Mesh MistBetween(Color color)
    {
        var corner = MathF.Sqrt(2) * Field.HalfWidth;
        return Mist(color, x => corner + MathF.Abs(x) + .3f);
    }

    static Mesh Mist(Color color, Func<float, float> edge)
    {
        const int discs = 9, corners = 18;
        var mesh = new Mesh();
        // Upright for a viewer who looks down as one does in a fight.
        var up = Quaternion.FromAngles(35, 0, 0) * Vector3.Up;
        for (var i = 0; i < discs; i++)
        {
            var x = i * 1.6f - 6.5f;
            var middle = new Vector3(x, -.05f + .35f * Chance(i), edge(x) + .25f + .8f * Chance(i + 4));
            var (width, height) = (1.7f + Chance(i + 2), .48f + .25f * Chance(i + 7));
            var first = mesh.Points.Count;
            mesh.Points.Add(middle);
            mesh.Colors.Add(color.WithAlpha(.72f));
            for (var corner = 0; corner < corners; corner++)
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / corners);
                mesh.Points.Add(middle + Vector3.Right * (cos * width) + up * (sin * height));
                mesh.Colors.Add(color.WithAlpha(0));
                mesh.Triangles.AddRange([first, first + 1 + corner, first + 1 + (corner + 1) % corners]);
            }
        }
        mesh.Changed();
        return mesh;
    }

    /// <summary>The same for the same number in every run.</summary>
    static float Chance(int number) => Maths.Repeat(MathF.Sin(number * 127.1f) * 43758.547f, 1);
}
