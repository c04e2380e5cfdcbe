namespace Engine;

/// <summary>
/// The streak behind a swung weapon, in the colour of the figure's aura. It is computed from the clip time alone and keeps no history.
/// </summary>
public sealed class WeaponTrail : Renderer
{
    const int Steps = 18;

    /// <summary>The length of the trail in seconds, and how long it fades after the swing.</summary>
    const float Seconds = .2f, Fading = .1f;

    static readonly Color usual = new(.75f, .9f, 1);
    static readonly Pose past = new(Skeleton.Figure);

    Figure? figure;

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    /// <summary>The range of clip time that the trail covers now.</summary>
    (float From, float To) Span => figure && figure.Pose.Clip?.Trail is var (from, to) && figure.Pose.Time is var now && now < to + Fading
        ? (MathF.Max(from, now - Seconds), MathF.Min(now, to)) : default;

    internal override (Vector3 Center, float Radius) Bounds => Span is var (from, to) && from < to ? figure!.Bounds : (Place.Position, float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        var (from, to) = Span;
        var (pose, look) = (figure!.Pose, figure.Look!);
        var hand = pose.Skeleton.Find("wpR");
        var (low, high) = look.Hold == "pole" ? (.8f, 1.12f) : (.3f, .92f);
        var aura = look.Color("aura", usual);
        var left = Maths.Clamp01(1 - (pose.Time - to) / Fading);

        var toWorld = Place.LocalToWorld;
        var quads = new EffectQuads(camera, Sprite.Find("effect-edge"), glowsOnly: false, Steps);
        var (lastAt, lastSide, lastPart, lastColor) = (Vector3.Zero, Vector3.Zero, 0f, default(Color32));
        for (var i = 0; i <= Steps; i++)
        {
            var part = i / (float)Steps;
            past.Sample(pose.Clip!, Maths.Blend(from, to, part));
            var (position, rotation) = past.NodeAt(hand);
            var tip = toWorld.Point((position + rotation * new Vector3(0, 0, high)) * look.Height);
            var grip = toWorld.Point((position + rotation * new Vector3(0, 0, high + (low - high) * part)) * look.Height);
            var (at, side) = ((tip + grip) / 2, (tip - grip) / 2);
            var color = (Color32)aura.WithAlpha(left * Maths.Step(0, .6f, part));
            if (i > 0)
                quads.AddBand(lastAt, at, lastSide, side, lastPart, part, lastColor, color);
            (lastAt, lastSide, lastPart, lastColor) = (at, side, part, color);
        }
        quads.Draw(batch, this);
    }
}
