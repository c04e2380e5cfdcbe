namespace Game;

/// <summary>How the great thing of a skill strikes those whom it reaches.</summary>
public enum FinaleManner
{
    /// <summary>It flies up from the caster and comes down on its tip, or upright.</summary>
    Falls,

    /// <summary>It rolls in from the caster, and breaks over them.</summary>
    Rolls,

    /// <summary>Two close on them from both sides.</summary>
    Closes,

    /// <summary>It breaks out of the ground.</summary>
    Erupts,

    /// <summary>It swoops down from the caster.</summary>
    Dives,

    /// <summary>Several cut through one another.</summary>
    Crosses,

    /// <summary>It rises gently behind friends, and goes up in light.</summary>
    Rises,
}

/// <summary>
/// The great thing that a skill brings down on all whom it strikes at once. It is seen behind everybody, so that each face stays free. As it strikes, light blazes up behind
/// it and all stands still; then it breaks into pieces that fly apart.
/// </summary>
public sealed class Finale : GreatThings
{
    /// <summary>The seconds after which it strikes.</summary>
    public const float Flight = .3f;

    /// <summary>For how many seconds it then stays whole.</summary>
    const float Standing = .18f;

    /// <summary>
    /// How far behind its place it is drawn at most, as a share of its distance: behind all whom it strikes, but before the ground. Its light stands as many of their
    /// heights behind them, or the ground would hide most of it.
    /// </summary>
    const float Behind = .9f, LightBehind = .5f;

    /// <summary>How many of their heights behind its place something is drawn that rises beside the last of them: not so far that what stands on the land cuts it.</summary>
    const float BehindLast = .5f;

    /// <summary>What it leaves on the ground. Where it rises gently, that stays whole.</summary>
    public SceneObject? Ground;

    readonly Material solid = new(Material.Find("Models/Figure")!), broken = new(Material.Find("Models/Figure")!);
    double since;

    public Finale()
    {
        const float rim = 3;
        Count = 1;
        solid.Set("_SideWidth", rim);
    }

    public FinaleManner Manner { get; set; } = FinaleManner.Crosses;

    /// <summary>From where it comes.</summary>
    public Vector3 From { get; set; }

    /// <summary>The colour of its rim, and of the light that it leaves behind.</summary>
    public Color Glow { get; set; } = Color.White;

    /// <summary>The only moment that it shows, in seconds from its beginning.</summary>
    public float? Moment { get; set; }

    /// <summary>How much of the picture all of it takes from side to side, in the heights of those whom it strikes.</summary>
    public float Width => Manner switch
    {
        FinaleManner.Closes => 1 + Breadth,
        FinaleManner.Erupts or FinaleManner.Rises when Count > 1 => 1.5f + Breadth,
        FinaleManner.Dives or FinaleManner.Crosses => MathF.Max(Breadth, Length * .8f),
        FinaleManner.Falls when Stance != Stance.Standing => MathF.Max(Breadth, Length * .5f),
        _ => Breadth,
    };

    float Age => Moment ?? (float)(Time.Now - since);

    /// <summary>In how many seconds it comes, how long it stays whole then, and how long its pieces fly.</summary>
    (float Coming, float Whole, float Breaking) Pace => Manner == FinaleManner.Rises ? (.4f, .55f, .8f) : (Flight, Standing, .45f);

    /// <summary>Which share of its way is over, for how many seconds it is there, and which share of its breaking is over.</summary>
    (float Come, float There, float Apart) Now
    {
        get
        {
            var (coming, whole, breaking) = Pace;
            return (MathF.Min(1, Age / coming), Age - coming, (Age - coming - whole) / breaking);
        }
    }

    public override void Show(Look look)
    {
        base.Show(look);
        PrepareToBreak();
        if (Ground)
            Ground.Active = Manner != FinaleManner.Rises;
    }

    protected override void OnEnabled() => since = Time.Now;

    protected override (Vector3 Center, float Radius)? Extent => Now.Apart > 1 ? null : (Place.Position, float.PositiveInfinity);

    protected override void DrawLight(Camera camera)
    {
        var ways = new Ways(this, camera);
        if (Manner is not (FinaleManner.Erupts or FinaleManner.Rises))
            DrawWakes(camera, ways);
        Blaze(camera, ways);
    }

    /// <summary>Draws the light that each thing leaves on its way.</summary>
    void DrawWakes(Camera camera, in Ways ways)
    {
        const int pieces = 8;
        const float longest = .6f, broad = .3f, strong = .75f, fading = .12f;
        var (come, there, _) = Now;
        var left = 1 - Maths.Clamp01(there / fading);
        if (left == 0)
            return;
        var quads = new EffectQuads(camera, Sprite.Find("effect-trail"), glowsOnly: false, Count * pieces);
        for (var i = 0; i < Count; i++)
        {
            var (last, lastSide, lastColor) = (Vector3.Zero, Vector3.Zero, default(Color32));
            for (var piece = 0; piece <= pieces && come - longest * piece / pieces is >= 0 and var then; piece++)
            {
                var (at, _, size) = Where(i, then, ways.Start);
                var (before, _, _) = Where(i, then - .02f, ways.Start);
                var (spot, way) = (ways.Point(at), ways.World(at - before));
                var part = 1 - (float)piece / pieces;
                var side = quads.Side(spot, way) * (size * Length * Size * broad * part * ways.Larger);
                spot = ways.Farther(spot);
                Color32 color = Glow.WithAlpha(strong * part * left);
                if (piece > 0)
                    quads.AddBand(last, spot, lastSide, side, (piece - 1f) / pieces, (float)piece / pieces, lastColor, color);
                (last, lastSide, lastColor) = (spot, side, color);
            }
        }
        Add(quads);
    }

    /// <summary>Draws the light behind it: a flash of a few pictures as it strikes, or a glow that comes and goes with it.</summary>
    void Blaze(Camera camera, in Ways ways)
    {
        const float flashing = .16f, opening = .05f, broad = 2.4f, high = .45f, gentle = .4f;
        var isGentle = Manner == FinaleManner.Rises;
        var (come, there, apart) = Now;
        var strong = isGentle ? gentle * come * (1 - Maths.Clamp01(apart)) : 1 - Maths.Clamp01(there / flashing);
        if (strong == 0 || !isGentle && there < 0)
            return;
        var size = Length * Size * broad * ways.Larger * (isGentle ? 1 : Maths.Blend(.7f, 1, MathF.Min(1, there / opening)));
        var (up, right) = (camera.Place.Up * (size / 2), camera.Place.Right * (size / 2));
        var middle = ways.Farther(ways.Point(Vector3.Up * (Length * high)));
        Color32 color = Maths.Blend(Glow, Color.White, .35f).WithAlpha(strong);
        var quads = new EffectQuads(camera, Sprite.Find(isGentle ? "effect-glow" : "effect-sunburst"), glowsOnly: true, 1);
        quads.AddBand(middle - up, middle + up, right, right, 0, 1, color, color);
        Add(quads);
    }

    protected override float BehindBody => Length * Size / 2;

    protected override void DrawThings(Camera camera)
    {
        var (come, _, apart) = Now;
        if (come <= 0 || apart >= 1)
            return;
        var ways = new Ways(this, camera);
        solid.Set("_Side", Maths.Blend(Glow, Color.White, .5f));
        var behind = -ways.Share * (Manner == FinaleManner.Rises ? BehindLast * Size / ways.Away : Behind);
        solid.Set("_Before", behind);
        broken.Set("_Before", behind);
        for (var i = 0; i < Count; i++)
        {
            var (at, way, size) = Where(i, come, ways.Start);
            size *= Length * Size;
            if (size <= 0)
                continue;
            var tip = ways.World(way).Normalized;
            var side = Vector3.Cross(camera.Place.Forward, tip).Normalized; // The broad side looks at the viewer.
            if (Manner == FinaleManner.Rolls && Vector3.Dot(side, ways.Ahead) < 0)
                side *= -1; // It rolls ahead.
            var (middle, broadside, face) = (ways.Point(at), side * (size * Broad), Vector3.Cross(side, tip) * (size * Broad));
            if (apart <= 0)
                Draw(solid, middle, broadside, tip * size, face, i);
            else
                DrawBroken(broken, middle, broadside, tip * size, face, apart);
        }
    }

    /// <summary>Lets the pieces fly away from where it has struck, or rise.</summary>
    protected override Matrix Moved(int piece, Vector3 middle, float apart)
    {
        var (far, up, falls, turns) = Manner == FinaleManner.Rises ? (.25f, .8f, 0, 70) : (1.3f, .5f, 1.1f, 200f);
        var outwards = 1 - (1 - apart) * (1 - apart);
        var way = (middle - Place.Position).Normalized * far + Vector3.Up * up;
        var at = middle + (way * outwards - Vector3.Up * (falls * apart * apart)) * Size;
        var turn = Quaternion.FromAngles(turns * apart * (piece % 3 - 1), turns * apart * (piece % 2 - .5f), turns * apart * (piece % 5 * .5f - 1));
        return Matrix.Of(at, turn, Vector3.One * (1 - apart * apart));
    }

    /// <summary>The directions in which one camera sees it fly.</summary>
    readonly struct Ways
    {
        readonly Vector3 origin, behind, eye, forward;
        readonly float size;
        readonly bool flat;

        /// <summary>Away from the caster, across the picture.</summary>
        public Vector3 Ahead { get; }

        /// <summary>Where the caster is.</summary>
        public Vector3 Start { get; }

        public Ways(Finale thing, Camera camera)
        {
            (origin, size) = (thing.Place.Position, thing.Size);
            (eye, forward, flat) = (camera.Place.Position, camera.Place.Forward, camera.Orthographic);
            Away = (origin - eye).Length;
            Share = ShareOf(camera, Away);
            behind = (camera.Place.Forward with { Y = 0 }).Normalized;
            Ahead = Vector3.Cross(Vector3.Up, behind);
            var from = (thing.From - origin) / size;
            if (Vector3.Dot(from, Ahead) > 0)
                Ahead *= -1;
            Start = new(Vector3.Dot(from, Ahead), 0, Vector3.Dot(from, behind));
        }

        /// <summary>Away from the caster, up, and away from the viewer.</summary>
        public Vector3 World(Vector3 way) => Ahead * way.X + Vector3.Up * way.Y + behind * way.Z;
        public Vector3 Point(Vector3 at) => origin + World(at) * size;

        /// <summary>Where its light is drawn, and how much larger, to look as large there.</summary>
        public Vector3 Farther(Vector3 spot) => spot + (flat ? forward : (spot - eye).Normalized) * (LightBehind * size);
        public float Larger => flat ? 1 : 1 + LightBehind * size / Away;

        /// <summary>How far it is from the viewer.</summary>
        public float Away { get; }

        /// <inheritdoc cref="GreatThings.ShareOf"/>
        public float Share { get; }
    }

    /// <summary>Where a thing is, in the heights of those whom it strikes, where its tip points, and how much of its length it has.</summary>
    /// <param name="come">The share of its way that is over.</param>
    /// <param name="start">Where the caster is.</param>
    (Vector3 At, Vector3 Tip, float Size) Where(int thing, float come, Vector3 start)
    {
        const float first = .3f; // How large it is in his hands.
        var fast = come * come;
        var grown = Maths.Blend(first, 1, 1.6f * come);
        var part = Count == 1 ? 0 : 2f * thing / (Count - 1) - 1;
        switch (Manner)
        {
            case FinaleManner.Falls:
            {
                var stands = Stance == Stance.Standing;
                var foot = Height * (stands ? .47f : .4f); // Its tip sticks in the ground.
                return (Thrown(foot), new(stands ? .12f - .9f * (1 - fast) : .55f + .9f * (1 - fast), stands ? 1 : -1, 0), grown);
            }
            case FinaleManner.Rolls:
                return (Maths.Blend(start, new(0, 0, .2f), come) + Vector3.Up * (grown * Height * .42f), Vector3.Up, grown);
            case FinaleManner.Closes:
                return (new(part * Maths.Blend(1.6f, .5f, fast), Height * .45f, .1f), new(part * .5f * (1 - fast) - part * .1f, 1, 0), grown);
            case FinaleManner.Erupts:
            {
                var high = Maths.Step(.55f, 1, come) * (1 - .35f * MathF.Abs(part));
                return (new(part * .75f, high * Height * .44f, .2f), new(part * .5f, 1, 0), high);
            }
            case FinaleManner.Dives:
                return (Thrown(.55f), new(1, -1.2f * fast, 0), grown);
            case FinaleManner.Rises:
            {
                const float beyond = 1.7f;
                var left = 1 - come;
                var high = 1 - left * left * ((beyond + 1) * left - beyond); // It grows a little beyond its size.
                return (new(part * .75f, high * Height * .5f, .2f), new(part * .5f, 1, 0), high * (1 - .3f * MathF.Abs(part)));
            }
            default:
            {
                var (sin, cos) = MathF.SinCos(part * 42 * Maths.ToRadians);
                var left = 2 * (1 - fast);
                return (new(-cos * left, .6f + sin * left, .1f), new(cos, -sin, 0), grown);
            }
        }

        // It rises over him, and comes down the faster the nearer it is.
        Vector3 Thrown(float low) => Maths.Blend(start, new(0, 0, .1f), come) + Vector3.Up * (low + Height * .5f * (1 - fast * come));
    }
}
