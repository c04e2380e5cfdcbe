namespace Engine;

/// <summary>
/// What flies from a swung weapon to whom it strikes, in the colour of the figure's strokes and the shape of its weapon's blows. On its way it is
/// only light. Before who is struck it becomes a crescent, which breaks when the blow lands. It is computed from the clip time alone.
/// </summary>
public sealed class BlowWave : Renderer
{
    const int Steps = 16, Rows = 8;

    /// <summary>How long it takes to break, in seconds, and how much broader it becomes meanwhile.</summary>
    const float Breaking = .14f, Spreading = .7f;

    /// <summary>The shares of the way on which the crescent appears. Farther from who is struck it would seem nobody's.</summary>
    const float Near = .75f, Whole = .95f;

    /// <summary>The share of the way that the light behind it covers.</summary>
    const float Tail = .7f;

    Figure? figure;

    /// <summary>The body that the figure strikes.</summary>
    public Place? Target { get; set; }

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    /// <summary>How far it has come and how far it has broken, from 0 to 1.</summary>
    (float Flown, float Broken) State
    {
        get
        {
            if (!Target || !figure || figure.Pose.Clip is not { Trail: var (start, _), Events: [var hit, ..] })
                return (0, 1);
            var now = figure.Pose.Time;
            return (Maths.Clamp01((now - start) / (hit.Time - start)), Maths.Clamp01((now - hit.Time) / Breaking));
        }
    }

    internal override (Vector3 Center, float Radius) Bounds => State is { Flown: > 0, Broken: < 1 }
        ? ((figure!.Standing + Target!.Position) / 2, Vector3.Distance(figure.Standing, Target.Position) + Place.WorldScale.Y) : (Place.Position, float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        var (flown, broken) = State;
        var look = figure!.Look!;
        var size = look.Height * MathF.Abs(Place.WorldScale.Y);
        var color = figure.StrokeColor.WithAlpha((1 - broken) * Particles.Opacity);
        // Half the angle of the crescent, its radius and its width, how many fly side by side, and how broad the light behind them is.
        var (arc, radius, width, count, tail) = look switch
        {
            _ when look.Text("wp") == "claws" => (22, 1.1f, .4f, 3, .16f),
            { Hold: "blade" } => (62, .8f, .6f, 1, .4f),
            { Hold: "heavy" } => (74, .9f, .8f, 1, .7f),
            { Hold: "pole" } => (60, .62f, .44f, 1, .15f),
            { Hold: "fan" } => (40, .7f, .6f, 2, .3f),
            _ => (80, .5f, .5f, 1, .5f),
        };
        var from = figure.Standing + Vector3.Up * (.6f * size);
        var way = Target!.Position - from;
        var ahead = way.Normalized;
        var tip = from + way * flown;
        size *= 1 + Spreading * broken;

        var quads = new EffectQuads(camera, Sprite.Find("effect-trail"), glowsOnly: false, count * Rows);
        var across = quads.Side(tip, ahead);
        for (var i = 0; i < count; i++)
        {
            var aside = across * ((i - (count - 1) / 2f) * radius * size * .5f);
            quads.AddBand(from + way * Maths.Blend(MathF.Max(0, flown - Tail), 1, broken) + aside, tip + aside, default, across * (tail / 2 * size), 0, 1, color.WithAlpha(0), color, Rows);
        }
        quads.Draw(batch, this);

        if (flown <= Near)
            return;
        color.A *= Maths.Step(Near, Whole, flown);
        quads = new EffectQuads(camera, Sprite.Find("effect-edge"), glowsOnly: false, count * Steps * Rows);
        for (var i = 0; i < count; i++)
        {
            var middle = tip + across * ((i - (count - 1) / 2f) * radius * size * .5f) - ahead * (radius * size);
            var (lastAt, lastSide) = (Vector3.Zero, Vector3.Zero);
            for (var step = 0; step <= Steps; step++)
            {
                var part = 2f * step / Steps - 1;
                var (sin, cos) = MathF.SinCos(part * arc * Maths.ToRadians);
                var outwards = ahead * cos + across * sin;
                var side = ahead * (width / 2 * size * (1 - part * part)); // Sides that met in the middle would tear a broad crescent into teeth.
                var at = middle + outwards * (radius * size) - side;
                if (step > 0)
                    quads.AddBand(lastAt, at, lastSide, side, (step - 1f) / Steps, (float)step / Steps, color, color, Rows);
                (lastAt, lastSide) = (at, side);
            }
        }
        quads.Draw(batch, this);
    }
}
