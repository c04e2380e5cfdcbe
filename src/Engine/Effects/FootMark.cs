namespace Engine;

/// <summary>
/// Draws a dark spot under the figure on its object, with a ring in the colour of its side or of its aura. Who is lit stands in a pool of light instead.
/// </summary>
public sealed class FootMark : Renderer
{
    const float SpotSize = .9f, RingSize = 1.08f, SideRingSize = 1.19f, PoolSize = 3;

    static readonly Color dark = new(.12f, .1f, .22f, .38f), pool = new(1, .9f, .62f);

    Figure? figure;

    /// <summary>Reading a look's colour allocates, so it is read once.</summary>
    (Look? Look, Color Color) aura;

    /// <summary>The colour of a fighter's side. It tints the spot too and hides the aura's.</summary>
    public Color? Side { get; set; }

    /// <summary>How much more ground than one who stands he covers.</summary>
    public float Breadth { get; set; } = 1;

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    internal override (Vector3 Center, float Radius) Bounds => (Place.Position, PoolSize * Breadth * MathF.Abs(Place.WorldScale.Y));

    internal override void Draw(Batch batch, Camera camera)
    {
        const float mostFallen = .15f;
        if (!figure || !figure.Look)
            return;
        // On far land, which falls away from the viewer, no mark could lie flat.
        var fallen = camera.Orthographic ? 0 : Land.Fallen(figure.Standing, camera.Place.Position, Lighting.Crest);
        if (fallen >= mostFallen)
            return;
        if (Side is { } side)
        {
            var seen = 1 - fallen / mostFallen;
            var lit = Maths.Clamp01((figure.Brightness - 1) * 9) * side.A * seen;
            if (lit > 0)
                Draw("effect-glow", PoolSize, pool.WithAlpha(.6f * lit), glows: true);
            Draw("effect-shade", SideRingSize, (side * .45f).WithAlpha(.7f * side.A * seen * (1 - .7f * lit)));
            Draw("effect-ring", SideRingSize, side.WithAlpha(side.A * seen));
            return;
        }
        Draw("effect-shade", SpotSize * Breadth, dark);
        if (aura.Look != figure.Look)
            aura = (figure.Look, figure.Look.Color("aura", Color.White).WithAlpha(.9f));
        if (figure.Look.Has("aura"))
            Draw("effect-ring", RingSize, aura.Color);

        void Draw(string name, float size, Color color, bool glows = false)
        {
            var sprite = Sprite.Find(name);
            var quads = new EffectQuads(camera, sprite, glows, 1);
            size *= MathF.Abs(Place.WorldScale.Y);
            quads.Add(Stance.Lying, figure.Standing - Vector3.Up * fallen, 0, default, Quaternion.Identity, 0, new(size, size), sprite ? sprite.UV : default, color);
            quads.Draw(batch, this);
        }
    }
}
