namespace Engine;

/// <summary>
/// The light of a blow, which leads from who strikes to whom he strikes and grows on its way. Its shape is that of the weapon's blows and its colour
/// the figure's own. It is computed from the clip time alone.
/// </summary>
public sealed class BlowWave : Renderer
{
    const int Steps = 16, Rows = 6;

    /// <summary>How long it takes to run into who is struck, in seconds of the clip. One that shines for all can be looked at.</summary>
    float Landing => Share >= 1 ? .3f : .14f;

    /// <summary>
    /// Its least and greatest length, and how far it stays before the middle of who is struck; for a figure of height 1. Who stands close to his foe draws
    /// it from behind himself.
    /// </summary>
    const float Shortest = 1.15f, Longest = 2.6f, Before = .12f;

    /// <summary>
    /// Over a longer way it would lie across the whole fight. There a small one flies, of this length and share of the usual breadth, and bursts to so many
    /// times its size.
    /// </summary>
    const float Flying = 1.1f, Slender = .7f, Burst = 1.9f;

    /// <summary>The height of a level blow and of one that rises from the ground, and how far before the middle of the body they begin.</summary>
    const float High = .55f, Low = .08f, Arm = .3f;

    /// <summary>The length with which it begins. One of none would have no direction.</summary>
    const float Least = .01f;

    Figure? figure;

    /// <summary>The body that the figure strikes.</summary>
    public Place? Target { get; private set; }

    /// <summary>How broad it is, as a share of the whole. Among many fighters only few blows may shine; the others are also pale.</summary>
    public float Share { get; private set; } = 1;

    /// <summary>Whether it rises from the ground, so that a chain of blows isn't the same light again and again.</summary>
    bool rises;

    /// <summary>For how many real seconds it is shown whole, however the figure's clip goes on, and until when.</summary>
    float stays;
    double staysUntil;
    float girth;

    /// <summary>Gives it to the figure's next swing, unless that of the last one still stays.</summary>
    /// <param name="share">0 for a blow without any light.</param>
    public void Begin(Place? target, float share)
    {
        if (Time.RealNow >= staysUntil)
            (Target, Share, stays, rises) = (target, share, 0, !rises);
    }

    /// <summary>
    /// Shows it at once and for a while as a bold stroke of the weapon's own shape, with a burst behind who is struck. It joins both however far apart they
    /// are, so that only one at a time may do so.
    /// </summary>
    /// <param name="girth">How far before the middle of a giant it bursts, who would hide what is behind him.</param>
    public void Stay(Place? target, float seconds, float girth = 0) =>
        (Target, Share, stays, staysUntil, this.girth) = (target, 1, seconds, Time.RealNow + seconds, girth);

    public void EndStay() => staysUntil = 0;

    float Opacity
    {
        get
        {
            const float small = .7f, pale = .7f;
            return Particles.Opacity * (Share < small ? pale * Particles.Crowd : 1);
        }
    }

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    /// <summary>
    /// How far it has come and how far it has run into who is struck, from 0 to 1. It shoots ahead and reaches him early, so that one sees whom the weapon
    /// strikes from afar.
    /// </summary>
    (float Flown, float Landed) State
    {
        get
        {
            const float flight = .12f, fading = .6f;
            if (stays > 0 && Target)
            {
                var passed = 1 - (float)(staysUntil - Time.RealNow) / stays;
                return passed < 1 ? (MathF.Min(1, (passed + flight) / (2 * flight)), Maths.Clamp01((passed - fading) / (1 - fading))) : (0, 1);
            }
            if (Share == 0 || !Target || !figure || figure.Pose.Clip is not { Trail: var (start, _), Events: [var hit, ..] })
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
        if (stays > 0)
        {
            DrawStroke(batch, camera, figure.Standing + Vector3.Up * (High * size), size, flown, landed);
            return;
        }
        var from = figure.Standing + Vector3.Up * ((rises ? Low : High) * size);
        var ahead = (Target!.Position - from).Normalized;
        var length = MathF.Max(Vector3.Distance(from, Target.Position) - (Arm + Before) * size, Shortest * size);
        from = Target.Position - ahead * (length + Before * size);
        var color = figure.StrokeColor.WithAlpha((1 - landed * landed) * Opacity);
        var flight = new Flight(camera, from, ahead * length, size, flown, landed, color);
        var flies = length > Longest * size;
        if (flies && look.Text("wp") != "wheel")
        {
            size *= Slender * Maths.Blend(1, Burst, landed);
            var tip = length * flown;
            var tail = MathF.Max(0, tip - Flying * size);
            flight = new(camera, from + ahead * tail, ahead * MathF.Max(tip - tail, Least), size, 1, 0, color);
        }
        switch (look.Text("wp"), look.Hold)
        {
            case ("wheel", _):
                DrawWheel(batch, flight);
                break;
            case ("claws", _):
                DrawCuts(batch, flight, width: .17f * Share, count: 3);
                break;
            case ("staff" or "khakkhara" or "conch" or "ladle", _) or (_, "heavy"):
                DrawShocks(batch, flight, Share * (look.Hold == "heavy" ? .62f : .5f));
                break;
            case (_, "pole"):
                DrawThrust(batch, flight, .24f * Share);
                break;
            default:
                if (flies)
                    DrawShocks(batch, flight, Share * .6f);
                else
                    DrawCuts(batch, flight, width: .55f * Share, count: 1);
                break;
        }
    }

    /// <param name="Way">From where the blow begins to where it lands.</param>
    /// <param name="Flown">The share of the way at which its tip is.</param>
    readonly record struct Flight(Camera Camera, Vector3 From, Vector3 Way, float Size, float Flown, float Landed, Color Color)
    {
        /// <summary>The direction across the way in which it passes below faces, as the viewer sees them.</summary>
        public Vector3 Below(in EffectQuads quads)
        {
            var across = quads.Side(From + Way / 2, Way.Normalized);
            return Vector3.Dot(across, Camera.Place.Up) > 0 ? -across : across;
        }
    }

    /// <summary>The drawing of a weapon's stroke, with its tip ahead, and its breadth for a figure of height 1.</summary>
    static (string Sprite, float Breadth) StrokeOf(Look look) => (look.Text("wp"), look.Hold) switch
    {
        ("wheel", _) => ("effect-stroke-ring", 1.5f),
        ("claws", _) => ("effect-stroke-claws", 1.5f),
        ("fan" or "feather" or "whisk" or "umbrella", _) => ("effect-stroke-fan", 2.1f),
        ("staff" or "khakkhara" or "conch" or "ladle", _) or (_, "heavy") => ("effect-stroke-smash", 1.9f),
        (_, "pole") => ("effect-stroke-thrust", .95f),
        (_, "blade") => ("effect-stroke-slash", 2.2f),
        _ => ("effect-stroke-spell", 1.15f),
    };

    /// <summary>Draws a burst that reaches out from behind who is struck, the weapon's stroke before him, and its way from who strikes.</summary>
    void DrawStroke(Batch batch, Camera camera, Vector3 from, float size, float flown, float landed)
    {
        const float burst = 2.9f, behind = -3.3f, lesser = 1.7f, high = .15f, growing = .45f, spin = 900;
        // How far before the middle of who is struck the stroke ends, how far before who strikes its way begins, and half its width at the end.
        const float before = .45f, arm = .3f, wide = .34f, least = .6f;
        var color = figure!.StrokeColor.WithAlpha((1 - landed * landed) * Particles.Opacity);
        var end = Target!.Position - (Target.Position - from).Normalized * girth;
        var way = end - from;
        var star = Sprite.Find("effect-impact");
        var quads = new EffectQuads(camera, star, glowsOnly: false, 1);
        quads.Add(default, end + Vector3.Up * (high * size), girth > 0 ? 0 : behind * size, default, Quaternion.Identity, 0,
            Vector2.One * ((girth > 0 ? lesser : burst) * size * Maths.Blend(growing, 1, flown)), star ? star.UV : new(0, 0, 1, 1), color);
        quads.Draw(batch, this);

        var (name, breadth) = StrokeOf(figure.Look!);
        var stroke = Sprite.Find(name);
        var shape = new Vector2(1, stroke ? stroke.Size.Y / stroke.Size.X : 1) * (breadth * size);
        shape *= Math.Clamp((way.Length - (arm + before) * size) / shape.Y, least, 1); // From near it would lie round who strikes.
        var tip = from + way * flown - way.Normalized * (before * size);
        var middle = tip - way.Normalized * (shape.Y / 2);
        var start = from + way.Normalized * (arm * size);
        if (Vector3.Dot(middle - start, way) > 0)
        {
            quads = new EffectQuads(camera, Sprite.Find("effect-stroke-way"), glowsOnly: false, Rows);
            quads.AddBand(start, middle, default, quads.Side(from, way.Normalized) * (wide * size), 0, 1, color, color, Rows);
            quads.Draw(batch, this);
        }
        quads = new EffectQuads(camera, stroke, glowsOnly: false, 1);
        quads.Add(Stance.Flying, middle, 0, way.Normalized, Quaternion.Identity, name == "effect-stroke-ring" ? (float)Time.RealNow * spin : 0, shape,
            stroke ? stroke.UV : new(0, 0, 1, 1), color);
        quads.Draw(batch, this);
    }

    /// <summary>Draws broad arcs that taper to both ends, with a sharp outer edge.</summary>
    void DrawCuts(Batch batch, in Flight flight, float width, int count)
    {
        const float bow = .12f, least = .32f, apart = .26f;
        var quads = new EffectQuads(flight.Camera, Sprite.Find("effect-edge"), glowsOnly: false, count * Steps * Rows);
        var across = flight.Below(quads);
        var deep = MathF.Max(bow * flight.Way.Length, least * flight.Size);
        var back = flight.Landed * flight.Landed;
        for (var i = 0; i < count; i++)
        {
            var aside = across * ((i - (count - 1) / 2f) * apart * flight.Size);
            var (lastAt, lastSide, lastColor) = (Vector3.Zero, Vector3.Zero, default(Color32));
            for (var step = 0; step <= Steps; step++)
            {
                var part = (float)step / Steps;
                var along = Maths.Blend(back, flight.Flown, part);
                var side = across * (width * flight.Size * MathF.Sin(MathF.PI * part * part));
                var at = flight.From + flight.Way * along + aside + across * (MathF.Sin(MathF.PI * along) * deep) - side;
                var tone = (Color32)flight.Color.WithAlpha(flight.Color.A * Maths.Step(0, .3f, part));
                if (step > 0)
                    quads.AddBand(lastAt, at, lastSide, side, (step - 1f) / Steps, part, lastColor, tone, Rows);
                (lastAt, lastSide, lastColor) = (at, side, tone);
            }
        }
        quads.Draw(batch, this);
    }

    /// <summary>Draws a straight shaft of light with a broad head.</summary>
    void DrawThrust(Batch batch, in Flight flight, float width)
    {
        const float head = .62f, barb = .7f, shaft = .36f;
        var quads = new EffectQuads(flight.Camera, Sprite.Find("effect-trail"), glowsOnly: false, 4 * Rows);
        var across = flight.Below(quads) * (width * flight.Size);
        var back = flight.Landed * flight.Landed;
        ReadOnlySpan<(float Part, float Width)> outline = [(0, 0), (head, shaft), (barb, 1), (1, 0)];
        for (var i = 1; i < outline.Length; i++)
        {
            var (start, end) = (outline[i - 1], outline[i]);
            quads.AddBand(At(start.Part, flight), At(end.Part, flight), across * start.Width, across * end.Width, start.Part, end.Part,
                Tone(start.Part, flight), Tone(end.Part, flight), Rows);
        }
        quads.Draw(batch, this);

        Vector3 At(float part, in Flight flight) => flight.From + flight.Way * Maths.Blend(back, flight.Flown, part);
        static Color32 Tone(float part, in Flight flight) => flight.Color.WithAlpha(flight.Color.A * Maths.Step(0, .4f, part));
    }

    /// <summary>Draws shocks that run through the air one behind the other, each larger than the last.</summary>
    void DrawShocks(Batch batch, in Flight flight, float radius)
    {
        const int count = 3, steps = 10, rows = 4;
        const float apart = .3f, smaller = .26f, arc = 68, thick = .5f, spreading = .35f;
        var quads = new EffectQuads(flight.Camera, Sprite.Find("effect-edge"), glowsOnly: false, count * steps * rows);
        var (ahead, across) = (flight.Way.Normalized, flight.Below(quads));
        for (var i = 0; i < count; i++)
        {
            var far = flight.Flown * flight.Way.Length - i * apart * flight.Size;
            if (far <= 0)
                break;
            var round = radius * (1 - i * smaller) * (1 + spreading * flight.Landed) * flight.Size;
            var middle = flight.From + ahead * (far - round);
            var color = (Color32)flight.Color.WithAlpha(flight.Color.A * (1 - i * smaller));
            var (lastAt, lastSide) = (Vector3.Zero, Vector3.Zero);
            for (var step = 0; step <= steps; step++)
            {
                var part = 2f * step / steps - 1;
                var (sin, cos) = MathF.SinCos(part * arc * Maths.ToRadians);
                var side = ahead * (thick / 2 * round * (1 - part * part));
                var at = middle + (ahead * cos + across * sin) * round - side;
                if (step > 0)
                    quads.AddBand(lastAt, at, lastSide, side, (step - 1f) / steps, (float)step / steps, color, color, rows);
                (lastAt, lastSide) = (at, side);
            }
        }
        quads.Draw(batch, this);
    }

    /// <summary>Draws a burning wheel that flies out, and returns to the hand in a bow.</summary>
    void DrawWheel(Batch batch, in Flight flight)
    {
        const float size = .85f, spin = 2400, bow = .3f, longest = .45f;
        var quads = new EffectQuads(flight.Camera, Sprite.Find("effect-trail"), glowsOnly: false, Steps);
        var across = flight.Below(quads);
        var color = flight.Color.WithAlpha(Opacity);
        // It is out at 1 and back at 2.
        var now = flight.Flown + flight.Landed;
        var tail = longest * MathF.Min(1, Longest * flight.Size / flight.Way.Length);
        var (last, lastSide, lastColor) = (Vector3.Zero, Vector3.Zero, default(Color32));
        for (var step = 0; step <= Steps; step++)
        {
            var part = (float)step / Steps;
            var at = At(MathF.Max(0, now - tail * (1 - part)), flight);
            var side = across * (size / 4 * Share * part * flight.Size);
            var tone = (Color32)color.WithAlpha(color.A * part);
            if (step > 0)
                quads.AddBand(last, at, lastSide, side, (step - 1f) / Steps, part, lastColor, tone);
            (last, lastSide, lastColor) = (at, side, tone);
        }
        quads.Draw(batch, this);

        var whirl = Sprite.Find("effect-whirl");
        quads = new EffectQuads(flight.Camera, whirl, glowsOnly: false, 1);
        quads.Add(default, last, 0, default, Quaternion.Identity, figure!.Pose.Time * spin, Vector2.One * (size * flight.Size), whirl ? whirl.UV : new(0, 0, 1, 1), color);
        quads.Draw(batch, this);

        Vector3 At(float when, in Flight flight)
        {
            var far = when <= 1 ? when : 2 - when;
            return flight.From + flight.Way * far + across * (MathF.Sin(MathF.PI * when) * bow * flight.Size);
        }
    }
}
