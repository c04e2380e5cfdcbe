namespace Engine;

/// <summary>How the great things of a skill come over somebody.</summary>
public enum FinaleManner
{
    /// <summary>They fall from the sky and stay in the ground.</summary>
    Falls,

    /// <summary>They roll over him from the caster's side, and run off beyond him.</summary>
    Rolls,

    /// <summary>They close round him like a wall, and burst.</summary>
    Closes,

    /// <summary>They grow out of the ground.</summary>
    Erupts,

    /// <summary>They swoop down from the caster's side and rise again beyond him.</summary>
    Dives,

    /// <summary>They cut through one another behind him, and fly on.</summary>
    Crosses,

    /// <summary>They open behind a friend like a crown.</summary>
    Crowns,
}

/// <summary>
/// Great things that a skill brings over somebody at its end. They are largest behind and beside him, as the viewer sees him, and low before him, so that his face
/// stays free.
/// </summary>
public sealed class Finale : GreatThings
{
    /// <summary>The seconds after which they strike.</summary>
    public const float Flight = .3f;

    /// <summary>How long they stay then, and how long they take to go.</summary>
    const float Staying = .6f, Going = .3f;

    double since;

    public FinaleManner Manner { get; set; } = FinaleManner.Crosses;

    /// <summary>From where they come.</summary>
    public Vector3 From { get; set; }

    /// <summary>The only moment that it shows, in seconds from its beginning.</summary>
    public float? Moment { get; set; }

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        since = Time.Now;
    }

    internal override (Vector3 Center, float Radius) Bounds => (Place.Position, Mesh is null ? float.NegativeInfinity : Size * 4);

    private protected override void DrawPieces(ModelMesh mesh, in View view)
    {
        const float lit = 1.12f;
        var behind = (view.Camera.Place.Forward with { Y = 0 }).Normalized;
        var ahead = Vector3.Cross(Vector3.Up, behind);
        if (Vector3.Dot(Place.Position - From, ahead) < 0)
            ahead *= -1;
        Brightness = lit;
        for (var i = 0; i < Count; i++)
        {
            var late = .16f * (i * 5 % Count) / Count; // They don't come like one.
            var age = (Moment ?? (float)(Time.Now - since)) - late;
            var gone = Maths.Clamp01((age + late - Flight - Staying) / Going);
            var (at, way, size) = Where(i, age / Flight, gone);
            size *= Length * Size;
            if (size <= 0)
                continue;
            var tip = World(way).Normalized;
            var side = Vector3.Cross(view.Camera.Place.Forward, tip).Normalized; // The broad side looks at the viewer.
            if (Manner == FinaleManner.Rolls && Vector3.Dot(side, ahead) < 0)
                side *= -1; // They roll ahead.
            Stand(Place.Position + World(at) * Size, side * (size * Broad), tip * size, Vector3.Cross(side, tip) * (size * Broad));
            base.DrawPieces(mesh, view);
        }

        // Away from the caster, up, and away from the viewer.
        Vector3 World(Vector3 way) => ahead * way.X + Vector3.Up * way.Y + behind * way.Z;
    }

    /// <summary>Where a thing is, in the heights of the one whom it comes over, where its tip points, and how much of its length it has.</summary>
    /// <param name="come">The share of its way to him that is over. It goes on to rise.</param>
    /// <param name="gone">How much of it has gone again, from 0 to 1.</param>
    (Vector3 At, Vector3 Tip, float Size) Where(int thing, float come, float gone)
    {
        var (there, after) = (Maths.Clamp01(come), MathF.Max(0, come - 1));
        var left = 1 - gone * gone;
        var part = Count == 1 ? .5f : (float)thing / (Count - 1);
        switch (Manner)
        {
            case FinaleManner.Falls:
            {
                const float high = 3.2f, slant = .9f;
                var stands = Stance == Stance.Standing;
                var (at, aside) = Around(part, thing % 2 == 0 ? .8f : 1.15f);
                var up = 1 - there;
                var middle = Length * (stands ? .46f : .36f); // Its tip sticks in the ground.
                return (at + new Vector3(-slant * up, high * up + middle * left, 0), new(aside.X * -.22f - slant / high * (stands ? 0 : 1), stands ? 1 : -1, 0), come <= 0 ? 0 : left);
            }
            case FinaleManner.Erupts:
            {
                var (at, aside) = Around(part, thing % 2 == 0 ? .7f : 1.05f);
                var grown = Maths.Step(.55f, 1, come) * (1 + .25f * MathF.Exp(-after * 5) * Maths.Step(.9f, 1, come)) * left;
                return (at + Vector3.Up * (grown * Length * .44f), new(aside.X * .5f, 1, 0), grown);
            }
            case FinaleManner.Rolls:
            {
                var x = come < 1 ? Maths.Blend(-2.1f, -.25f, there) : -.25f + after * .75f;
                var deep = .3f + .28f * (thing % 3);
                var swell = Maths.Step(0, .8f, come) * (1 - Maths.Step(1.2f, 3.2f, after));
                return (new(x - .35f * thing, swell * Length * .42f, deep), Vector3.Up, swell);
            }
            case FinaleManner.Closes:
            {
                var (sin, cos) = MathF.SinCos(Maths.Blend(-38, 218, part) * Maths.ToRadians); // It stays open towards the viewer.
                var far = Maths.Blend(2, .8f, there * there) + gone * 1.5f;
                var back = .5f + .5f * sin;
                return (new(cos * far, Maths.Blend(.16f, .62f, back) + gone * .7f, sin * far * .8f), new(cos * gone * 2, 1, 0), Maths.Blend(.55f, 1.15f, back) * Maths.Step(0, .4f, come) * left);
            }
            case FinaleManner.Dives:
            {
                var aside = thing == 0 ? 0 : (thing % 2 == 0 ? .35f : -.25f) * (1 + thing * .12f);
                var x = (come - 1) * 2.2f * (come < 1 ? 1 : .55f);
                var size = (thing == 0 ? 1.4f : .7f) * Maths.Step(0, .3f, come) * (1 - Maths.Step(1.3f, 2.6f, after));
                return (new(x, .6f + aside + x * x * .5f, .4f + .1f * (thing % 3)), new(1, x, 0), size);
            }
            case FinaleManner.Crosses:
            {
                var (sin, cos) = MathF.SinCos(Maths.Blend(-50, 50, part) * Maths.ToRadians);
                var along = Maths.Blend(-2.6f, -.1f, there) + .12f * MathF.Min(after, 2) + gone * gone * 3;
                return (new(cos * along, .55f + sin * along, .35f + .05f * thing), new(cos, sin, 0), Maths.Step(0, .3f, come) * left);
            }
            default:
            {
                var (sin, cos) = MathF.SinCos(Maths.Blend(-8, 188, part) * Maths.ToRadians);
                var far = Maths.Blend(.2f, .95f, there) + .04f * MathF.Sin(after * 2) + gone * .5f;
                return (new(cos * far, .5f + sin * far, .4f), new(cos, sin, 0), Maths.Step(0, .8f, come) * left);
            }
        }
    }

    /// <summary>A place on the ground beside or behind him, and the way from him there.</summary>
    static (Vector3 At, Vector3 Out) Around(float part, float far)
    {
        var (sin, cos) = MathF.SinCos(Maths.Blend(-14, 194, part) * Maths.ToRadians);
        return (new(cos * far, 0, sin * far * .9f), new(cos, 0, sin));
    }
}
