namespace Engine;

/// <summary>
/// The stroke that leads from a swung weapon to whom it strikes, in the colour of the figure's strokes: thin at the weapon, thick where it lands. It
/// is computed from the clip time alone.
/// </summary>
public sealed class BlowWave : Renderer
{
    const int Steps = 12, Rows = 6;

    /// <summary>How long it takes to run into who is struck, in seconds of the clip.</summary>
    const float Landing = .16f;

    /// <summary>The greatest length, beyond which the stroke flies, and how far it stays before the middle of who is struck; for a figure of height 1.</summary>
    const float Longest = 2.6f, Before = .25f;

    /// <summary>How far it curves upwards, as a share of its way, and the share of its length at which it is thickest.</summary>
    const float Bow = .1f, Thickest = .78f;

    Figure? figure;

    /// <summary>The body that the figure strikes.</summary>
    public Place? Target { get; set; }

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    /// <summary>
    /// How far it has come and how far it has run into who is struck, from 0 to 1. It shoots ahead and reaches him early, so that one sees whom the weapon
    /// strikes from afar.
    /// </summary>
    (float Flown, float Landed) State
    {
        get
        {
            if (!Target || !figure || figure.Pose.Clip is not { Trail: var (start, _), Events: [var hit, ..] })
                return (0, 1);
            var now = figure.Pose.Time;
            var left = 1 - Maths.Clamp01((now - start) / (hit.Time - start));
            return (1 - left * left, Maths.Clamp01((now - hit.Time) / Landing));
        }
    }

    internal override (Vector3 Center, float Radius) Bounds => State is { Flown: > 0, Landed: < 1 }
        ? ((figure!.Standing + Target!.Position) / 2, Vector3.Distance(figure.Standing, Target.Position) + Place.WorldScale.Y) : (Place.Position, float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        var (flown, landed) = State;
        var look = figure!.Look!;
        var size = look.Height * MathF.Abs(Place.WorldScale.Y);
        // Half the width, and how many strokes lie side by side.
        var (width, count) = look switch
        {
            _ when look.Text("wp") == "claws" => (.07f, 3),
            { Hold: "blade" } => (.19f, 1),
            { Hold: "heavy" } => (.26f, 1),
            _ => (.16f, 1),
        };
        var from = Place.LocalToWorld.Point(figure.NodeAt(figure.Pose.Skeleton.Find("wpR")).Position);
        var way = Target!.Position - from;
        var ahead = way.Normalized;
        way -= ahead * MathF.Min(Before * size, way.Length / 2);
        var back = Maths.Blend(MathF.Max(0, flown - Longest * size / way.Length), 1, landed * landed);
        var color = figure.StrokeColor.WithAlpha((1 - landed * landed) * Particles.Opacity);

        var quads = new EffectQuads(camera, Sprite.Find("effect-trail"), glowsOnly: false, count * Steps * Rows);
        var across = quads.Side(from + way * flown, ahead) * size;
        for (var i = 0; i < count; i++)
        {
            var aside = across * ((i - (count - 1) / 2f) * width * 2.2f);
            var (lastAt, lastSide, lastColor) = (Vector3.Zero, Vector3.Zero, default(Color32));
            for (var step = 0; step <= Steps; step++)
            {
                var part = (float)step / Steps;
                var along = Maths.Blend(back, flown, part);
                var at = from + way * along + aside + Vector3.Up * (MathF.Sin(MathF.PI * along) * Bow * way.Length);
                var end = MathF.Max(0, (part - Thickest) / (1 - Thickest));
                var side = across * (width * (end > 0 ? MathF.Sqrt(1 - end * end) : part / Thickest));
                var tone = (Color32)color.WithAlpha(color.A * Maths.Step(0, .3f, part));
                if (step > 0)
                    quads.AddBand(lastAt, at, lastSide, side, (step - 1f) / Steps, part, lastColor, tone, Rows);
                (lastAt, lastSide, lastColor) = (at, side, tone);
            }
        }
        quads.Draw(batch, this);
    }
}
