namespace Engine;

/// <summary>
/// The light of a blow, which leads from who strikes to whom he strikes and grows on its way. Its shape is that of the weapon's blows and its colour
/// the figure's own. It is computed from the clip time alone.
/// </summary>
public sealed class BlowWave : Renderer
{
    const int Steps = 16, Rows = 2;

    /// <summary>How long it takes to run into who is struck, in seconds of the clip. One that shines for all can be looked at.</summary>
    float Landing => Share >= 1 ? .3f : .14f;

    /// <summary>Its least length for a figure of height 1. Who stands close to his foe draws it from behind himself.</summary>
    const float Shortest = 1.15f;

    /// <summary>The height of a level blow and of one that rises from the ground.</summary>
    const float High = .55f, Low = .2f;

    /// <summary>The greatest share of the usual breadth.</summary>
    const float Widest = 1.3f;

    /// <summary>From how far away a figure of height 1 strikes a giant over the heads of others.</summary>
    const float Far = 2;

    static readonly int hand = Skeleton.Figure.Find("wpR");

    Figure? figure;

    /// <summary>The body that the figure strikes.</summary>
    public Place? Target { get; private set; }

    /// <summary>How broad it is, as a share of the whole. Among many fighters only few blows may shine; the others are also pale.</summary>
    public float Share { get; private set; } = 1;

    /// <summary>The ways in which a figure's blows take turns, so that a chain of them isn't the same light again and again.</summary>
    enum Way { Level, Sweep, Thrust, Rising }

    int blows;

    Way Present => (Way)(blows & 3);

    /// <summary>For how many real seconds it is shown whole, however the figure's clip goes on, and until when.</summary>
    float stays;
    double staysUntil;
    Vector3 flank;

    /// <summary>Gives it to the figure's next swing, unless that of the last one still stays.</summary>
    /// <param name="share">0 for a blow without any light.</param>
    public void Begin(Place? target, float share)
    {
        if (Time.RealNow < staysUntil)
            return;
        (Target, Share, stays) = (target, share, 0);
        if (share > 0)
            blows++;
    }

    /// <summary>
    /// Shows it at once and for a while as a bold stroke of the weapon's own shape, with a burst behind who is struck. It joins both however far apart they
    /// are, so that only one at a time may do so.
    /// </summary>
    /// <param name="flank">The way from the middle of a giant to the side at which it meets him, because his body would hide what is behind it.</param>
    public void Stay(Place? target, float seconds, Vector3 flank = default)
    {
        if (Share == 0)
            blows++; // Its swing has shown none yet.
        (Target, Share, stays, staysUntil, this.flank) = (target, 1, seconds, Time.RealNow + seconds, flank);
    }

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
        var size = figure!.Look!.Height * MathF.Abs(Place.WorldScale.Y);
        var from = figure.Standing + Vector3.Up * ((Present == Way.Rising ? Low : High) * size);
        var end = Target!.Position + (stays > 0 ? flank : default);
        var isThrown = stays > 0 && flank != default && Vector3.Distance(from, end) > Far * size;
        if (isThrown)
            from = figure.Place.ToWorld(figure.NodeAt(hand).Position);
        var (stroke, burst) = BrushOf(figure.Look, isOther: Present is Way.Sweep or Way.Rising);
        var color = (figure.Strokes ?? figure.Look.Color("stroke", figure.StrokeColor, 1)).WithAlpha(Opacity);
        var bursts = stays > 0 ? flown : Share >= 1 ? MathF.Sqrt(landed) : 0;
        if (bursts > 0)
            DrawBurst(batch, camera, Sprite.Find(burst), end, end - from, size, bursts, color.WithAlpha(color.A * (1 - landed * landed)));
        var second = figure.Strokes is { } ? color : figure.Look.Color("stroke2", Maths.Blend(color, Color.White, .6f), 1).WithAlpha(color.A);
        foreach (var line in lines[(int)Present])
            DrawStroke(batch, camera, Sprite.Find(stroke), from, end, size, isThrown, flown, landed, line.IsSecond ? second : color, line);
    }

    /// <summary>One of the strokes of a blow.</summary>
    /// <param name="Breadth">As a share of the usual one.</param>
    /// <param name="Bow">How far it bows below a straight way, as a share of that.</param>
    /// <param name="Sweep">How far it bows over the ground towards the viewer, for a figure of height 1.</param>
    /// <param name="Aside">How far it lies below the middle of the blow, for a figure of height 1.</param>
    /// <param name="IsSecond">Whether it has the figure's second colour.</param>
    /// <param name="IsMirrored">Whether its drawing is upside down.</param>
    readonly record struct Line(float Breadth, float Bow, float Sweep = 0, float Aside = 0, bool IsSecond = false, bool IsMirrored = false);

    /// <summary>The strokes of each <see cref="Way"/>, the hindmost first.</summary>
    static readonly Line[][] lines =
    [
        [new(1, .16f)],
        [new(.7f, 0, 1.15f, .12f, IsSecond: true, IsMirrored: true), new(.95f, 0, .8f, IsMirrored: true)],
        [new(.32f, 0, Aside: -.2f, IsSecond: true), new(.32f, 0, Aside: .24f, IsSecond: true), new(.6f, 0)],
        [new(.6f, .1f, Aside: .14f, IsSecond: true), new(.85f, .2f, IsMirrored: true)],
    ];

    /// <summary>The drawing of a figure's strokes, which lead to the right, and that of what they throw up, which flies upwards.</summary>
    /// <param name="isOther">Whether it is the other one of the two that take turns.</param>
    static (string Stroke, string Burst) BrushOf(Look look, bool isOther)
    {
        var stroke = look.Text("stroke") ?? (look.Text("wp"), look.Hold) switch
        {
            ("wheel", _) => "rings",
            ("claws", _) => "claws",
            ("staff" or "khakkhara" or "conch" or "ladle", _) or (_, "heavy") => "smash",
            (_, "pole") => "thrust",
            (_, "blade") => "slash",
            _ => "spell",
        };
        if (isOther)
            stroke = look.Text("stroke2") ?? stroke switch
            {
                "slash" => "thrust",
                "smash" => "broad",
                "spell" => "gust",
                _ => "slash",
            };
        var burst = stroke switch
        {
            "wave" or "splash" => "water",
            "broad" or "beads" or "thrust" or "smash" => "sparks",
            "gust" or "spell" => "petals",
            "feather" or "rings" => "flames",
            "stones" or "ice" => stroke,
            _ => "ink",
        };
        return ("effect-stroke-" + stroke, "effect-burst-" + burst);
    }

    /// <summary>
    /// Draws what the blow throws up behind who is struck, whose body stays free. From the side of a giant it shoots outwards, and only its small core lies
    /// on him.
    /// </summary>
    void DrawBurst(Batch batch, Camera camera, Sprite? sprite, Vector3 at, Vector3 way, float size, float grown, Color color)
    {
        const float broad = 2.1f, small = .45f, room = .75f, behind = .9f, ahead = .12f, core = .4f, rising = .6f;
        var isGiant = stays > 0 && flank != Vector3.Zero;
        var width = broad * size * Maths.Blend(small, 1, grown);
        var picture = sprite ? sprite.UV : new(0, 0, 1, 1);
        way = isGiant ? (flank.Normalized + Vector3.Up * rising).Normalized : way.Normalized;
        var quads = new EffectQuads(camera, sprite, glowsOnly: false, 2, leads: true);
        quads.Add(Stance.Flying, at + way * (ahead * width), -room * width - behind * size - (isGiant ? flank.Length : 0), way, Quaternion.Identity, 0,
            Vector2.One * width, picture, color);
        if (isGiant)
            quads.Add(Stance.Flying, at, flank.Length, way, Quaternion.Identity, 0, Vector2.One * (core * width), picture, color);
        quads.Draw(batch, this);
    }

    /// <summary>
    /// Draws a stroke along a bow that passes below faces, as the viewer sees them, or from the hand over the heads of those between a giant and who strikes him
    /// from afar. Over a long way only its tail is stretched.
    /// </summary>
    void DrawStroke(Batch batch, Camera camera, Sprite? sprite, Vector3 from, Vector3 end, float size, bool isThrown, float flown, float landed, Color color, in Line line)
    {
        const float broad = 1.3f, arm = .25f, before = .2f, tail = .35f, least = .6f, behind = .45f, overHeads = .24f;
        var quads = new EffectQuads(camera, sprite, glowsOnly: false, Steps * Rows, leads: stays > 0);
        var ahead = (end - from).Normalized;
        var length = MathF.Max(Vector3.Distance(from, end) - (arm + before) * size, Shortest * size);
        // One that stays runs on from the weapon through who is struck close by.
        var start = stays > 0 && flank == default ? from + ahead * (arm * size) : end - ahead * (length + before * size);
        var half = broad * MathF.Min(Share, Widest) * size / 2;
        var painted = 2 * half * (sprite ? sprite.Size.X / sprite.Size.Y : 1);
        half *= MathF.Min(1, length / (least * painted)) * line.Breadth;
        var below = quads.Side(start, ahead);
        if (Vector3.Dot(below, camera.Place.Up) > 0)
            below = -below;
        start += below * (line.Aside * size);
        var away = (camera.Place.Forward with { Y = 0 }).Normalized * (stays > 0 && !isThrown ? behind * size : 0); // It begins behind the legs of who strikes.
        var bow = isThrown ? Vector3.Up * (overHeads * length)
            : below * (line.Bow * length) - (camera.Place.Forward with { Y = 0 }).Normalized * (line.Sweep * size);
        var (last, lastSide, lastColor) = (Vector3.Zero, Vector3.Zero, default(Color32));
        for (var step = 0; step <= Steps; step++)
        {
            var part = (float)step / Steps;
            var along = length > painted ? (part * painted + (length - painted) * MathF.Min(1, part / tail)) / length : part;
            along *= flown;
            var (sin, cos) = MathF.SinCos(MathF.PI * along);
            var at = start + ahead * (length * along) + bow * sin + away * (1 - part);
            var side = quads.Side(at, ahead * length + bow * (MathF.PI * cos)) * half;
            if (Vector3.Dot(side, below) > 0 != line.IsMirrored)
                side = -side;
            var tone = (Color32)color.WithAlpha(color.A * Maths.Clamp01(1 + part - 2 * landed)); // It dries from where it began.
            if (step > 0)
                quads.AddBand(last, at, lastSide, side, (step - 1f) / Steps, part, lastColor, tone, Rows);
            (last, lastSide, lastColor) = (at, side, tone);
        }
        quads.Draw(batch, this);
    }
}
