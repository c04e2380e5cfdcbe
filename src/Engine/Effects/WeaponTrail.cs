namespace Engine;

/// <summary>
/// The stroke of a swung weapon, in the colour of the figure's strokes: a short crescent along the last of its tip's path. It is computed from the
/// clip time alone and keeps no history.
/// </summary>
public sealed class WeaponTrail : Renderer
{
    const int Steps = 24, Rows = 6;

    /// <summary>The length of the trail in seconds, and how long it fades after the swing.</summary>
    const float Seconds = .14f, Fading = .08f;

    /// <summary>
    /// The crescent's width and greatest length in parts of the blade. A longer one would lie round the whole body and no longer belong to the weapon.
    /// </summary>
    const float Width = .6f, Longest = 1.6f;

    const float Strength = .7f;

    static readonly Pose past = new(Skeleton.Figure);
    static readonly Vector3[] tips = new Vector3[Steps + 1], blades = new Vector3[Steps + 1];

    /// <summary>How far the tip has come at each step. Weapons rest after a blow, so time doesn't tell.</summary>
    static readonly float[] ways = new float[Steps + 1];

    /// <summary>Lets a fist move the air as far as a blade.</summary>
    public bool IsGreat;

    Figure? figure;

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    /// <summary>The range of clip time that the trail covers now.</summary>
    (float From, float To) Span => figure && figure.Pose.Clip?.Trail is var (from, to) && figure.Pose.Time is var now && now < to + Fading
        ? (MathF.Max(from, now - Seconds), MathF.Min(now, to)) : default;

    internal override (Vector3 Center, float Radius) Bounds => Span is var (from, to) && from < to ? figure!.Bounds : (Place.Position, float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        FollowTip();
        var length = ways[Steps];
        if (length <= 0)
            return;
        var left = Maths.Clamp01(1 - (figure!.Pose.Time - Span.To) / Fading);
        var width = Width * MathF.Min(1, length / (2 * blades[Steps].Length));
        var hidden = MathF.Max(0, length - Longest * blades[Steps].Length);

        var quads = new EffectQuads(camera, Sprite.Find("effect-edge"), glowsOnly: false, Steps * Rows);
        var (lastAt, lastSide, lastPart, lastColor) = (Vector3.Zero, Vector3.Zero, 0f, default(Color32));
        for (var i = 0; i <= Steps; i++)
        {
            var part = MathF.Max(0, ways[i] - hidden) / (length - hidden);
            var side = blades[i] * (width / 2 * MathF.Sin(MathF.PI * part * MathF.Sqrt(part))); // Both ends are points; the broadest place follows the weapon.
            var at = tips[i] - side;
            var color = (Color32)figure.StrokeColor.WithAlpha(left * Strength * Maths.Step(0, .4f, part) * Particles.Opacity);
            if (i > 0)
                quads.AddBand(lastAt, at, lastSide, side, lastPart, part, lastColor, color, Rows);
            (lastAt, lastSide, lastPart, lastColor) = (at, side, part, color);
        }
        quads.Draw(batch, this);
    }

    void FollowTip()
    {
        var (from, to) = Span;
        var (pose, look) = (figure!.Pose, figure.Look!);
        var hand = pose.Skeleton.Find("wpR");
        var (low, high) = IsGreat && figure.Edge.Far < Figure.Sword.Far ? Figure.Sword : figure.Edge;
        var toWorld = Place.LocalToWorld;
        for (var i = 0; i <= Steps; i++)
        {
            figure.Recall(past, Maths.Blend(from, to, i / (float)Steps));
            var (position, rotation) = figure.NodeIn(past, hand);
            tips[i] = toWorld.Point((position + rotation * new Vector3(0, 0, high)) * look.Height);
            blades[i] = toWorld.Direction(rotation * new Vector3(0, 0, high - low) * look.Height);
            ways[i] = i == 0 ? 0 : ways[i - 1] + Vector3.Distance(tips[i - 1], tips[i]);
        }
    }
}
