namespace Engine;

/// <summary>The form of a field's land. Here z is that of the game: away from the viewer.</summary>
static class Land
{
    const int Columns = 24, Rows = 12;

    /// <summary>Where the land ends ahead.</summary>
    static float Edge(float x) => 6.7f - .45f * MathF.Sin(x * .9f + 1) - .25f * MathF.Sin(x * 2.3f) - .03f * x * x;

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
                    if (ring > 0)
                        x *= 1 - .06f * MathF.Pow(MathF.Abs(x) / Field.HalfWidth, 4) * (1 + MathF.Sin(z * 1.9f)) * Maths.Step(-4, -1, z);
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

    /// <summary>Soft discs that hide where the land ends.</summary>
    public static Mesh Mist(Color color)
    {
        const int discs = 9, corners = 18;
        var mesh = new Mesh();
        // Upright for a viewer who looks down as one does in a fight.
        var up = Quaternion.FromAngles(35, 0, 0) * Vector3.Up;
        for (var i = 0; i < discs; i++)
        {
            var x = i * 1.6f - 6.5f;
            var middle = new Vector3(x, -.05f + .35f * Chance(i), Edge(x) + .25f + .8f * Chance(i + 4));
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
