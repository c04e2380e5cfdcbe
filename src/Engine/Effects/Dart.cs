namespace Engine;

/// <summary>
/// A thing of its own kind that a figure throws at somebody: a sword, a feather, a drop. A bright streak joins it with the hand that it has left, so that every
/// single picture tells who has thrown it at whom, and it bursts where it lands.
/// </summary>
public sealed class Dart : Renderer
{
    /// <summary>For how many real seconds it flies, the streak follows it into its aim, and its burst is seen.</summary>
    public const float Flight = .3f;
    const float Following = .1f, Bursting = .17f;

    static readonly int hand = Skeleton.Figure.Find("wpR");

    Figure? figure;
    Place? aim;
    Vector3 beside, bend;
    double thrownAt = double.NegativeInfinity;

    /// <summary>What it throws, and the look that has chosen that.</summary>
    Sprite? thing;
    Look? look;

    Sprite? Thing
    {
        get
        {
            if (look != figure!.Look)
                (look, thing) = (figure.Look, Sprite.Find($"effect-{figure.Look!.Text("throws")}"));
            return thing;
        }
    }

    float Age => (float)(Time.RealNow - thrownAt);
    float Size => figure!.Look!.Height * MathF.Abs(Place.WorldScale.Y);

    /// <summary>The hand that throws.</summary>
    public Vector3 Hand => Place.ToWorld(figure!.NodeAt(hand).Position);

    /// <param name="aim">The part of the other's body at which it flies.</param>
    /// <param name="beside">The way from there to where it meets his outline.</param>
    /// <param name="bend">How far the middle of its way lies beside the straight one.</param>
    public void Throw(Place aim, Vector3 beside, Vector3 bend) => (this.aim, this.beside, this.bend, thrownAt) = (aim, beside, bend, Time.RealNow);

    /// <summary>Takes it out of the picture.</summary>
    public void Recall() => thrownAt = double.NegativeInfinity;

    /// <summary>Where it is after a share of its way.</summary>
    public static Vector3 On(Vector3 from, Vector3 to, Vector3 bend, float share) => Maths.Blend(from, to, share) + bend * (4 * share * (1 - share));

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    internal override (Vector3 Center, float Radius) Bounds => aim && aim!.Object.ActiveInTree && Age < Flight + Bursting
        ? ((Place.Position + aim.Position) / 2, Vector3.Distance(Place.Position, aim.Position) + bend.Length + Size) : (Place.Position, float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        const float burst = .62f, springing = .05f, least = .5f;
        var color = figure!.StrokeColor.WithAlpha(Particles.Opacity);
        var (from, to) = (Hand, aim!.Position + beside);
        var flown = Age / Flight;
        DrawStreak(batch, camera, color, from, to, MathF.Min(flown, 1));
        if (flown < 1)
        {
            const float large = .48f;
            var slender = Thing is { Size: var size } ? size.X / size.Y : 1;
            DrawThing(Thing, On(from, to, bend, flown), On(from, to, bend, flown + .01f) - On(from, to, bend, flown - .01f),
                new Vector2(slender, 1) * (large * Size / MathF.Pow(slender, .25f))); // What is round looks larger.
        }
        else
            DrawThing(Sprite.Find("effect-strike"), to, to - from,
                Vector2.One * (burst * Size * Maths.Blend(least, 1, MathF.Min((Age - Flight) / springing, 1))));

        void DrawThing(Sprite? sprite, Vector3 at, Vector3 way, Vector2 size)
        {
            var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, isSolid: true);
            quads.Add(Stance.Flying, at, 0, way, Quaternion.Identity, 0, size, sprite ? sprite!.UV : new(0, 0, 1, 1), color);
            quads.Draw(batch, this);
        }
    }

    /// <summary>Draws the way behind it, which grows from the hand to the thing.</summary>
    void DrawStreak(Batch batch, Camera camera, Color color, Vector3 from, Vector3 to, float head)
    {
        const int parts = 12;
        const float broad = .1f;
        var tail = Maths.Clamp01((Age - Flight) / Following);
        if (tail >= head)
            return;
        var quads = new EffectQuads(camera, Sprite.Find("effect-trail"), glowsOnly: false, parts, isSolid: true);
        var (last, side) = (On(from, to, bend, tail), Vector3.Zero);
        for (var i = 1; i <= parts; i++)
        {
            var next = On(from, to, bend, Maths.Blend(tail, head, i / (float)parts));
            var broader = quads.Side(next, next - last) * (broad * Size * MathF.Sqrt(i / (float)parts));
            quads.AddBand(last, next, side, broader, (i - 1f) / parts, i / (float)parts, Faded(i - 1), Faded(i));
            (last, side) = (next, broader);
        }
        quads.Draw(batch, this);

        Color Faded(int part) => color.WithAlpha(color.A * part / parts);
    }
}
