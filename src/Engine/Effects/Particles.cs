namespace Engine;

/// <summary>
/// A particle system. It is simulated only when it is drawn or queried, so it costs nothing while unseen. A spread is the most by
/// which a value varies between particles.
/// </summary>
public partial class Particles : Renderer
{
    const float FlutterPace = 22;

    /// <summary>How much lower things stand before the middle than behind it, so that a ring of flames or ice shows who is within.</summary>
    const float Lowered = .6f;

    static readonly List<Particles> branch = [];

    Particle[] live = [];
    RandomStream? own;
    int count;
    float clock, due;
    double seen;
    bool started, paused, burstIsDue;

    /// <summary>Where the object was at the last step, if that is known.</summary>
    Vector3? place;

    /// <summary>A factor for the opacity of all particles and strokes.</summary>
    public static float Opacity { get; set; } = 1;

    /// <summary>A further one for all that don't lead, and for trails.</summary>
    public static float Crowd { get; set; } = 1;

    /// <summary>Whether these particles stay bright while the others recede. It lasts until the object is hidden or <see cref="EndLead"/>.</summary>
    public bool Leads
    {
        get => led == lead;
        set => led = value ? lead : 0;
    }

    /// <summary>Whether these particles are seen whole before everybody, until the object is hidden.</summary>
    public bool IsSolid { get; set; }

    /// <summary>Whether these particles are also seen while all others fade.</summary>
    public bool Remains { get; set; }

    /// <summary>Lets all that lead now recede like the others, before something else leads.</summary>
    public static void EndLead() => lead++;

    static int lead = 1;
    int led;

    /// <summary>Seconds before the first particle. A negative delay pre-warms the system.</summary>
    public float Delay { get; set; }

    /// <summary>The emission time in seconds, which is also the length of a loop.</summary>
    public float Duration { get; set; } = 1;
    public bool Loop { get; set; }
    public bool PlaysWhenShown { get; set; } = true;
    public int Max { get; set; } = 100;

    /// <summary>Particles per second.</summary>
    public float Rate { get; set; }

    /// <summary>The number of particles emitted at the start of each loop.</summary>
    public int Burst { get; set; }
    public bool Emits { get; set; } = true;
    public float Life { get; set; } = 1;
    public float LifeSpread { get; set; }
    public float StartSpeed { get; set; }
    public float SpeedSpread { get; set; }

    /// <summary>Height of the sprite; its width follows.</summary>
    public float StartSize { get; set; } = .2f;
    public float SizeSpread { get; set; }
    public float StartTurn { get; set; }
    public float TurnSpread { get; set; }
    public float TurnSpeed { get; set; }
    public float TurnSpeedSpread { get; set; }
    public Color StartColor { get; set; } = Color.White;

    /// <summary>If set, each particle gets a random colour between this and <see cref="StartColor"/>.</summary>
    public Color? OtherColor { get; set; }

    /// <summary>In world axes, or in screen axes for a system that faces the viewer.</summary>
    public Vector3 Gravity { get; set; }

    /// <summary>Roughly the fraction of speed lost per second; high values stop particles at once.</summary>
    public float Drag { get; set; }

    /// <summary>The size of the box in which particles spawn.</summary>
    public Vector3 Box { get; set; }

    /// <summary>Where their centre is, in the axes of the system. Beside something that turns, it keeps its side if the system faces the viewer.</summary>
    public Vector3 Center { get; set; }

    /// <summary>How far from the centre particles spawn, along their direction.</summary>
    public float Radius { get; set; }

    /// <summary>Half the opening angle of the cone along forward, in degrees.</summary>
    public float Spread { get; set; } = 25;

    /// <summary>Flattens the cone, so that nothing sinks into the ground.</summary>
    public bool Level { get; set; }

    /// <summary>Emits in a ring around the forward axis instead of a cone.</summary>
    public bool Around { get; set; }

    /// <summary>Degrees per second at which particles circle the forward axis. Ignored with <see cref="InWorld"/>.</summary>
    public float Orbit { get; set; }
    public Stance Stance { get; set; }

    /// <summary>
    /// The degrees by which both halves of something thin rise from its middle, so that a leaf doesn't look like paper. It rocks as
    /// it turns, and light falls on it.
    /// </summary>
    public float Bend { get; set; }

    /// <summary>Degrees by which the halves of something bent beat up and down, like wings.</summary>
    public float Flutter { get; set; }
    public Curve? SizeOverLife { get; set; }

    /// <summary>Stretches the sprite's height only.</summary>
    public Curve? LengthOverLife { get; set; }
    public Gradient? ColorOverLife { get; set; }

    /// <summary>The fraction of its life after which a particle has faded in.</summary>
    public float FadeIn { get; set; }

    /// <summary>The fraction of its life at which a particle starts to fade out.</summary>
    public float FadeOut { get; set; } = .6f;

    /// <summary>Sprites named "effect-…" are greyscale: middle grey takes the particle's colour and white stays white.</summary>
    public Sprite? Sprite { get; set; }
    public int SheetColumns { get; set; } = 1;
    public int SheetRows { get; set; } = 1;

    /// <summary>A fixed frame of the sheet; -1 plays all frames over a particle's life.</summary>
    public int SheetFrame { get; set; } = -1;

    /// <summary>Uses additive blending.</summary>
    public bool GlowsOnly { get; set; }

    /// <summary>Particles stay behind when the object moves.</summary>
    public bool InWorld { get; set; }

    /// <summary>Aligns the system with the screen, forward pointing away from the viewer, whatever the object's rotation.</summary>
    public bool FacesViewer { get; set; }

    /// <summary>Draws the particles this much closer to the viewer, so that bodies do not hide them.</summary>
    public float Nearer { get; set; }

    /// <summary>The same seed gives the same particles; 0 is random each time.</summary>
    public int Seed { get; set; }

    public bool Playing => !paused && !Stopped;
    public bool Paused => paused && !Stopped;

    /// <summary>Whether emission has ended and all particles have died.</summary>
    public bool Stopped
    {
        get
        {
            CatchUp();
            return IsOver && count == 0;
        }
    }

    public int Count => Live.Length;

    /// <summary>The living particles, the oldest first; they may be changed.</summary>
    public Span<Particle> Live
    {
        get
        {
            CatchUp();
            return live.AsSpan(0, count);
        }
    }

    bool IsOver => !started || !Loop && !burstIsDue && (Rate <= 0 || clock >= Duration);

    /// <summary>Resumes after a pause, or restarts if the system has ended.</summary>
    public void Play(bool withChildren = true)
    {
        foreach (var system in Branch(withChildren))
        {
            system.CatchUp();
            if (!system.paused && system.IsOver)
                system.Restart();
            system.paused = false;
        }
    }

    public void Pause(bool withChildren = true)
    {
        foreach (var system in Branch(withChildren))
        {
            system.CatchUp();
            system.paused = true;
        }
    }

    /// <summary>Stops emitting. Existing particles live out their time.</summary>
    public void Stop(bool withChildren = true)
    {
        foreach (var system in Branch(withChildren))
        {
            system.CatchUp();
            system.started = system.paused = false;
        }
    }

    public void Clear(bool withChildren = true)
    {
        foreach (var system in Branch(withChildren))
        {
            system.CatchUp();
            system.count = 0;
        }
    }

    public void Emit(int count)
    {
        CatchUp();
        for (var i = 0; i < count; i++)
            Emit(i, count, 0, Place.Position);
    }

    /// <summary>Emits one particle at a world position.</summary>
    public void Emit(Vector3 from)
    {
        CatchUp();
        var before = count;
        Emit(0, 0, 0, from);
        if (!InWorld && count > before)
            live[before].Position += Place.ToLocal(from);
    }

    public void Emit(Vector3 at, Vector3 speed, float size, float life, Color32 color)
    {
        CatchUp();
        Add(new Particle { Position = at, Speed = speed, Size = size, Life = life, Color = color });
    }

    /// <summary>Advances the system, or restarts and then advances it, and pauses. Game time is ignored.</summary>
    public void Simulate(float seconds, bool afresh = false, bool withChildren = true)
    {
        foreach (var system in Branch(withChildren))
        {
            system.CatchUp();
            if (afresh)
                system.Restart();
            system.Advance(seconds);
            system.paused = true;
        }
    }

    List<Particles> Branch(bool withChildren)
    {
        branch.Clear();
        if (withChildren)
            Object.GetAllBelow(branch);
        if (!branch.Contains(this))
            branch.Add(this);
        return branch;
    }

    void Restart()
    {
        count = 0;
        due = 0;
        clock = -MathF.Max(Delay, 0);
        started = true;
        burstIsDue = Burst > 0;
        paused = false;
        seen = Time.Now + MathF.Min(Delay, 0);
        place = null;
        own?.Seed((ulong)Seed);
    }

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        count = 0;
        started = false;
        paused = false;
        Leads = IsSolid = false;
        if (on && PlaysWhenShown)
            Restart();
    }

    /// <summary>World-space particles need the path of their object even while it is out of sight.</summary>
    internal override void OnMotion()
    {
        if (InWorld && Window.IsOpen)
            CatchUp();
    }

    internal override (Vector3 Center, float Radius) Bounds
    {
        get
        {
            if (IsOver && count == 0)
                return (Place.Position, float.NegativeInfinity);
            if (InWorld)
                return (Place.Position, float.PositiveInfinity);
            var life = Life + LifeSpread;
            var reach = Center.Length + Box.Length + Radius + (StartSpeed + SpeedSpread + Gravity.Length * life) * life + (StartSize + SizeSpread) * 3;
            return (Place.Position, reach * MathF.Abs(Place.WorldScale.Y));
        }
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        var particles = Live;
        var opacity = Remains ? 1 : Leads || IsSolid ? Opacity : Opacity * Crowd;
        if (particles.IsEmpty || opacity == 0)
            return;
        var (toWorld, scale, ahead) = (Matrix.Identity, 1f, Quaternion.Identity);
        var before = (camera.Place.Forward with { Y = 0 }).Normalized * -1;
        if (!InWorld)
        {
            scale = MathF.Abs(Place.WorldScale.Y);
            ahead = Place.Rotation;
            toWorld = FacesViewer ? Matrix.Of(Place.Position, camera.Place.Rotation, Vector3.One * scale) : Place.LocalToWorld;
        }
        var pictures = new SheetView(Sprite, SheetColumns, SheetRows, SheetFrame);
        var quads = new EffectQuads(camera, Sprite, GlowsOnly, Bend == 0 ? particles.Length : particles.Length * 4, Leads, IsSolid);
        foreach (ref var particle in particles)
        {
            var part = particle.Age / particle.Life;
            var height = particle.Size * scale * (SizeOverLife?.At(part) ?? 1);
            var color = ColorOverLife is null ? (Color)particle.Color : (Color)particle.Color * ColorOverLife.At(part);
            color.A *= opacity * (part < FadeIn ? part / FadeIn : 1);
            color = quads.Fade(color, part > FadeOut ? (part - FadeOut) / (1 - FadeOut) : 0);
            if (height == 0 || color.A <= 0)
                continue;
            var at = toWorld.Point(particle.Position);
            var way = Stance == Stance.Flying ? toWorld.Direction(particle.Speed) : default;
            if (Stance == Stance.Standing && !camera.Orthographic)
                height *= 1 - Lowered * MathF.Max(0, Vector3.Dot((at - Place.Position with { Y = at.Y }).Normalized, before));
            var bend = Bend + Flutter * MathF.Sin((particle.Age + particle.Life) * FlutterPace);
            quads.Add(Stance, at, Nearer * scale, way, ahead, particle.Turn, new Vector2(height * pictures.Aspect, height * (LengthOverLife?.At(part) ?? 1)), pictures.At(part), color, bend);
        }
        quads.Draw(batch, this);
    }
}
