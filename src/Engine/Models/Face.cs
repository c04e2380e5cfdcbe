namespace Engine;

/// <summary>The face of one figure: passes smoothly from one expression to the next, blinks and looks around.</summary>
sealed class Face(Skeleton skeleton)
{
    static readonly Vector4 rest = new(1, 1, 0, 0);
    readonly Vector4[] shapes = new Vector4[skeleton.Features.Length];
    Vector2 gaze;

    /// <param name="lived">The figure's own time, which times its blinking.</param>
    /// <param name="watched">Where somebody is whom it watches, from -1 on its left and below to 1 on its right and above. It doesn't blink meanwhile.</param>
    /// <param name="seconds">0 changes the face at once.</param>
    /// <param name="mobility">How much eyes and brows take part. Those that are stern by nature would else close.</param>
    public void Show(FacialExpression wanted, float lived, Vector2? watched, float seconds, float mobility = 1)
    {
        const float speed = 24;
        var change = seconds > 0 ? Math.Min(1, speed * seconds) : 1;
        var blinks = wanted.Blinks && watched is null && Math.Min(Maths.Repeat(lived, 3.7f), Maths.Repeat(lived, 6.1f)) < .13f;
        var way = watched ?? new(Glance(lived), 0);
        gaze = (way - gaze).Length < .02f ? way : gaze + (way - gaze) * change;
        for (var i = 0; i < shapes.Length; i++)
        {
            var (from, to) = (shapes[i], wanted.Shapes[i]);
            if (to.Y > 0)
                to = Blend(rest, to, mobility);
            if (blinks && skeleton.Features[i].InBlink is { } height)
                to.Y = height;
            // What takes another's place does so at once, or a face between two expressions would have no eyes.
            if (to.Y < Lowest || from.Y < Lowest)
                shapes[i] = to;
            else if (from != to)
                shapes[i] = Near(from, to) ? to : Blend(from, to, change);
        }
    }

    static Vector4 Blend(Vector4 a, Vector4 b, float t) =>
        new(Maths.Blend(a.X, b.X, t), Maths.Blend(a.Y, b.Y, t), Maths.Blend(a.Z, b.Z, t), Maths.Blend(a.W, b.W, t));

    static bool Near(Vector4 a, Vector4 b) => MathF.Abs(a.X - b.X) + MathF.Abs(a.Y - b.Y) + MathF.Abs(a.W - b.W) < .01f && MathF.Abs(a.Z - b.Z) < .5f;

    /// <summary>While it waits, it looks aside now and then.</summary>
    static float Glance(float lived) => Maths.Repeat(lived, 7.3f) < 1.1f ? .7f : Maths.Repeat(lived, 9.7f) < .9f ? -.7f : 0;

    /// <summary>A feature that is lower than this is hidden, so that it never crosses the one that takes its place.</summary>
    const float Lowest = .5f;

    /// <summary>Writes three matrix rows for each feature.</summary>
    /// <param name="viewer">From how many degrees aside the head is seen.</param>
    public void Place(in Matrix head, Span<Vector4> rows, float viewer = 0)
    {
        for (var i = 0; i < shapes.Length; i++)
        {
            var (shape, feature) = (shapes[i], skeleton.Features[i]);
            var isAtRest = shape == rest && feature.Beyond(viewer) == 0 && (gaze == Vector2.Zero || !feature.Glances);
            var m = shape.Y < Lowest || feature.IsAway(viewer) ? default : isAtRest ? head : head * feature.At(shape, gaze, viewer);
            rows[i * 3] = new(m.M00, m.M01, m.M02, m.M03);
            rows[i * 3 + 1] = new(m.M10, m.M11, m.M12, m.M13);
            rows[i * 3 + 2] = new(m.M20, m.M21, m.M22, m.M23);
        }
    }
}
