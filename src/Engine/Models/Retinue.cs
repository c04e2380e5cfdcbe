namespace Engine;

/// <summary>
/// Great things that fly round somebody, such as his own weapon several times over. They are as solid as he is. They wind up from his feet into a ring that passes
/// low before him and high behind him, so that his face stays free, and at last they dart at his foes.
/// </summary>
public sealed class Retinue : GreatThings
{
    /// <summary>Seconds in which they wind up, and in which they reach the foes.</summary>
    const float Rising = .35f, Darting = .3f;

    /// <summary>The share of their way after which one looks for the direction of their flight.</summary>
    const float Next = .01f;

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

    /// <summary>The colour of the light that each leaves behind.</summary>
    public Color Glow { get; set; } = Color.White;

    /// <summary>1 if his foes are to his right, as the viewer sees it, and -1 if they are to his left.</summary>
    public float Side { get; set; } = 1;

    /// <summary>Lets them dart at somebody.</summary>
    public void Dart(Vector3 at)
    {
        if (goal is null)
            (goal, leftAt) = (at, Time.Now);
    }

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        (since, sinceReal, goal) = (Time.Now, Time.RealNow, null);
    }

    internal override (Vector3 Center, float Radius) Bounds => (Place.Position, Mesh is null ? float.NegativeInfinity : goal is null ? Size * 3 : float.PositiveInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        if (Mesh is null)
            return;
        DrawWakes(batch, camera);
        base.Draw(batch, camera);
    }

    /// <summary>Draws the light that each thing leaves behind.</summary>
    void DrawWakes(Batch batch, Camera camera)
    {
        const int pieces = 7;
        const float broad = .2f, strong = .8f, longest = .16f;
        if (goal is not null || Fans)
            return;
        var flight = new Flight(this, camera);
        var quads = new EffectQuads(camera, Sprite.Find("effect-trail"), glowsOnly: false, Count * pieces);
        for (var i = 0; i < Count; i++)
        {
            var part = flight.PartOf(i);
            var half = flight.LengthAt(part) * broad;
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
        quads.Draw(batch, this);
    }

    private protected override void DrawPieces(ModelMesh mesh, in View view)
    {
        const float lit = 1.12f, farShade = .75f;
        var gone = goal is null ? 0 : (float)(Time.Now - leftAt) / Darting;
        if (gone >= 1)
            return;
        var flight = new Flight(this, view.Camera);
        for (var i = 0; i < Count; i++)
        {
            var part = flight.PartOf(i);
            var (at, size) = (flight.At(i, part), flight.LengthAt(part));
            var way = Way(part);
            var tip = Fans ? (flight.ToFoes * way.X + Vector3.Up * (way.Y - High)).Normalized
                : Stance == Stance.Flying ? (flight.At(i, part + Next * MathF.Sign(Pace)) - at).Normalized : Vector3.Up;
            if (goal is { } foe)
            {
                tip = Maths.Blend(tip, (foe - at).Normalized, MathF.Min(1, gone * 4)).Normalized;
                at = Maths.Blend(at, foe, gone * gone);
                size *= 1 - gone * gone;
            }
            // The broad side looks out of the ring, and as far as possible at the viewer.
            var side = Vector3.Cross(tip, flight.ToFoes * way.X + flight.Behind * way.Z - view.Camera.Place.Forward).Normalized;
            var face = Vector3.Cross(side, tip);
            var (sin, cos) = MathF.SinCos(Spin * flight.Age * Maths.ToRadians);
            Stand(at, (side * cos + face * sin) * (size * Broad), tip * size, (face * cos - side * sin) * (size * Broad));
            Brightness = Maths.Blend(lit, farShade, way.Z / Radius);
            base.DrawPieces(mesh, view);
        }
    }

    /// <summary>Where they fly at this moment, as one camera sees them.</summary>
    readonly struct Flight
    {
        readonly Retinue all;
        readonly float risen;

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
        }

        /// <summary>How far on its way a thing is, from 0 to 1.</summary>
        public float PartOf(int thing)
        {
            const float windingUp = .5f;
            if (all.Fans)
                return .5f + ((thing + .5f) / all.Count - .5f) * risen;
            return Maths.Repeat(all.First + (float)thing / all.Count + Age * all.Pace - (1 - risen) * windingUp * MathF.Sign(all.Pace), 1);
        }

        /// <summary>How long a thing is there. In a stream they grow towards its head.</summary>
        public float LengthAt(float part)
        {
            var whole = all.Length * all.Size * risen;
            return all.Streams ? whole * Maths.Blend(.45f, 1.3f, part) * MathF.Min(1, MathF.Min(part, 1 - part) * 9) : whole;
        }

        public Vector3 At(int thing, float part)
        {
            const float loose = .07f; // One row would look like a rail.
            var way = all.Way(part);
            var high = way.Y + (all.Streams ? loose * (thing % 3 - 1) : 0);
            return all.Place.Position + (ToFoes * way.X + Vector3.Up * (high * risen) + Behind * way.Z) * all.Size;
        }
    }

    /// <summary>A point of their way: towards the foes, up, and away from the viewer, in his own heights.</summary>
    Vector3 Way(float part)
    {
        const float from = .55f, leaves = 1.25f, low = .1f, open = .68f, behind = .4f;
        if (Fans)
        {
            var (aslant, upright) = MathF.SinCos((part - .5f) * open * MathF.Tau);
            return new(aslant * Radius, High + upright * Radius, behind);
        }
        if (!Streams)
        {
            var (sin, cos) = MathF.SinCos(part * MathF.Tau);
            return new(-cos * Radius, High + Slope * sin - Lean * cos, sin * Radius);
        }
        // It comes up beside him, passes before his feet and then behind his head towards his foes.
        var turn = from + part * 1.05f;
        var (aside, deep) = MathF.SinCos(MathF.Min(turn, leaves) * MathF.Tau);
        var past = MathF.Max(0, turn - leaves) * MathF.Tau;
        return new(-deep * Radius + past * Radius, Maths.Blend(low, Top, Maths.Step(.75f, leaves, turn)) + past * .12f, aside * Radius);
    }
}
