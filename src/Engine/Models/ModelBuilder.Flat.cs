namespace Engine;

// Builds what lies flat on a head or a body, such as a painted face or embroidery.
sealed partial class ModelBuilder
{
    /// <summary>Whether the current shape lies on the head rather than on the body, and how high above it.</summary>
    bool isOnHead;
    float lift;

    void LieOnSurface() => (isOnHead, lift) = (Skeleton.Figure.IsOnHead(Value("on")![0]), Number("lift", .006f));

    /// <summary>Returns a point on the head or body, with x and y in that surface's own coordinates.</summary>
    Vector3 OnSurface(float x, float y, float lift) => isOnHead ? HeadSurface.Point(x, y, lift) : body.Point(x, y, lift);

    int AddFlat(float x, float y, Color color, float lifted = 1)
    {
        (x, y) = Sewn(x, y);
        return Add(OnSurface(x, y, lift * lifted), color, 0);
    }

    void CloseFlat(float x, float y)
    {
        (x, y) = Sewn(x, y);
        Close(placing.Direction(OnSurface(x, y, .05f) - OnSurface(x, y, 0)));
    }

    /// <summary>Where a point of a motif lies on the clothes. A motif is drawn round 0,0, in hundredths both ways.</summary>
    (float X, float Y) Sewn(float x, float y)
    {
        if (stitch is not var (angle, height, size))
            return (x, y);
        height += y * MathF.Abs(size);
        return (angle + x * size / (100 * Maths.ToRadians * body.Radius(height / 100)), height);
    }

    /// <summary>A flat round shape on a surface, cut and leaned.</summary>
    void Patch(Palette palette)
    {
        LieOnSurface();
        var (center, radius, cut, lean) = (Numbers("c"), Numbers("r"), Numbers("cut", 99, 0), Numbers("lean", 0, 0, 0));
        var rim = palette.Find(Value("col")![0]);
        var middle = Value("mid") is { } other ? palette.Find(other[0]) : rim;
        var count = Pieces("n", 12, 6) * (IsFine ? 2 : 1);

        // A small patch is flat enough to do without the inner ring, which keeps a large one above the curved surface.
        var hasInnerRing = !IsCoarse || MathF.Max(radius[0], radius[1]) > 10;
        var first = AddFlat(center[0], center[1], middle);
        if (hasInnerRing)
            Ring(.55f, Maths.Blend(middle, rim, .45f));
        Ring(1, rim);
        for (var i = 0; i < count; i++)
        {
            int a = first + 1 + i, b = first + 1 + (i + 1) % count;
            mesh.Triangle(first, a, b);
            if (hasInnerRing)
                mesh.Quad(a, a + count, b + count, b);
        }
        CloseFlat(center[0], center[1]);

        void Ring(float size, Color color)
        {
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
                var (x, y) = (cos * radius[0], sin * radius[1]);
                AddFlat(center[0] + (x + lean[0] * y) * size, center[1] + (MathF.Min(y, cut[0] + cut[1] * x) + lean[1] * x + lean[2] * x * x) * size, color);
            }
        }
    }

    /// <summary>A line on a surface, a little higher in its middle. The thin ones of a motif are flat.</summary>
    void Stripe(Palette palette)
    {
        LieOnSurface();
        var path = Array.ConvertAll(Rows("path"), point => new Vector3(point[0], point[1]));
        var (widths, pieces, color, first) = (Rows("w"), Pieces("seg", 8, 4), palette.Find(Value("col")![0]), mesh.Count);
        var across = stitch is null ? 2 : 1;
        for (var i = 0; i <= pieces; i++)
        {
            var t = i / (float)pieces;
            var (point, way) = (Along(path, t), Along(path, MathF.Min(1, t + .02f)) - Along(path, MathF.Max(0, t - .02f)));
            var side = new Vector3(-way.Y, way.X).Normalized * Along(widths, t, 0);
            AddFlat(point.X + side.X, point.Y + side.Y, color);
            if (across == 2)
                AddFlat(point.X, point.Y, color, 1.15f);
            AddFlat(point.X - side.X, point.Y - side.Y, color);
        }
        for (var i = 0; i < pieces; i++)
            for (var a = first + i * (across + 1); a < first + i * (across + 1) + across; a++)
                mesh.Quad(a, a + 1, a + across + 2, a + across + 1);
        var middle = Along(path, .5f);
        CloseFlat(middle.X, middle.Y);
    }
}
