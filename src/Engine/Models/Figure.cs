namespace Engine;

/// <summary>
/// A figure built from a <see cref="Look"/>. An animator writes <see cref="Pose"/> and calls <see cref="Apply"/>; objects with a
/// <see cref="Mount"/> below it follow its nodes. It faces its object's forward axis.
/// </summary>
public partial class Figure : ModelRenderer
{
    /// <summary>Degrees by which the weary stoop and by which each breath moves them, and how fast they breathe, in radians a second.</summary>
    const float Stoop = 24, Breath = 6, Breathing = 7;

    readonly Pose shown = new(Skeleton.Figure);

    /// <summary>
    /// The pose in which it has stood still for long, how far it has come back from there to its clip, and the seconds that this takes. After short stops one
    /// doesn't see it jump.
    /// </summary>
    readonly Pose held = new(Skeleton.Figure);
    bool isHeldLong;
    float loosened = 1;
    const float Loosening = .1f;

    readonly Vector3[] positions = new Vector3[Skeleton.Figure.Count];
    readonly Quaternion[] rotations = new Quaternion[Skeleton.Figure.Count];

    /// <summary>How far the nodes that look back at the viewer are turned.</summary>
    readonly float[] faces = new float[Skeleton.Figure.Faces.Length];

    /// <summary>How far the chest is turned back to the viewer above the hips.</summary>
    internal float Twist { get; private set; }

    /// <summary>How far the chest looks past the viewer, whatever its clip adds.</summary>
    float past;
    readonly Face face = new(Skeleton.Figure);
    readonly int head = Skeleton.Figure.Find("head"), hips = Skeleton.Figure.Find("hips"), chest = Skeleton.Figure.Find("chest");
    readonly int hair = Skeleton.Figure.Find("hair"), halo = Skeleton.Figure.Find("halo");

    readonly Drag drag = new();
    readonly Aim aim;
    readonly Regard regard = new();
    readonly Elastic elastic = new();
    readonly Legs legs = new();

    Look? look;

    /// <summary>Its proportions. All that depends on the look is asked of it, as the setter doesn't run on copies of a figure.</summary>
    Physique Build => look ? look.Build : Skeleton.Figure.Usual;

    float Height => look ? look.Height : 1;

    /// <summary>The way from the neck to the middle of the head.</summary>
    Vector3 ToFace => Build.On(head, HeadSurface.Middle) - Build.Rests[head];

    readonly Feelings feelings = new();

    /// <summary>The swing time of hair and skirts. It starts at random, so that figures do not swing in step.</summary>
    float swung = RandomStream.Looks.Range(0f, 60);

    public Figure()
    {
        aim = new(this);
        Nodes = new Vector4[(Skeleton.Figure.Count + Skeleton.Figure.Features.Length) * 3];
        Apply();
    }

    [TemplateName("of")]
    public Look? Look
    {
        get => look;
        set
        {
            look = value;
            Prepare();
        }
    }

    /// <summary>The mesh detail; null uses <see cref="Quality"/>.</summary>
    public float? Detail { get; set; }

    /// <summary>Whether it turns back a little when it looks too far away from the viewer.</summary>
    public bool FacesViewer { get; set; }

    /// <summary>Whether the figure is drawn into <see cref="GroundShadow"/>.</summary>
    public bool ThrowsShadow { get; set; } = true;

    /// <summary>The pose before the swing of loose parts is added.</summary>
    public Pose Pose { get; } = new(Skeleton.Figure);

    /// <summary>Real seconds for which the shown pose stands still, while the animation behind it goes on.</summary>
    public float Held { get; set; }

    /// <summary>Lets it stand still for longer in the pose that its clip has now, and then go over into the animation.</summary>
    /// <param name="lean">By how many degrees more it bends forwards there.</param>
    public void Hold(float seconds, float lean = 0) => (Held, isHeldLong, loosened, leansTo) = (seconds, true, 1, lean);

    /// <summary>How far it will lean in the pose in which it is about to stand still.</summary>
    float? leansTo;

    /// <summary>The colour of its weapon's strokes and blows. Null for that of its look.</summary>
    public Color? Strokes { get; set; }

    public Color StrokeColor => Strokes ?? Look!.Strokes;

    /// <summary>How far from the hand the tip of its weapon is, in parts of the figure's height.</summary>
    internal float Tip => Look!.Hold switch
    {
        "pole" => 1.12f,
        "blade" or "heavy" => .92f,
        _ => .45f,
    };

    /// <summary>How many times farther than its clip says it steps forwards. Far steps become leaps.</summary>
    public float Stride { get; set; } = 1;

    /// <summary>How high it leaps, as a share of what its clip says. Who falls doesn't leap.</summary>
    public float Leaping { get; set; } = 1;

    /// <summary>How far the whole body bends forwards, as a share of what its clip says.</summary>
    public float Bending { get; set; } = 1;

    /// <summary>Whether the body leans as a whole, like who topples over, instead of bending at the waist. Its face changes at once with its clip then.</summary>
    public bool IsStiff { get; set; }

    /// <summary>
    /// The direction in the world in which a blow throws the figure, whatever its clip does, and as length how hard, where 1 is hard. The clips
    /// "struck" tell what its limbs do then.
    /// </summary>
    public Vector3 Blow { get; set; }

    /// <summary>How far a blow that has just met it squashes it, from 0 to 1.</summary>
    public float Crushed { get; set; }

    /// <summary>In which of several ways it reels from the <see cref="Blow"/>. Any number chooses one, and successive numbers choose different ones.</summary>
    public int Reeling { get; set; }

    /// <summary>For what share of that way there is room. The body bends and flies up all the same.</summary>
    public float Room { get; set; } = 1;

    /// <summary>How high a blow has lifted it off its feet, in parts of its height.</summary>
    public float Risen { get; set; }

    /// <summary>
    /// How high it may come off its feet in all, in parts of its height. Who falls comes to lie as high as his clip says, or he would sink into the ground.
    /// </summary>
    public float Headroom { get; set; } = float.PositiveInfinity;

    /// <summary>How far to the viewer's left and right its clips and blows may carry its hips and its head, in parts of its height.</summary>
    public Vector2 Leeway { get; set; } = new(float.PositiveInfinity, float.PositiveInfinity);

    /// <summary>Whether its whole object is off the ground, so that its feet have nothing to stand on.</summary>
    public bool IsInAir { get; set; }

    /// <summary>How far it crouches to catch itself where it has landed, from 0 to 1.</summary>
    public float Catching { get; set; }

    /// <summary>The direction in the world in which a blow jerks its head, whatever the body does, and as length how hard.</summary>
    public Vector3 Jerk { get; set; }

    /// <summary>How far it keeps to <see cref="Stance"/> instead of what its animator plays, from 0 to 1.</summary>
    public float Calm { get; set; }

    /// <summary>The clip in which it stands, which runs at its own time.</summary>
    public AnimationClip? Stance { get; set; }
    Pose? calm;

    /// <summary>How it strikes.</summary>
    public AnimationClip? Swing { get; set; }

    /// <summary>Whether it stands in a fight and is ready for its next blow.</summary>
    public bool Waits { get; set; }

    readonly Readiness readiness = new();

    /// <summary>How the whole body leans (degrees) and is moved, on top of its clip.</summary>
    public Vector3 Lean { get; set; }

    /// <inheritdoc cref="Lean"/>
    public Vector3 Shift { get; set; }

    /// <summary>How far it stoops and breathes heavily. From 1 on it stoops as far as it can.</summary>
    public float Weariness { get; set; }

    /// <summary>The face that its head and eyes follow.</summary>
    public Place? Watched { get; set; }

    /// <summary>The figure at which its weapon points in the picture.</summary>
    public Figure? Victim { get; set; }

    /// <summary>Where others fight, in the world. While it waits, its weapon points there instead.</summary>
    public Vector3? Fight { get; set; }

    /// <summary>
    /// The share by which its body turns back to where it is seen half from the front, while it leans and steps ahead all the same. Null for the usual one.
    /// </summary>
    public float? Openness { get; set; }

    /// <summary>Those beside it whom its weapon doesn't cross in the picture, unless it strikes.</summary>
    public List<Figure> Beside { get; } = [];

    /// <summary>The expression of its face while the clip has none.</summary>
    public string Expression { get; set; } = "plain";

    /// <summary>Whether its clip doesn't change its face.</summary>
    public bool IsComposed { get; set; }

    /// <summary>Whether it shows anger where others show pain and worry.</summary>
    public bool Defiant { get; set; }

    /// <summary>Shows an expression for a short time, unless there is a stronger reason for another one.</summary>
    public void Feel(string expression, float seconds) => feelings.Feel(expression, seconds);

    /// <inheritdoc cref="Feelings.Forget"/>
    public void Forget() => feelings.Forget();

    /// <summary>Shows <see cref="Pose"/> and advances the swing of loose parts by the given time.</summary>
    /// <param name="turning">For how long heads turn to the viewer, if this is another time. 0 turns them at once.</param>
    public void Apply(float seconds = 0, float? turning = null)
    {
        if (acting is null)
            ShowFrame(seconds, turning ?? seconds);
    }

    void ShowFrame(float seconds, float turning)
    {
        if (Calm > 0 && Stance is { } stance)
        {
            (calm ??= new(Skeleton.Figure)).Sample(stance, swung);
            Pose.Blend(calm, Calm);
        }
        if (Stance is { } stands)
            readiness.Move(Pose, stands, Swing, Waits, swung, seconds);
        performs = Maths.MoveTowards(performs, isPerforming ? 1 : 0, Time.RealDelta / Performing);
        if (performs > 0)
            Pose.Blend(feat, performs);
        ShowFace(turning);
        if (Held > 0 && leansTo is null && performs == 0)
        {
            Held -= Time.RealDelta;
            if (isHeldLong)
                Land();
            if (Held <= 0 && isHeldLong)
            {
                held.CopyFrom(shown);
                loosened = 0;
            }
        }
        else
        {
            ShowPose(seconds, turning);
            if (performs == 0)
            {
                shown.Angles[0].X += leansTo ?? 0;
                leansTo = null;
            }
        }
        PlaceBody(seconds);
        foreach (var mount in mounts)
            Carry(mount);
    }

    /// <summary>Whoever stands still in a leap comes down in it.</summary>
    void Land()
    {
        const float pace = 1.2f;
        if (shown.Offsets[0].Y is > 0 and var high)
            shown.Offsets[0].Y = MathF.Max(0, high - pace * Time.RealDelta);
    }

    void ShowPose(float seconds, float turning)
    {
        const float opening = .85f;
        swung += seconds;
        shown.CopyFrom(Pose);
        if (FacesViewer)
            drag.Move(Place, Standing, seconds);
        foreach (var swing in shown.Skeleton.Swings)
            swing.Apply(Pose, shown, swung, drag.Angle);
        if (Weariness > 0)
            shown.Angles[chest].X += MathF.Min(Weariness, 1) * (Stoop + Breath * MathF.Sin(swung * Breathing));
        if (FacesViewer)
        {
            var camera = Camera.Main;
            var (viewer, aside) = camera ? (camera.Place.Angles.Y, FromMiddle(camera)) : (0, 0);
            var rests = Plays("idle") || Plays("guard");
            var away = Place.Angles.Y - viewer - 180;
            for (var i = 0; i < faces.Length; i++)
            {
                shown.Skeleton.Faces[i].Apply(shown, away, aside, rests, acting is { Runs: true }, Openness, ref faces[i], turning);
                if (i > 0)
                    continue;
                past = Maths.AngleBetween(0, away + faces[0]);
                // Who performs turns his chest to the viewer.
                var opened = -past * (opening * performs);
                shown.Angles[0].Y += opened;
                past += opened;
                past += Twist = TwistOf(past);
                TurnChest(shown);
            }
        }
        Step(shown);
        Reach();
        if (FacesViewer)
            elastic.Move(shown.Offsets[0] - Shift, seconds);
        if (loosened < 1)
        {
            loosened += Time.RealDelta / Loosening;
            shown.Blend(held, 1 - Maths.Step(0, 1, loosened));
            if (loosened >= 1)
                isHeldLong = false;
        }
    }

    /// <summary>The clip that one sees, and its time. Of what an animator plays, a <see cref="Calm"/> one hardly shows anything.</summary>
    internal AnimationClip? Clip => Strikes ? strikes : Calm > .5f && Stance is { } ? Stance : Pose.Clip;

    /// <inheritdoc cref="Clip"/>
    internal float ClipTime => Strikes ? strikesAt : Pose.Time;

    bool Plays(string kind) => Clip is { } clip && clip.Name.StartsWith(kind, StringComparison.Ordinal);

    /// <summary>How far it stands aside of the picture's middle. Few degrees already count as far.</summary>
    float FromMiddle(Camera camera)
    {
        const float far = .08f;
        var way = Place.Position - camera.Place.Position;
        return Math.Clamp(Vector3.Dot(way, camera.Place.Right) / (way.Length * far + .001f), -1, 1);
    }

    void ShowFace(float seconds)
    {
        var own = IsComposed && !Performs ? null : Pose.Clip?.ExpressionAt(Pose.Time);
        var name = Performs && own is { } ? own : feelings.Strongest(own ?? Expression, seconds);
        if (Defiant && name != "fallen")
            name = name is "plain" or "ready" ? "stern" : name is "hurt" or "worried" or "dizzy" ? "fierce" : name;
        name = feelings.Show(name, IsStiff || Performs ? 0 : seconds);
        if (name == "hurt")
            name = look?.Text("pain") ?? name;
        if (Pose.Skeleton.Expressions.TryGetValue(name, out var expression))
            face.Show(expression, swung, Watched && !Performs ? Gaze(Watched.Position - Place.Position) : null, seconds, look ? look.Number("mobile", 1) : 1);
    }

    /// <summary>How far a way leads aside of where the head looks, from -1 to its left to 1 to its right, and how high in the picture.</summary>
    Vector2 Gaze(Vector3 way)
    {
        const float most = .4f;
        var far = way.Length * most + .001f;
        var aside = (Quaternion.Inverse(Place.Rotation * rotations[head]) * way).X;
        var high = Camera.Main is var camera && camera ? Vector3.Dot(way, camera.Place.Up) : 0;
        return new(Math.Clamp(aside / far, -1, 1), Math.Clamp(high / far, -1, 1));
    }

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        (isPerforming, performs) = (false, 0);
        Prepare();
    }
}
