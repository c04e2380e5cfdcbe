namespace Engine;

/// <summary>Something solid that shoots from afar to its place in a low arc. It is stretched over the whole way before its tail follows.</summary>
public sealed class Lance : Renderer
{
    /// <summary>The seconds after which its tip arrives, and those in which its tail then follows.</summary>
    public const float Flight = .2f;
    const float Following = .1f;

    const int Steps = 12;

    double since;

    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Breadth { get; set; } = .6f;

    /// <summary>Where it starts.</summary>
    public Vector3 From { get; set; }

    float Age => (float)(Time.Now - since);

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        since = Time.Now;
    }

    internal override (Vector3 Center, float Radius) Bounds => Age < Flight + Following
        ? ((From + Place.Position) / 2, Vector3.Distance(From, Place.Position)) : (Place.Position, float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        const float bow = .16f;
        var way = Place.Position - From;
        var (tip, tail) = (Maths.Clamp01(Age / Flight), Maths.Clamp01((Age - Flight) / Following));
        var quads = new EffectQuads(camera, Sprite, glowsOnly: false, Steps, isSolid: true);
        var (last, lastSide) = At(0);
        for (var step = 1; step <= Steps; step++)
        {
            var (at, side) = At((float)step / Steps);
            quads.AddBand(last, at, lastSide, side, (step - 1f) / Steps, (float)step / Steps, Color, Color);
            (last, lastSide) = (at, side);
        }
        quads.Draw(batch, this);

        (Vector3 At, Vector3 Side) At(float part)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * Maths.Blend(tail, tip, part));
            var rise = Vector3.Up * (bow * way.Length);
            var at = From + way * Maths.Blend(tail, tip, part) + rise * sin;
            return (at, Vector3.Cross((camera.Place.Position - at).Normalized, way + rise * (MathF.PI * cos)).Normalized * (Breadth * MathF.Abs(Place.WorldScale.Y) / 2));
        }
    }
}
