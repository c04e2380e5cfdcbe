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

    /// <summary>The colour of its weapon's strokes and blows. Null for that of its look.</summary>
    public Color? Strokes { get; set; }

    public Color StrokeColor => Strokes ?? Look!.Strokes;

    /// <summary>How far from the hand the tip of its weapon is, in parts of the figure's height.</summary>
    public float Tip => Look!.Hold switch
    {
        "pole" => 1.12f,
        "blade" or "heavy" => .92f,
        _ => .45f,
    };

    /// <summary>The expression of its face while the clip has none.</summary>
    public string Expression { get; set; } = "plain";

    /// <summary>Shows <see cref="Pose"/> and advances the swing of loose parts by the given time, unless it acts.</summary>
    /// <param name="turning">For how long heads turn to the viewer, if this is another time. 0 turns them at once.</param>
    public void Apply(float seconds = 0, float? turning = null)
    {
        if (!Acts)
            ShowFrame(seconds, turning ?? seconds);
    }

    void ShowFrame(float seconds, float turning)
    {
        performs = Maths.MoveTowards(performs, acting.Performs ? 1 : 0, Time.RealDelta / Performing);
        ShowFace(turning);
        ShowPose(seconds, turning);
        PlaceBody(seconds);
        foreach (var mount in mounts)
            Carry(mount);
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
        if (acting.Weariness > 0)
            shown.Angles[chest].X += MathF.Min(acting.Weariness, 1) * (Stoop + Breath * MathF.Sin(swung * Breathing));
        if (FacesViewer)
        {
            var camera = Camera.Main;
            var (viewer, aside) = camera ? (camera.Place.Angles.Y, FromMiddle(camera)) : (0, 0);
            var rests = Plays("idle") || Plays("guard");
            var away = Place.Angles.Y - viewer - 180;
            for (var i = 0; i < faces.Length; i++)
            {
                shown.Skeleton.Faces[i].Apply(shown, away, aside, rests, acting.Runs, ref faces[i], turning);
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
            elastic.Move(shown.Offsets[0] - lean * PerDegree, seconds);
    }

    bool Plays(string kind) => Pose.Clip is { } clip && clip.Name.StartsWith(kind, StringComparison.Ordinal);

    /// <summary>How far it stands aside of the picture's middle. Few degrees already count as far.</summary>
    float FromMiddle(Camera camera)
    {
        const float far = .08f;
        var way = Place.Position - camera.Place.Position;
        return Math.Clamp(Vector3.Dot(way, camera.Place.Right) / (way.Length * far + .001f), -1, 1);
    }

    void ShowFace(float seconds)
    {
        var own = Pose.Clip?.ExpressionAt(Pose.Time);
        var name = own ?? (Acts ? acting.Face : Expression);
        if (acting.IsDefiant && name != "fallen")
            name = name is "plain" or "ready" ? "stern" : name is "hurt" or "worried" ? "fierce" : name;
        name = feelings.Show(name, acting.Falls || Performs ? 0 : seconds);
        if (name == "hurt")
            name = look?.Text("pain") ?? name;
        if (Pose.Skeleton.Expressions.TryGetValue(name, out var expression))
            face.Show(expression, swung, acting.Watched is var watched && watched && !Performs ? Gaze(watched.Position - Place.Position) : null, seconds, look ? look.Number("mobile", 1) : 1);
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
        performs = 0;
        Prepare();
    }
}
