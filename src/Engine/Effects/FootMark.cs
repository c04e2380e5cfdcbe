namespace Engine;

/// <summary>
/// Ties a figure to the ground: a dark spot under it and under each foot, with a ring in the colour of its side or of its aura round both. They stay on
/// the ground while the figure leaps, so that one sees how high.
/// </summary>
public sealed class FootMark : Renderer
{
    const float SpotSize = .9f, RingSize = 1.08f, SideSpotSize = 1.1f, SideRingSize = 1.32f;

    static readonly Color dark = new(.12f, .1f, .22f, .38f), contact = new(.07f, .05f, .13f, .75f);

    Figure? figure;

    /// <summary>Reading a look's colour allocates, so it is read once.</summary>
    (Look? Look, Color Color) aura;

    /// <summary>The colour of a fighter's side. It tints the spot too and hides the aura's.</summary>
    public Color? Side { get; set; }

    /// <summary>How much more ground than one who stands he covers.</summary>
    public float Breadth { get; set; } = 1;

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    /// <summary>Whatever else is translucent lies or flies above it.</summary>
    internal override int Queue => Material.FirstTransparent - 1;

    internal override (Vector3 Center, float Radius) Bounds => (Place.Position, SideRingSize * Breadth * MathF.Abs(Place.WorldScale.Y));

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
            var middle = OnGround(figure.BetweenFeet);
            var strength = side.A * seen;
            Draw("effect-shade", SideSpotSize, (side * .4f).WithAlpha(.7f * strength), middle);
            Draw("effect-ring", SideRingSize, side.WithAlpha(strength), middle);
            DarkenUnderFeet(strength);
            return;
        }
        Draw("effect-shade", SpotSize * Breadth, dark, figure.Standing);
        if (aura.Look != figure.Look)
            aura = (figure.Look, figure.Look.Color("aura", Color.White).WithAlpha(.9f));
        if (figure.Look.Has("aura"))
            Draw("effect-ring", RingSize, aura.Color, figure.Standing);

        // Both feet darken the ground where they stand, and a body in the air does so below it, the less the higher it is.
        void DarkenUnderFeet(float strength)
        {
            const float sole = .36f, body = .75f, aloft = .3f, highest = 3;
            var flies = 1f;
            for (var side = 0; side < 2; side++)
            {
                var (at, height) = figure.FootAt(side);
                var near = 1 - Maths.Clamp01((height + MathF.Max(0, figure.Place.Position.Y)) / aloft);
                flies = MathF.Min(flies, 1 - near);
                if (near > 0)
                    Draw("effect-shade", sole, contact.WithAlpha(contact.A * strength * near), OnGround(at));
            }
            if (flies > 0)
                Draw("effect-shade", body, contact.WithAlpha(contact.A * strength * flies * (1 - .6f * Maths.Clamp01(figure.Place.Position.Y / highest))), OnGround(figure.BetweenFeet));
        }

        void Draw(string name, float size, Color color, Vector3 at)
        {
            var sprite = Sprite.Find(name);
            var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1);
            size *= MathF.Abs(Place.WorldScale.Y);
            quads.Add(Stance.Lying, at - Vector3.Up * fallen, 0, default, Quaternion.Identity, 0, new(size, size), sprite ? sprite.UV : default, color);
            quads.Draw(batch, this);
        }
    }

    /// <summary>Fights take place on the height 0.</summary>
    static Vector3 OnGround(Vector3 at) => at with { Y = MathF.Min(at.Y, 0) };
}
