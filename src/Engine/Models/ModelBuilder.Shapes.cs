namespace Engine;

// Builds the shapes.
sealed partial class ModelBuilder
{
    const int CoarseShellColumns = 30;

    /// <summary>Builds a grid of quads. With colour bands each quad has its own four vertices and one colour.</summary>
    /// <param name="pointAt">Gives the point in a column and a row.</param>
    /// <param name="colorAt">Gives the colour at a point, or of a quad by its middle, from 0 to 1 around the shape and along it.</param>
    /// <param name="shadeAt">Gives how far the point in a column and a row lies in the shade. Shade is soft, also on colour bands.</param>
    void Grid(int columns, int rows, Func<int, int, Vector3> pointAt, Func<float, float, Color>? colorAt = null, Func<int, int, float>? shadeAt = null)
    {
        colorAt ??= paint.At;
        var (start, points) = (mesh.Count, new Vector3[columns + 1, rows + 1]);
        for (var row = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++)
            {
                points[column, row] = pointAt(column, row);
                if (!paint.IsBanded)
                    Corner(column, row, colorAt(column / (float)columns, row / (float)rows));
            }
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                if (paint.IsBanded)
                {
                    float u = column / (float)columns, v = row / (float)rows, nextU = (column + 1) / (float)columns, nextV = (row + 1) / (float)rows;
                    var color = colorAt((u + nextU) / 2, (v + nextV) / 2);
                    mesh.Quad(Corner(column, row, color), Corner(column + 1, row, color), Corner(column + 1, row + 1, color), Corner(column, row + 1, color));
                }
                else
                {
                    var a = start + row * (columns + 1) + column;
                    mesh.Quad(a, a + 1, a + columns + 2, a + columns + 1);
                }
        Close();

        int Corner(int column, int row, Color color) =>
            Add(points[column, row], shadeAt is null ? color : Palette.Deeper(color, shadeAt(column, row)), lineWidth);
    }

    float Fat => MathF.Pow(bulk, Number("fat", 0));

    Vector3 Center => Value("c") is { } center ? Point(center[0]) : Vector3.Zero;

    /// <summary>An ellipsoid; pow below 1 makes it a box, dent and lobes make it uneven.</summary>
    void Ball(Palette palette)
    {
        var (center, radius) = (Center, Vector("r", .1f) * Fat);
        float power = Number("pow", 1), dent = Number("dent", 0), lobes = Number("lobes", 0), seed = this.seed + copy * 3 + Number("seed", 0);
        var locks = Locks();
        var columns = locks?.Columns ?? (dent + lobes > 0 ? Pieces("n", 10, 5) : Corners(10, 5, 7, MathF.Max(radius.X, radius.Y)));
        var rows = Math.Max(4, columns * 5 / 8);
        Grid(columns, rows, (column, row) =>
        {
            var way = Way((locks?.Around(column) ?? column / (float)columns) * MathF.Tau, (row / (float)rows - .5f) * MathF.PI);
            return center + Vector3.Scale(way, radius) * (Size(way) * (locks?.Out(column) ?? 1));
        }, Dyed(locks));
        if (Value("leaves") is [var dark, var light, var count])
            Leaves(palette.Find(dark), palette.Find(light), int.Parse(count));

        float Powered(float x) => MathF.Sign(x) * MathF.Pow(MathF.Abs(x), power);

        Vector3 Way(float yaw, float pitch) => new(
            Powered(MathF.Cos(pitch)) * Powered(MathF.Sin(yaw)), Powered(MathF.Sin(pitch)), Powered(MathF.Cos(pitch)) * Powered(MathF.Cos(yaw)));

        float Size(Vector3 d) => 1
            + dent * (MathF.Sin(d.X * 3.1f + seed) * MathF.Cos(d.Z * 2.7f + seed) + .55f * MathF.Sin(d.Y * 5 + seed * 2 + d.X * 4))
            + lobes * (MathF.Abs(MathF.Sin(d.X * 4.5f + seed) * MathF.Sin(d.Z * 4.5f + seed * 2)) + .77f * MathF.Abs(MathF.Sin(d.Y * 5 + seed)));

        // Loose dabs of colour that break up the smooth ball.
        void Leaves(Color dark, Color light, int count)
        {
            for (var i = 0; i < count; i++)
            {
                var way = Way(Between(0, -3.14f, 3.14f), MathF.Asin(Between(1, -.35f, .95f)));
                var up = new Vector3(way.X / radius.X, way.Y / radius.Y, way.Z / radius.Z).Normalized;
                var size = Between(4, .05f, .085f) * MathF.Sqrt(radius.X / .45f);
                var length = Vector3.Cross(up, new Vector3(Between(2, -1, 1), Between(3, -1, 1), .3f)).Normalized * size;
                var width = Vector3.Cross(up, length) * .55f;

                var middle = center + Vector3.Scale(way, radius) * (Size(way) + .025f);
                var color = way.Y > .15f ? light : dark;
                mesh.Quad(Add(middle - length, color, 0), Add(middle + width, color, 0), Add(middle + length, color, 0), Add(middle - width, color, 0));
                Close(placing.Direction(up));

                float Between(int which, float low, float high) => low + (high - low) * Chance(seed * 7 + i * 5 + which);
            }
        }
    }

    /// <summary>A block with sharp edges; its top is <c>taper</c> times as wide as its bottom.</summary>
    void Box()
    {
        var center = Center;
        var half = Vector("r", .1f);
        var taper = Number("taper", 1);
        Grid(4, 3, (corner, row) =>
        {
            var width = row switch { 1 => 1, 2 => taper, _ => 0 };
            return center + Vector3.Scale(half, new(corner is 2 or 3 ? -width : width, row < 2 ? -1 : 1, corner is 1 or 2 ? -width : width));
        });
    }

    /// <summary>A hash from 0 to 1 that is the same on every machine.</summary>
    internal static float Chance(float seed) => Maths.Repeat(MathF.Sin(seed * 127.1f) * 43758.5453f, 1);

    /// <summary>
    /// Revolves a profile around the y axis. Without a profile it uses the body's, with an extra row inside the hem.
    /// </summary>
    void Lathe()
    {
        var (hugs, isBody) = (Value("hug") is not null, Value("prof") is null);
        var profile = isBody ? [[body.Profile[0][0] * .9f, body.Profile[0][1] + .03f], .. body.Profile] : Rows("prof");
        float from = Number("arc", 0), to = Number("arc", 360, 1);
        var (depth, wide, center, fat) = (isBody ? BodySurface.Depth : Number("z", 1), isBody ? bulk : 1, Center, Fat);
        var (rows, dent) = (profile.Length - 1, Number("dent", 0));
        var columns = Corners(12, 8, 10, profile.Max(row => row[0] + (hugs ? body.Radius(row[1]) : 0)) * wide * fat);
        if (isBody)
            body.Corners = columns;
        if (Value("folds") is [var deep, var count, .. var top])
        {
            var folds = new Folds(DataLine.Number(deep), int.Parse(count), top is [var height] ? DataLine.Number(height) : profile.Max(row => row[1]),
                profile.Min(row => row[1]), Math.Max(1, columns / int.Parse(count) / 2));
            columns = folds.Columns;
            if (isBody)
                body.Folds = folds;
            Grid(columns, rows, (column, row) => At(profile[row], folds.Around(column, profile[row][1]), folds.Out(column, profile[row][1])),
                shadeAt: (column, row) => folds.Shade(column, profile[row][1]));
        }
        else
            Grid(columns, rows, (column, row) =>
            {
                var uneven = dent * (2 * Chance(seed + column % columns * 3.7f + row * 1.3f) - 1);
                return At(profile[row], column / (float)columns, 1 + uneven) + Vector3.Up * (2 * uneven * profile[row][0]);
            });
        if (isBody)
            CloseBelow(columns, u => At(profile[0], u, 1), center + Vector3.Up * profile[0][1]);

        Vector3 At(float[] row, float u, float share)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * u) * Maths.ToRadians);
            var radius = row[0] * wide * share;
            var inner = hugs ? body.Radius(row[1]) : 0;
            return center + new Vector3(sin * (inner + radius) * fat, row[1], cos * (inner * BodySurface.Depth + radius * depth) * fat);
        }
    }

    /// <summary>Closes clothes below with their lining: from the side, one would look into a black hollow.</summary>
    void CloseBelow(int columns, Func<float, Vector3> hem, Vector3 middle)
    {
        const float chest = .45f, deep = .45f, pale = .25f;
        var color = Maths.Blend(Palette.Deeper(paint.At(.5f, chest), deep), new(.5f, .42f, .46f), pale);
        var top = Add(middle, color, 0);
        for (var i = 0; i < columns; i++)
        {
            var (a, b) = (Add(hem(i / (float)columns), color, 0), Add(hem((i + 1f) / columns), color, 0));
            mesh.Quad(top, a, b, b);
        }
        Close(placing.Direction(-Vector3.Up));
    }

    void Tube()
    {
        var path = Array.ConvertAll(Value("path")!, Point);
        var middle = path[path.Length / 2];
        Tube(path, Rows("r"), Fat, Value("up")?[0] switch
        {
            "x" => Vector3.Right,
            "y" => Vector3.Up,
            "z" => Vector3.Forward,
            "out" => new Vector3(middle.X, 0, middle.Z).Normalized,
            _ => MathF.Abs((path[^1] - path[0]).Normalized.Y) > .9f ? Vector3.Forward : Vector3.Up,
        });
    }

    /// <summary>A tube along a path; two radii (across, up) make it flat, 0 makes a tip, and <c>hollow</c> tells how deep one looks into its end.</summary>
    void Tube(Vector3[] path, float[][] radii, float fat, Vector3 up)
    {
        var pieces = Math.Max(1, (int)MathF.Round(Number("seg", 7) * MathF.Min(1, detail * 1.15f)));
        if (IsCoarse && !paint.IsBanded && path.Length <= 3)
            pieces = Math.Min(pieces, Math.Max(path.Length, radii.Length));
        else if (IsFine && !paint.IsBanded && path.Length > 2)
            pieces = pieces * 3 / 2;
        var rows = pieces + 2; // The first and last rows are the end caps. A ring needs none.
        var isRing = IsRing(path);
        var hollow = Number("hollow", 0);
        var locks = Locks();
        var columns = locks?.Columns ?? (IsFine ? Corners(8, 5, 7, radii.Max(row => row[0]) * fat) : Pieces("n", 8, 5));
        var rings = Enumerable.Range(0, rows + 1).Select(Ring).ToArray();
        Grid(columns, rows, (column, row) =>
        {
            var (middle, side, above, width, height) = rings[row];
            var (sin, cos) = MathF.SinCos((locks?.Around(column) ?? column / (float)columns) * MathF.Tau);
            return middle + (side * (cos * width) + above * (sin * height)) * (fat * (locks?.Out(column) ?? 1));
        }, (u, v) =>
        {
            var color = paint.At(u, Math.Clamp((v * rows - 1) / pieces, 0, 1)); // End caps take the colour of the adjacent row.
            return locks?.Dye(color, (int)MathF.Round(u * columns)) ?? color;
        }, hollow > 0 ? (_, row) => row == rows ? 1 : 0 : null);

        (Vector3 Middle, Vector3 Side, Vector3 Above, float Width, float Height) Ring(int row)
        {
            var t = Math.Clamp((row - 1) / (float)pieces, 0, 1);
            var point = Along(path, t);
            var way = isRing
                ? (Along(path, Maths.Repeat(t + .01f, 1)) - Along(path, Maths.Repeat(t - .01f, 1))).Normalized
                : (Along(path, MathF.Min(1, t + .01f)) - Along(path, MathF.Max(0, t - .01f))).Normalized;
            if (!isRing && (row == 0 || row == rows))
                return (row == 0 ? point : point - way * hollow, default, default, 0, 0);
            var side = Vector3.Cross(up, way).Normalized;
            return (point, side, Vector3.Cross(way, side), Along(radii, t, 0), Along(radii, t, 1));
        }
    }

    static bool IsRing(Vector3[] path) => path.Length > 3 && (path[0] - path[^1]).LengthSquared < 1e-8f;

    /// <summary>A curve through all points, from 0 to 1.</summary>
    static Vector3 Along(Vector3[] path, float t)
    {
        if (path.Length == 2)
            return Maths.Blend(path[0], path[1], t);
        var x = t * (path.Length - 1);
        var i = Math.Clamp((int)x, 0, path.Length - 2);
        x -= i;
        Vector3 b = path[i], c = path[i + 1];
        var a = i > 0 ? path[i - 1] : IsRing(path) ? path[^2] : 2 * b - c;
        var d = i + 2 < path.Length ? path[i + 2] : IsRing(path) ? path[1] : 2 * c - b;
        return .5f * (2 * b + (c - a) * x + (2 * a - 5 * b + 4 * c - d) * (x * x) + (3 * b - a - 3 * c + d) * (x * x * x));
    }

    /// <summary>Interpolates one column between rows. A short row repeats its last value.</summary>
    static float Along(float[][] rows, float t, int place)
    {
        var x = t * (rows.Length - 1);
        var i = Math.Clamp((int)x, 0, Math.Max(rows.Length - 2, 0));
        x -= i;
        var (a, b) = (rows[i], rows[Math.Min(i + 1, rows.Length - 1)]);
        return Maths.Blend(a[Math.Min(place, a.Length - 1)], b[Math.Min(place, b.Length - 1)], (Maths.Step(0, 1, x) + x) / 2);
    }

    /// <summary>A tube round an ellipse.</summary>
    void Hoop()
    {
        var (center, size, plane) = (Center, Numbers("s"), Value("plane")?[0]);
        float from = Number("arc", 0), to = Number("arc", 360, 1);
        var path = new Vector3[17];
        for (var i = 0; i < path.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / (path.Length - 1)) * Maths.ToRadians);
            var (x, y) = (sin * size[0], cos * size[^1]);
            path[i] = center + (plane == "yz" ? new Vector3(0, y, x) : plane == "xz" ? new Vector3(x, 0, y) : new Vector3(x, y));
        }
        Tube(path, Rows("r"), Fat, plane == "yz" ? Vector3.Right : plane == "xz" ? Vector3.Up : Vector3.Forward);
    }

    /// <summary>A sheet over the head from the crown down to an edge, whose border may be rolled inwards.</summary>
    void Shell()
    {
        var (edge, folds, range) = (Rows("edge"), Array.ConvertAll(Value("fold") ?? [], DataLine.Number), Numbers("yaw", -180, 180));
        float from = Number("from", 90), lift = Number("lift", .04f), top = Number("top", 0), rim = Number("rim", 0);
        var isOpen = range[1] - range[0] < 360;
        var rows = (int)Number("rows", 10);
        var columns = (int)(Number("n", 24) * MathF.Sqrt(detail));
        if (IsCoarse)
        {
            rows = rows * 3 / 4;
            columns = Math.Min(columns, CoarseShellColumns);
        }
        var locks = Locks();
        columns = locks?.Columns ?? columns;
        var all = rows + folds.Length;
        Grid(columns, all, (column, row) =>
        {
            var yaw = range[0] + (range[1] - range[0]) * (locks?.Around(column) ?? column / (float)columns);
            var tip = locks is null ? 0 : locks.Tip(column) * Maths.Step(70, 110, MathF.Abs(yaw)); // Over the face, hair is combed back.
            var pitch = from + (PitchAt(edge, yaw) - tip - from) * MathF.Min(1, row / (float)rows);
            if (row > rows || isOpen && (row == 0 || column == 0 || column == columns))
                return HeadSurface.Point(yaw, pitch, folds[Math.Max(0, row - rows - 1)]);
            var deep = locks is null ? 0 : HeadSurface.Radius * (1 - locks.Out(column));
            return HeadSurface.Point(yaw, pitch, lift + top * Maths.Step(10, 80, pitch) + (row == rows ? rim : 0) - deep * Maths.Step(88, 60, pitch));
        }, Dyed(locks));
    }

    /// <summary>The pitch of a line round the head, given as pairs of yaw and pitch for one side.</summary>
    static float PitchAt(float[][] line, float yaw)
    {
        yaw = MathF.Abs(yaw);
        var i = 0;
        while (i < line.Length - 2 && yaw > line[i + 1][0])
            i++;
        return Maths.Blend(line[i][1], line[i + 1][1], (yaw - line[i][0]) / (line[i + 1][0] - line[i][0]));
    }

    /// <summary>A square tiled roof with raised corners, and tubes along its ridges and eaves.</summary>
    void Roof(Palette palette)
    {
        float outer = Number("r", 1.6f), inner = Number("r", .4f, 1), height = Number("h", .6f);
        // The ridges of a pointed roof meet in its middle, those of others end below what stands on it.
        const float pointed = .1f;
        var peak = inner < pointed ? -inner / (outer - inner) : 0;
        lineWidth = 0;
        Grid(40, 7, (column, row) =>
        {
            var u = column / 40f;
            var angle = (u + .125f) * MathF.Tau;
            return row == 7
                ? Vector3.Scale(On(angle, .82f, 0), new(1, 0, 1))
                : On(angle, Maths.Blend(peak, 1, MathF.Min(1, row / 7f / .857f)), .018f * MathF.Cos(u * MathF.Tau * 20));
        });

        lineWidth = 1;
        paint = new Paint(palette.Find(Value("edgecol")![0]));
        for (var side = 0; side < 4; side++)
        {
            var angle = MathF.PI / 4 + side * MathF.PI / 2;
            Tube([.. Enumerable.Range(0, 7).Select(i => On(angle, Maths.Blend(peak, 1.03f, i / 6f), .03f))], [[.035f, .04f], [.045f, .05f]], 1, Vector3.Up);
            Tube([.. Enumerable.Range(0, 13).Select(i => On(angle + i * MathF.PI / 24, 1, -.01f))], [[.035f, .045f]], 1, Vector3.Up);
        }

        // From the ridge (0) to the eaves (1).
        Vector3 On(float angle, float t, float lift)
        {
            var (sin, cos) = MathF.SinCos(angle);
            var square = MathF.Max(MathF.Abs(cos), MathF.Abs(sin));
            var corner = MathF.Pow(MathF.Max(0, (1 / square - 1) / .4142f), 3);
            var radius = (inner + (outer - inner) * t) / square;
            return new(sin * radius, height * MathF.Pow(MathF.Max(0, 1 - t), 1.7f) + corner * .22f * t * t + lift, cos * radius);
        }
    }
}
