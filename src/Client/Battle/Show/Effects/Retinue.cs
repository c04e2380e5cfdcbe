namespace Game;

/// <summary>
/// Great things that fly round somebody, such as his own weapon several times over. They are as solid as he is. They wind up from his feet into a ring that passes
/// low before him, and at last they dart at his foes.
/// </summary>
public sealed class Retinue : GreatThings
{
    /// <summary>Seconds in which they wind up, and in which they reach the foes.</summary>
    const float Rising = .35f, Darting = .3f;

    /// <summary>The share of their way after which one looks for the direction of their flight.</summary>
    const float Next = .01f;

    /// <summary>The share of their radius that they keep where the picture has no room at his sides.</summary>
    const float Narrow = .5f;

    double since, sinceReal, leftAt;
    Vector3? goal;

    /// <summary>How far from him they fly, and how high, in his own heights.</summary>
    public float Radius { get; set; } = .62f;
    public float High { get; set; } = .5f;

    /// <summary>How much higher they are behind him than beside him, and how much higher on the side of his foes.</summary>
    public float Slope { get; set; } = .35f;
    public float Lean { get; set; }

    /// <summary>Whether they rise behind him and stream out over his foes, the greatest first, instead of circling him.</summary>
    public bool Streams { get; set; }

    /// <summary>Whether they rise behind him and open like a fan, with their tips outwards, instead of circling him.</summary>
    public bool Fans { get; set; }

    /// <summary>How high those who stream pass behind him, in his own heights.</summary>
    public float Top { get; set; } = 1.1f;

    /// <summary>Where on their way the first thing begins, and what share of it they cover in a second.</summary>
    public float First { get; set; }
    public float Pace { get; set; } = .35f;

    /// <summary>Degrees by which each thing turns round itself in a second.</summary>
    public float Spin { get; set; }

    /// <summary>The colour of the light that each leaves behind and throws on the ground.</summary>
    public Color Glow { get; set; } = Color.White;

    /// <summary>1 if his foes are to his right, as the viewer sees it, and -1 if they are to his left.</summary>
    public float Side { get; set; } = 1;

    /// <summary>Lets them dart at somebody.</summary>
    public void Dart(Vector3 at)
    {
        if (goal is null)
            (goal, leftAt) = (at, Time.Now);
    }

    /// <summary>Those who stream are many and small.</summary>
    protected override float Detail => Streams ? Quality.Detail : 1;

    protected override void OnEnabled() => (since, sinceReal, goal) = (Time.Now, Time.RealNow, null);

    protected override (Vector3 Center, float Radius)? Extent => (Place.Position, goal is null ? Size * 3 : float.PositiveInfinity);

    protected override void DrawLight(Camera camera)
    {
        if (goal is { } || Fans)
            return;
        var flight = new Flight(this, camera);
        LightGround(camera, flight);
        DrawWakes(camera, flight);
    }

    /// <summary>Draws the light that each thing throws on the ground below it.</summary>
    void LightGround(Camera camera, in Flight flight)
    {
        const float broad = 1.5f, strong = .55f;
        var glow = Sprite.Find("effect-glow")!;
        var quads = new EffectQuads(camera, glow, glowsOnly: true, Count);
        for (var i = 0; i < Count; i++)
        {
            var (at, _, size, way) = flight.Of(i);
            var near = strong * (1 - Maths.Clamp01(way.Y));
            quads.Add(Stance.Lying, at with { Y = Place.Position.Y }, 0, default, Quaternion.Identity, 0, Vector2.One * (size * broad), glow.UV, Glow.WithAlpha(near));
        }
        Add(quads);
    }

    /// <summary>Draws the light that each thing leaves behind.</summary>
    void DrawWakes(Camera camera, in Flight flight)
    {
        const int pieces = 7;
        const float broad = .2f, strong = .8f, longest = .16f;
        var quads = new EffectQuads(camera, Sprite.Find("effect-trail"), glowsOnly: false, Count * pieces);
        for (var i = 0; i < Count; i++)
        {
            var part = flight.PartOf(i);
            var half = flight.Of(i).Size * broad;
            var (last, lastSide, lastColor) = (Vector3.Zero, Vector3.Zero, default(Color32));
            for (var piece = 0; piece <= pieces; piece++)
            {
                var left = 1 - (float)piece / pieces;
                var back = part - longest * piece / pieces * MathF.Sign(Pace);
                if (Streams && back < 0)
                    break;
                var at = flight.At(i, back);
                var side = quads.Side(at, flight.At(i, back + Next) - at) * (half * left);
                Color32 color = Glow.WithAlpha(strong * left);
                if (piece > 0)
                    quads.AddBand(last, at, lastSide, side, (piece - 1f) / pieces, (float)piece / pieces, lastColor, color);
                (last, lastSide, lastColor) = (at, side, color);
            }
        }
        Add(quads);
    }

    protected override void DrawThings(Camera camera)
    {
        const float lit = 1.12f, farShade = .75f, outwards = .6f;
        var gone = goal is null ? 0 : (float)(Time.Now - leftAt) / Darting;
        if (gone >= 1)
            return;
        var flight = new Flight(this, camera);
        for (var i = 0; i < Count; i++)
        {
            var (at, tip, size, way) = flight.Of(i);
            if (size <= 0)
                continue;
            if (goal is { } foe)
            {
                tip = Maths.Blend(tip, (foe - at).Normalized, MathF.Min(1, gone * 4)).Normalized;
                at = Maths.Blend(at, foe, gone * gone);
                size *= 1 - gone * gone;
            }
            // The broad side looks at the viewer, and a little out of the ring.
            var side = Vector3.Cross(tip, (flight.ToFoes * way.X + flight.Behind * way.Z) * outwards - camera.Place.Forward).Normalized;
            var face = Vector3.Cross(side, tip);
            var (sin, cos) = MathF.SinCos(Spin * flight.Age * Maths.ToRadians);
            Brightness = Maths.Blend(lit, farShade, way.Z / Radius);
            Draw(SharedMaterials[0], at, (side * cos + face * sin) * (size * Broad), tip * size, (face * cos - side * sin) * (size * Broad), i);
        }
    }

    /// <summary>Where they fly at this moment, as one camera sees them.</summary>
    readonly struct Flight
    {
        readonly Retinue all;
        readonly float risen, wide;

        /// <summary>Where the viewer looks, and what is up for him: a fan opens in the plane of the picture.</summary>
        readonly Vector3 ahead, upright;

        public float Age { get; }
        public Vector3 Behind { get; }
        public Vector3 ToFoes { get; }

        public Flight(Retinue all, Camera camera)
        {
            this.all = all;
            var left = 1 - Maths.Clamp01((float)(Time.RealNow - all.sinceReal) / Rising); // Time almost stands still as they come.
            (risen, Age) = (1 - left * left, (float)(Time.Now - all.since));
            Behind = (camera.Place.Forward with { Y = 0 }).Normalized;
            ToFoes = Vector3.Cross(Vector3.Up, Behind) * all.Side;
            wide = Wide(camera);
            ahead = camera.Place.Forward;
            upright = (Vector3.Up - ahead * ahead.Y).Normalized;
        }

        /// <summary>Whether a view from near has no room at his sides (0), or enough (1).</summary>
        float Wide(Camera camera)
        {
            if (camera.Orthographic)
                return 1;
            var away = Vector3.Dot(all.Place.Position - camera.Place.Position, camera.Place.Forward);
            var half = MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * away * App.Width / App.Height / all.Size;
            return Maths.Clamp01(((half - all.Breadth / 2) / all.Radius - Narrow) / (1 - Narrow));
        }

        /// <summary>Where a thing is, where its tip points, how long it is, and its place in his own heights.</summary>
        public (Vector3 At, Vector3 Tip, float Size, Vector3 Way) Of(int thing)
        {
            const float rocking = .14f, fast = 3.2f, apart = 1.9f, sidewards = .3f;
            var part = PartOf(thing);
            var (at, way) = (At(thing, part), all.Way(part, wide));
            Vector3 tip;
            if (all.Fans)
                tip = ToFoes * way.X + upright * (way.Y - all.High);
            else if (all.Stance == Stance.Flying)
            {
                tip = (At(thing, part + Next * MathF.Sign(all.Pace)) - at).Normalized;
                tip -= Behind * (Vector3.Dot(tip, Behind) * (1 - sidewards)); // One sees it from its side, not from its end.
            }
            else
                tip = Vector3.Up + ToFoes * (rocking * MathF.Sin(Age * fast + thing * apart));
            return (at, tip.Normalized, LengthAt(part), way);
        }

        /// <summary>How far on its way a thing is, from 0 to 1.</summary>
        public float PartOf(int thing)
        {
            const float windingUp = .5f, swaying = .012f, fast = 2.6f;
            if (all.Fans)
                return .5f + ((thing + .5f) / all.Count - .5f) * risen + swaying * MathF.Sin(Age * fast + thing);
            return Maths.Repeat(all.First + (float)thing / all.Count + Age * all.Pace - (1 - risen) * windingUp * MathF.Sign(all.Pace), 1);
        }

        /// <summary>How long a thing is there. In a stream they grow towards its head.</summary>
        float LengthAt(float part)
        {
            const float small = .7f;
            var whole = all.Length * all.Size * risen * Maths.Blend(small, 1, wide);
            return all.Streams ? whole * Maths.Blend(.45f, 1.3f, part) * MathF.Min(1, MathF.Min(part, 1 - part) * 9) : whole;
        }

        public Vector3 At(int thing, float part)
        {
            const float loose = .07f; // One row would look like a rail.
            var way = all.Way(part, wide);
            if (all.Fans)
                return all.Place.Position + (ToFoes * way.X + (Vector3.Up * all.High + upright * (way.Y - all.High)) * risen + ahead * way.Z) * all.Size;
            var high = way.Y + (all.Streams ? loose * (thing % 3 - 1) : 0);
            return all.Place.Position + (ToFoes * way.X + Vector3.Up * (high * risen) + Behind * way.Z) * all.Size;
        }
    }

    /// <summary>A point of their way: towards the foes, up, and away from the viewer, in his own heights.</summary>
    /// <param name="wide">Whether the picture has room at his sides. Otherwise they pass close before his feet and over his head.</param>
    Vector3 Way(float part, float wide)
    {
        const float from = .55f, leaves = 1.25f, low = .1f, open = .57f, behind = .5f, middle = .68f, steep = .52f;
        var radius = Radius * Maths.Blend(Narrow, 1, wide);
        if (Fans)
        {
            var (aslant, upright) = MathF.SinCos((part - .5f) * open * MathF.Tau);
            return new(aslant * radius, High + upright * Radius, behind);
        }
        if (!Streams)
        {
            var (sin, cos) = MathF.SinCos(part * MathF.Tau);
            return new(-cos * radius, Maths.Blend(middle, High, wide) + Maths.Blend(steep, Slope, wide) * sin - Lean * cos, sin * Radius);
        }
        // It comes up beside him, passes before his feet and then behind his head towards his foes.
        var turn = from + part * 1.05f;
        var (aside, deep) = MathF.SinCos(MathF.Min(turn, leaves) * MathF.Tau);
        var past = MathF.Max(0, turn - leaves) * MathF.Tau;
        return new((past - deep) * radius, Maths.Blend(low, Top, Maths.Step(.75f, leaves, turn)) + past * .12f, aside * Radius);
    }
}
