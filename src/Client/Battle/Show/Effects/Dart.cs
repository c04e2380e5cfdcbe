namespace Game;

/// <summary>
/// A thing of its own kind that a fighter throws at somebody: a sword, a feather, a drop. A bright streak joins it with the hand that it has left, so that every
/// single picture tells who has thrown it at whom. Where it touches him it is gone at once, so that nothing there draws the eyes.
/// </summary>
public sealed class Dart : DrawnEffect
{
    static readonly int hand = Skeleton.Figure.Find("wpR");

    Figure figure = null!;

    /// <summary>Where it flies, and which share of its way is over. Null while he throws nothing.</summary>
    internal (Vector3 To, float Share)? Flight { get; set; }

    float Size => figure.Look!.Height * MathF.Abs(Place.WorldScale.Y);
    Vector3 Hand => Place.ToWorld(figure.NodeAt(hand).Position);

    protected override void OnCreated() => figure = Object.Get<Figure>()!;

    protected override (Vector3 Center, float Radius)? Extent =>
        Flight is var (to, share) ? (Place.Position, Vector3.Distance(Place.Position, to) * Math.Max(1, share) + Size) : null;

    protected override void Draw(Camera camera)
    {
        const float large = .6f, broad = .08f;
        var (from, (to, share)) = (Hand, Flight!.Value);
        var (way, color) = (to - from, figure.StrokeColor.WithAlpha(Particles.Opacity));
        DrawStreak(camera, from, from + way * share, broad * Size, color);
        var sprite = Sprite.Find(figure.Look!.Thrown);
        var slender = sprite ? sprite!.Size.X / sprite.Size.Y : 1;
        var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, leads: true, isSolid: true);
        quads.Add(Stance.Flying, from + way * share, 0, way, Quaternion.Identity, 0,
            new Vector2(slender, 1) * (large * Size / MathF.Pow(slender, .25f)), sprite ? sprite!.UV : new(0, 0, 1, 1), color);
        Add(quads);
    }

    /// <summary>Draws the streak, which grows from a point in his hand to its full breadth.</summary>
    void DrawStreak(Camera camera, Vector3 from, Vector3 to, float broad, Color color)
    {
        const int parts = 12;
        var quads = new EffectQuads(camera, Sprite.Find("effect-trail"), glowsOnly: false, parts, leads: true, isSolid: true);
        var (last, side) = (from, Vector3.Zero);
        for (var i = 1; i <= parts; i++)
        {
            var next = Maths.Blend(from, to, i / (float)parts);
            var broader = quads.Side(next, next - last) * (broad * MathF.Sqrt(i / (float)parts));
            quads.AddBand(last, next, side, broader, (i - 1f) / parts, i / (float)parts, Faded(i - 1), Faded(i));
            (last, side) = (next, broader);
        }
        Add(quads);

        Color Faded(int part) => color.WithAlpha(color.A * part / parts);
    }
}
