namespace Engine;

/// <summary>
/// A figure built from a <see cref="Look"/>. An animator writes <see cref="Pose"/> and calls <see cref="Apply"/>; objects with a
/// <see cref="Mount"/> below it follow its nodes. It faces its object's forward axis.
/// </summary>
public class Figure : ModelRenderer
{
    /// <summary>Degrees by which the weary stoop and by which each breath moves them, and how fast they breathe, in radians a second.</summary>
    const float Stoop = 24, Breath = 6, Breathing = 7;

    /// <summary>What the limbs do while a blow throws the body, in each way of <see cref="Reeling"/>.</summary>
    static readonly Pose[] reeling = [.. ((string[])["back", "double", "spin", "stagger"]).Select(static way => PoseOf("struck", way))];

    /// <summary>How it is bent round a blow that has just met it, and how it catches itself after that has thrown it.</summary>
    static readonly Pose met = PoseOf("struck", "met"), caught = PoseOf("struck", "caught");

    readonly Pose shown = new(Skeleton.Figure);

    /// <summary>
    /// The pose in which it has stood still for long, how far it has come back from there to its clip, and the seconds that this takes. After short stops one
    /// doesn't see it jump.
    /// </summary>
    readonly Pose held = new(Skeleton.Figure);
    bool isHeldLong;
    float loosened = 1;
    const float Loosening = .1f;

    /// <summary>Real seconds in which it begins to perform, and in which it breaks off for its blow.</summary>
    const float Performing = .08f;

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
    static readonly int[] feet = [Skeleton.Figure.Find("footR"), Skeleton.Figure.Find("footL")];
    static readonly bool[] arms = Marked("armR", "armL"), limbs = Marked("armR", "armL", "foreR", "foreL", "cuffR", "cuffL"), cuffs = Marked("cuffR", "cuffL");

    /// <summary>What is stretched and squashed between head and ground.</summary>
    static readonly bool[] trunk = Marked("root", "hips", "chest", "hem", "legR", "legL", "shinR", "shinL");

    /// <summary>How far its arms are stretched by a swing of its own, and by a blow that throws it, from 0 to 1, and by which share of their length at most.</summary>
    float reaching, flying;
    const float Longer = .6f;
    readonly Drag drag = new();
    readonly Aim aim;
    readonly Regard regard = new();
    readonly Elastic elastic = new();
    readonly Legs legs = new();

    /// <summary>How far its feet have stepped ahead under the bent body.</summary>
    Vector3 step;

    readonly List<Mount> mounts = [];
    readonly List<FigurePart> parts = [];
    Look? look;

    /// <summary>Its proportions. All that depends on the look is asked of it, as the setter doesn't run on copies of a figure.</summary>
    Physique Build => look ? look.Build : Skeleton.Figure.Usual;

    /// <summary>The way from the neck to the middle of the head.</summary>
    Vector3 ToFace => Build.On(head, HeadSurface.Middle) - Build.Rests[head];
    bool isNear, isClose;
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

    /// <summary>What limbs and feet do instead of the clip for a while, how far they have come to it, and until when.</summary>
    readonly Pose act = new(Skeleton.Figure);
    float acts;
    double actsUntil;

    /// <summary>Lets it leap, duck or parry for some real seconds, whatever its clip does meanwhile.</summary>
    /// <param name="way">The clips "act" tell what it does.</param>
    public void Act(string way, float seconds)
    {
        Take(act, "act", way);
        (strikes, actsUntil) = (null, Time.RealNow + seconds);
    }

    /// <summary>Lets it stand for some real seconds where the stroke of a swing begins, with its weapon far back.</summary>
    public void WindUp(AnimationClip swing, float seconds)
    {
        TakeSwing(swing, BeginOf(swing), 1);
        act.Offsets[0].Y = -Crouch;
        (strikes, actsUntil) = (null, Time.RealNow + seconds);
    }

    /// <summary>Lets it stand for some real seconds as one sees it soon after a clip has begun.</summary>
    public void Halt(AnimationClip clip, float seconds)
    {
        const float soon = .4f;
        TakeSwing(clip, soon, 0);
        act.Offsets[0].Y = Math.Min(act.Offsets[0].Y, 0); // Nobody rests in the air.
        (strikes, actsUntil) = (null, Time.RealNow + seconds);
    }

    /// <summary>How deep it crouches with its weapon drawn back. Nobody waits in the air, even if he will strike from there.</summary>
    const float Crouch = .05f;

    static float BeginOf(AnimationClip swing) => swing.Trail?.From ?? .22f;

    /// <summary>Takes the limbs of a swing at this time, while body and head stay turned as they are.</summary>
    /// <param name="drawn">How far its weapon is drawn back, from 0 to 1: the chest turns farther for it than the clip says.</param>
    void TakeSwing(AnimationClip swing, float time, float drawn)
    {
        const float farther = 1.5f;
        act.Sample(swing, time);
        (act.Angles[0].Y, act.Angles[head]) = (0, Vector3.Zero);
        act.Angles[chest].Y *= Maths.Blend(1, farther, drawn);
    }

    /// <summary>The blow that it shows instead of its clip, the moment of it that is seen, when it falls, and whether it has.</summary>
    AnimationClip? strikes;
    float strikesAt;
    double fallsAt;
    bool hasFallen;

    /// <summary>Whether it shows a blow of its own, whatever its clip does.</summary>
    public bool Strikes => strikes is { } && Time.RealNow < actsUntil;

    /// <summary>The real seconds in which its weapon then flies from far back to whom it meets.</summary>
    const float Stroke = .08f;

    /// <summary>How far it draws back its weapon for that, from 0 to 1.</summary>
    internal float Drawn => Strikes && !hasFallen ? Maths.Clamp01((float)(fallsAt - Time.RealNow) / Stroke) : 0;

    /// <summary>How firmly its arm and its weapon keep to the victim in such a blow, whatever the clip does with them, from 0 to 1. They let go after it has met him.</summary>
    internal float Leads
    {
        get
        {
            const float ending = .12f;
            return Strikes ? Maths.Clamp01(1 - (float)(Time.RealNow - fallsAt - BlowWave.Freeze) / ending) : 0;
        }
    }

    /// <summary>Lets it draw back its weapon for a blow, which falls after some real seconds. It stops there until <see cref="StrikeNow"/>.</summary>
    /// <param name="blow">The clip, whose call tells when it falls.</param>
    public void Strike(AnimationClip blow, float untilBlow)
    {
        const float late = .2f;
        (strikes, fallsAt, hasFallen) = (blow, Time.RealNow + untilBlow, false);
        actsUntil = fallsAt + late;
    }

    /// <summary>The blow falls now, stands still for a moment, and is seen ending for some real seconds in all.</summary>
    public void StrikeNow(float seconds)
    {
        (fallsAt, hasFallen) = (Time.RealNow, true);
        actsUntil = fallsAt + seconds;
    }

    /// <summary>It stays far drawn back until just before the blow, so that one sees what comes, and then the weapon flies there.</summary>
    void ShowStrike(AnimationClip blow)
    {
        const float leap = .25f;
        var falls = blow.Events[0].Time;
        var since = (float)(Time.RealNow - fallsAt);
        var drawn = Drawn;
        strikesAt = hasFallen ? falls + MathF.Max(since - BlowWave.Freeze, 0) : Maths.Blend(falls, BeginOf(blow), drawn);
        TakeSwing(blow, strikesAt, drawn);
        act.Angles[chest].Y = ChestTurn(act);
        if (!hasFallen)
            act.Offsets[0].Y = Maths.Blend(-Crouch, act.Offsets[0].Y, Maths.Step(-leap, -Stroke, since));
    }

    public void EndAct() => actsUntil = 0;

    /// <summary>What it performs for the viewer, and how far it has come to that from what its animator plays, from 0 to 1.</summary>
    readonly Pose feat = new(Skeleton.Figure);
    float performs;
    bool isPerforming;
    internal bool Performs => performs > .5f;

    /// <summary>
    /// Shows a moment of a clip above whatever its animator plays, until it is called without one. It is seen from its own height then, and only stands still in its
    /// blow when it has ended.
    /// </summary>
    public void Perform(AnimationClip? clip, float time = 0)
    {
        isPerforming = clip is { };
        if (clip is { })
            feat.Sample(clip, time);
    }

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

    /// <summary>To which side of the picture it looks on a march: -1 left, 1 right. Elsewhere it is null, and who turns back from straight away looks to the inner side.</summary>
    public float? Side { get; set; }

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
        ShowFace(turning ?? seconds);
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
            ShowPose(seconds, turning ?? seconds);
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
            var (viewer, aside) = camera ? (camera.Place.Angles.Y, -Side ?? FromMiddle(camera)) : (0, 0);
            var rests = Plays("idle") || Plays("guard");
            var away = Place.Angles.Y - viewer - 180;
            for (var i = 0; i < faces.Length; i++)
            {
                shown.Skeleton.Faces[i].Apply(shown, away, aside, rests, Side.HasValue, Openness, ref faces[i], turning);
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

    /// <summary>Stretches the arms while they draw back and strike, or one would hardly see them beside the head.</summary>
    void Reach()
    {
        const float begins = .4f, strikes = .16f, ends = .34f, performing = .7f;
        reaching = Performs ? performing : (Clip, ClipTime) is ({ Events: [var hit, ..] }, var now) ? Maths.Step(0, hit.Time * begins, now) * Maths.Step(hit.Time + ends, hit.Time + strikes, now) : 0;
    }

    /// <summary>How far a waist turns the chest back to the viewer, or he would see a face over a back. Who passes his opposite changes the side there.</summary>
    /// <param name="away">How many degrees the hips look past the viewer.</param>
    static float TwistOf(float away)
    {
        const float free = 84, most = 38;
        return -MathF.CopySign(Math.Clamp(MathF.Min(MathF.Abs(away) - free, 180 - MathF.Abs(away)), 0, most), away);
    }

    /// <summary>Turns the chest back to the viewer. No swing turns it on until one sees the back.</summary>
    void TurnChest(Pose pose) => pose.Angles[chest].Y = Twist + ChestTurn(pose);

    float ChestTurn(Pose pose)
    {
        const float farthest = 88;
        return Math.Clamp(pose.Angles[chest].Y, -MathF.Max(0, farthest + past), MathF.Max(0, farthest - past));
    }

    /// <summary>How far it stands aside of the picture's middle. Few degrees already count as far.</summary>
    float FromMiddle(Camera camera)
    {
        const float far = .08f;
        var way = Place.Position - camera.Place.Position;
        return Math.Clamp(Vector3.Dot(way, camera.Place.Right) / (way.Length * far + .001f), -1, 1);
    }

    void Step(Pose pose)
    {
        pose.Offsets[0].Z *= pose.Offsets[0].Z > 0 ? Stride : 1;
        pose.Offsets[0].Y *= pose.Offsets[0].Y > 0 && !IsStiff ? MathF.Max(1, Stride / 2) * Leaping : 1;
        pose.Angles[0].X *= pose.Angles[0].X > 0 ? Bending : 1;
        pose.Offsets[0] += Shift + readiness.Shift;
        pose.Angles[0] += Lean + readiness.Lean;
    }

    /// <summary>Samples the pose in which the body was seen at another time of its clip.</summary>
    internal void Recall(Pose pose, float time)
    {
        pose.Sample(Clip!, time);
        Step(pose);
        pose.Angles[0].Y += faces[0];
        TurnChest(pose);
    }

    /// <summary>Where a node is in a pose, within the figure's object.</summary>
    internal (Vector3 Position, Quaternion Rotation) NodeIn(Pose pose, int node)
    {
        var whole = Ahead(pose.Angles[0]);
        return NodeIn(pose, node, whole, new(whole, IsStiff));
    }

    (Vector3 Position, Quaternion Rotation) NodeIn(Pose pose, int node, Quaternion whole, in Spine spine)
    {
        var (rests, carrier) = (Build.Rests, pose.Skeleton.Parents[node]);
        if (carrier < 0)
            return (rests[node] + pose.Offsets[node] + StepUnder(whole, spine) - new Vector3(0, legs.Sunk), spine[node] * whole);
        var (position, rotation) = NodeIn(pose, carrier, whole, spine);
        return (position + rotation * Vector3.Scale(SizeOf(carrier), rests[node] - rests[carrier] + pose.Offsets[node]),
            Turned(node, rotation, pose.Angles[node], spine));
    }

    /// <summary>
    /// How far the feet step ahead under a body that bends over them, so that its chest comes as far forwards as if it leaned from the ground.
    /// </summary>
    Vector3 StepUnder(Quaternion whole, in Spine spine)
    {
        var rests = Build.Rests;
        var foot = spine[0] * whole;
        var way = whole * rests[chest] - foot * rests[hips] - spine[hips] * foot * (rests[chest] - rests[hips]);
        return new(0, 0, MathF.Max(way.Z, 0));
    }

    /// <summary>The whole body bends towards its foe, also where it is turned back to the viewer.</summary>
    static Quaternion Ahead(Vector3 angles) =>
        Quaternion.FromAngles(MathF.Max(angles.X, 0), 0, 0) * Quaternion.FromAngles(MathF.Min(angles.X, 0), angles.Y, angles.Z);

    /// <summary>How a node is turned on its carrier. Most nodes hang straight on it, and neither bend nor aim.</summary>
    Quaternion Turned(int node, Quaternion carrier, Vector3 angles, in Spine spine)
    {
        var rotation = angles == Vector3.Zero ? carrier : carrier * Quaternion.FromAngles(angles);
        if (Spine.Bends(node))
            rotation = spine[node] * rotation;
        return Aim.Turns(node) ? aim.Lead(node, aim[node] * Aimed(node, rotation)) : rotation;
    }

    /// <summary>A raised arm strikes where the foe is, although the body is turned back to the viewer. A hanging one goes with the body.</summary>
    Quaternion Aimed(int node, Quaternion rotation)
    {
        var turned = faces[0] + Twist;
        if (turned == 0 || !arms[node])
            return rotation;
        // Straight away from the viewer, the weapon would vanish behind the head.
        const float seen = 47;
        var (down, back) = ((rotation * Vector3.Up).Y, MathF.Abs(turned));
        back = MathF.Max(0, back - 2 * MathF.Max(0, back - seen)) * (1 - performs);
        return Quaternion.Around(Vector3.Up, -MathF.CopySign(back, turned) * (1 - down * down)) * rotation;
    }

    void PlaceBody(float seconds)
    {
        if (Strikes)
            ShowStrike(strikes!);
        // In parts of the figure's height, and in degrees.
        const float far = .42f, high = .1f, bent = 46, leastBent = .3f, limp = 1.6f, flailing = .7f, acting = .09f, waist = .54f;
        var force = Blow.Length;
        var blow = force > 0 ? Quaternion.Inverse(Place.Rotation) * Blow : Vector3.Zero;
        var thrown = blow * (far * Room) + new Vector3(0, high * force + Risen, 0) + met.Offsets[0] * Crushed;
        force = MathF.Min(force * limp, 1);
        flying = MathF.Max(force, Catching) * flailing;
        var (parents, rests) = (shown.Skeleton.Parents, Build.Rests);
        var (up, viewer) = (Vector3.Up, Vector3.Zero);
        if (FacesViewer && Camera.Main is var camera && camera)
        {
            var own = Quaternion.Inverse(Place.Rotation);
            // Who performs is seen from his own height.
            (up, viewer) = (own * Maths.Blend(camera.Place.Up, Vector3.Up, performs).Normalized, own * Maths.Blend(-camera.Place.Forward, -camera.Place.Forward with { Y = 0 }, performs).Normalized);
            var turning = seconds > 0 ? MathF.Max(seconds, Time.RealDelta) : 0; // All look at a great skill at once, also while time almost stands still.
            var middle = Place.ToWorld((positions[head] + ToFace) * Height);
            regard.Turn(Watched && !Performs ? own * (Watched!.Position - middle) : null, Quaternion.FromAngles(0, faces[0] + Twist, 0) * Vector3.Forward,
                up, own * (camera.Place.Position - middle), turning);
            Vector3? victim = Fight is { } fight ? fight + new Vector3(0, waist * Height, 0) : Victim ? Victim!.Place.ToWorld(new(0, waist * Victim.Height, 0)) : null;
            aim.Take(victim is { } at ? Place.ToLocal(at) / Height : null, up, viewer, turning);
        }
        // Who flies towards the viewer stays upright, or nothing but his crown would be seen.
        var ahead = (up with { Y = 0 }).Normalized;
        var bending = Upright(blow);
        var bend = Quaternion.Around(Vector3.Cross(Vector3.Up, bending), bent * Maths.Blend(leastBent, 1, Room) * bending.Length);
        var jerk = Jerked(bending + (Jerk == Vector3.Zero ? Jerk : Upright(Quaternion.Inverse(Place.Rotation) * Jerk)));
        var struck = reeling[Reeling % reeling.Length];
        acts = Maths.MoveTowards(acts, Time.RealNow < actsUntil ? 1 : 0, Time.RealDelta / acting);
        if (acts > 0)
            thrown += act.Offsets[0] * acts;
        var spine = default(Spine);
        for (var i = 0; i < parents.Length; i++)
        {
            var (angles, carrier) = (shown.Angles[i], parents[i]);
            // Body and head may be turned back to the viewer, and stay so.
            var turned = new Vector3(0, carrier < 0 || i == head ? angles.Y : i == chest ? Twist : 0, 0);
            if (force > 0 && struck.Angles[i] != Vector3.Zero)
                angles = Maths.Blend(angles, struck.Angles[i] + turned, force);
            if (Crushed > 0 && met.Angles[i] != Vector3.Zero)
                angles = Maths.Blend(angles, met.Angles[i] + turned, Crushed);
            if (Catching > 0 && caught.Angles[i] != Vector3.Zero)
                angles = Maths.Blend(angles, caught.Angles[i] + turned, Catching);
            if (acts > 0 && act.Angles[i] != Vector3.Zero)
                angles = Maths.Blend(angles, act.Angles[i] + turned, acts);
            if (carrier < 0)
            {
                var stroke = Ahead(angles);
                var whole = bend * stroke;
                (spine, step) = (new(whole, IsStiff), StepUnder(stroke, new(stroke, IsStiff)));
                var off = shown.Offsets[i] + thrown;
                off.Y = MathF.Min(off.Y, MathF.Max(Headroom, IsStiff || Performs ? shown.Offsets[i].Y : 0));
                (positions[i], rotations[i]) = (rests[i] + off + step, spine[i] * whole);
            }
            else
                (positions[i], rotations[i]) = (positions[carrier] + rotations[carrier] * Vector3.Scale(SizeOf(carrier), rests[i] - rests[carrier] + shown.Offsets[i]),
                    Turned(i, rotations[carrier], angles, spine));
            if (cuffs[i])
                positions[i] += rotations[carrier] * new Vector3(0, FallBack(rotations[carrier]));
            else if (FacesViewer && (i == head || i == halo))
            {
                var risen = Rise(rotations[carrier], rotations[i], up) * rotations[i];
                rotations[i] = jerk * regard.Apply(ShowEyes(risen, up, viewer) * risen, Uprightness(rotations[carrier]));
            }
            else if (i == hair)
                rotations[i] = Behind(rotations[carrier], rotations[chest], rotations[i]);
        }
        Vector3? left = FacesViewer ? Vector3.Cross(Vector3.Up, viewer).Normalized : null;
        if (left is { } side)
            KeepInLeeway(side);
        if (FacesViewer && !IsStiff)
            Arms.KeepOutside(positions, rotations);
        legs.Stand(this, Height, positions, rotations, SizeOf(hips), IsStiff, left, seconds);

        Vector3 Upright(Vector3 way) => way - ahead * MathF.Min(0, Vector3.Dot(way, ahead));
    }

    /// <summary>How far it is held back from the left now, or from the right below 0.</summary>
    float heldBack;

    void KeepInLeeway(Vector3 left)
    {
        const float falling = 2; // Who falls lies where he falls, but doesn't jump there.
        // A head that hangs over is far beside its neck.
        var (one, other) = (Vector3.Dot(positions[hips], left), Vector3.Dot(positions[head] + rotations[head] * ToFace, left));
        heldBack = IsStiff ? Maths.MoveTowards(heldBack, 0, falling * Time.RealDelta)
            : MathF.Max(0, MathF.Max(one, other) - Leeway.X) + MathF.Min(0, MathF.Min(one, other) + Leeway.Y);
        if (heldBack != 0)
            for (var i = 0; i < positions.Length; i++)
                positions[i] -= left * heldBack;
    }

    /// <summary>How a blow tosses a head aside or back.</summary>
    static Quaternion Jerked(Vector3 way)
    {
        const float most = 38;
        return Quaternion.Around(Vector3.Cross(Vector3.Up, way), most * MathF.Min(way.Length, 1));
    }

    /// <summary>How far a sleeve slides from the hand to the elbow, the more the higher the hand is raised.</summary>
    static float FallBack(Quaternion forearm)
    {
        const float farthest = .085f, lowest = -.4f, highest = .5f;
        return farthest * Maths.Step(lowest, highest, -(forearm * Vector3.Up).Y);
    }

    /// <summary>Lets hair fall freely behind the neck and the back, but not through them, or it would hang under the chin like a beard.</summary>
    static Quaternion Behind(Quaternion head, Quaternion body, Quaternion hair)
    {
        var toHead = Quaternion.Inverse(head);
        var up = toHead * (hair * Vector3.Up);
        var least = MathF.Max(0, (toHead * (body * Vector3.Up)).Z);
        return up.Z >= least ? hair : head * Quaternion.Between(up, up with { Z = least }) * toHead * hair;
    }

    /// <summary>
    /// Keeps a face readable, however the body leans and however steeply the viewer looks down: its crown points up in the picture, but for a
    /// rest that lets it nod. On who has fallen, it lies too, but whom a blow or a lunge bends just as far keeps his face up.
    /// </summary>
    Quaternion Rise(Quaternion body, Quaternion node, Vector3 up)
    {
        const float share = .75f;
        return Maths.Blend(Quaternion.Identity, Quaternion.Between(node * Vector3.Up, up), share * Uprightness(body));
    }

    /// <summary>0 for who has fallen.</summary>
    float Uprightness(Quaternion body)
    {
        const float steepest = -.7f;
        return Maths.Clamp01(5 * ((body * Vector3.Up).Y - (IsStiff ? 0 : steepest)));
    }

    /// <summary>
    /// Turns a face back towards the viewer until both its eyes are seen, whatever a swing does with the body. Straight from the side it would look flat.
    /// Only who looks straight away from the viewer shows the back of his head, so that he doesn't jerk it from one shoulder to the other.
    /// </summary>
    static Quaternion ShowEyes(Quaternion head, Vector3 up, Vector3 viewer)
    {
        const float seen = 41, most = 3; // Degrees to the viewer, and how many for each one that is left to his opposite.
        var ahead = head * Vector3.Forward;
        var (toViewer, aside) = (Vector3.Dot(ahead, viewer), Vector3.Dot(ahead, Vector3.Cross(up, viewer)));
        var angle = MathF.Atan2(aside, toViewer) / Maths.ToRadians;
        var back = MathF.Min(MathF.Abs(angle) - seen, most * (180 - MathF.Abs(angle)));
        return back > 0 ? Quaternion.Around(up, -MathF.CopySign(back, angle)) : Quaternion.Identity;
    }

    /// <summary>Tells for each node of the skeleton whether it is one of these.</summary>
    static bool[] Marked(params string[] nodes)
    {
        var marked = new bool[Skeleton.Figure.Count];
        foreach (var node in nodes)
            marked[Skeleton.Figure.Find(node)] = true;
        return marked;
    }

    static Pose PoseOf(string name, string way)
    {
        var pose = new Pose(Skeleton.Figure);
        Take(pose, name, way);
        return pose;
    }

    static void Take(Pose pose, string name, string way)
    {
        pose.Clear();
        if (AnimationClip.Find(name, way) is { } clip)
            pose.Sample(clip, 0);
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

    /// <summary>Where a node is now, within the figure's object.</summary>
    public (Vector3 Position, Quaternion Rotation) NodeAt(int node) => (positions[node] * Height, rotations[node]);

    /// <summary>Its feet and the middle of its head, in the space of another figure's body.</summary>
    internal (Vector3 Feet, Vector3 Face) SpanIn(Figure other)
    {
        return (Within(positions[0]), Within(positions[head] + rotations[head] * ToFace));

        Vector3 Within(Vector3 point) => other.Place.ToLocal(Place.ToWorld(point * Height)) / other.Height;
    }

    /// <summary>The ground under the body, which a lunge or a leap takes away from the figure's object.</summary>
    public Vector3 Standing => Place.ToWorld((NodeAt(0).Position - step * Height) with { Y = 0 });

    /// <summary>The spot on the ground between its feet.</summary>
    public Vector3 BetweenFeet => Place.ToWorld(((positions[feet[0]] + positions[feet[1]]) * (Height / 2)) with { Y = 0 });

    /// <summary>Where its feet are in the world, and how high above the ground, in parts of its height.</summary>
    internal (Vector3 Position, float Height) FootAt(int side)
    {
        var at = positions[feet[side]];
        return (Place.ToWorld(at * Height), MathF.Max(0, at.Y - Build.Rests[feet[side]].Y));
    }

    public Vector3 UnderHead => Place.ToWorld(NodeAt(head).Position with { Y = 0 });

    /// <summary>The height of a head without a hat.</summary>
    public const float BareCrown = 1.4f;

    /// <summary>How high it reaches with all that it wears on its head while it stands upright, for a look of normal height.</summary>
    public float Crown
    {
        get
        {
            var crown = Build.On(head, new(0, BareCrown, 0)).Y;
            if (look && look.BuiltMesh(Detail ?? Quality.Detail) is { } mesh)
                foreach (var tip in mesh.Tips(head))
                    crown = Math.Max(crown, tip.Y);
            return crown;
        }
    }

    /// <summary>Half its width while it stands upright, for a look of normal height.</summary>
    public float HalfWidth
    {
        get
        {
            const float usual = .3f;
            return look && look.BuiltMesh(Detail ?? Quality.Detail) is { } mesh ? mesh.HalfWidth : usual;
        }
    }

    /// <summary>Where a camera sees what these nodes carry, in shares of the picture. Null until the body is built, for nothing, and beside the camera.</summary>
    public Rect? SeenIn(Camera camera, ReadOnlySpan<int> nodes)
    {
        if (!look || look.BuiltMesh(Detail ?? Quality.Detail) is not { } mesh)
            return null;
        var toPicture = camera.Projection * camera.View * Place.LocalToWorld * Matrix.Of(Vector3.Zero, Quaternion.Identity, Vector3.One * Height);
        var (left, right, low, high) = (float.PositiveInfinity, float.NegativeInfinity, float.PositiveInfinity, float.NegativeInfinity);
        foreach (var node in nodes)
        {
            var turned = toPicture * Matrix.Of(positions[node] - rotations[node] * Build.Rests[node], rotations[node], Vector3.One);
            foreach (var point in mesh.Hulls[node])
            {
                var seen = turned.Project(point);
                (left, right, low, high) = (MathF.Min(left, seen.X), MathF.Max(right, seen.X), MathF.Min(low, seen.Y), MathF.Max(high, seen.Y));
            }
        }
        return left < right && Vector3.Dot(Place.Position - camera.Place.Position, camera.Place.Forward) > 0
            ? new((left + 1) / 2, (low + 1) / 2, (right - left) / 2, (high - low) / 2) : null;
    }

    float Height => look ? look.Height : 1;

    internal void Add(Mount mount)
    {
        mounts.Add(mount);
        Carry(mount);
    }

    internal void Remove(Mount mount) => mounts.Remove(mount);

    void Carry(Mount mount)
    {
        var (position, rotation) = NodeAt(mount.Number);
        mount.Place.LocalPosition = mount.OnTop ? Top(mount.Number) : position;
        mount.Place.LocalRotation = mount.Upright ? Quaternion.Identity : rotation;
    }

    /// <summary>The point above a node that is as high in the picture as the topmost point of what it carries.</summary>
    Vector3 Top(int node)
    {
        const float bareHead = .6f;
        var (position, rotation) = NodeAt(node);
        var up = Quaternion.Inverse(Place.Rotation) * (Camera.Main is var camera && camera ? camera.Place.Up : Vector3.Up);
        if (!look || look.BuiltMesh(Detail ?? Quality.Detail) is not { } mesh)
            return position + up * (bareHead * Height);
        var rise = 0f;
        foreach (var tip in mesh.Tips(node))
            rise = Math.Max(rise, Vector3.Dot(rotation * (tip - Build.Rests[node]), up));
        return position + up * (rise * Height);
    }

    internal void Join(FigurePart part)
    {
        if (!parts.Contains(part))
            parts.Add(part);
    }

    /// <summary>From near it waits for its finest mesh, or one would see its corners.</summary>
    private protected override ModelMesh? Mesh =>
        look ? isNear && (isClose ? look.Mesh(Look.Finest) : look.FinestMesh) is { } finest ? finest : look.Mesh(Detail ?? Quality.Detail) : null;

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
    {
        // In design pixels: from this height on, the corners of heads and shoulders show, and from the next one on, those of the light.
        const float near = 265, close = 480;
        var slope = camera.Orthographic ? camera.Size : MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * Vector3.Dot(Place.Position - camera.Place.Position, camera.Place.Forward);
        var height = 1.4f * MathF.Abs(Place.WorldScale.Y) * App.Height / (2 * slope);
        (isNear, isClose) = (Quality.Outlines && height > near, height > close);
        base.DrawItself(camera, viewProjection, target);
    }

    private protected override bool IsClose => isClose;

    /// <summary>Only the rim of this line is seen, and there every mesh of a figure looks alike.</summary>
    private protected override ModelMesh Around(ModelMesh mesh) =>
        isNear && look && look.BuiltMesh(Detail ?? Quality.Detail) is { } usual ? usual : mesh;

    void Prepare()
    {
        if (!look || !Window.IsOpen)
            return;
        look.Prepare(Detail ?? Quality.Detail);
        if (FacesViewer && Quality.Outlines)
            look.Prepare(); // A fighter may be shown close up at any moment.
    }

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        (isPerforming, performs) = (false, 0);
        Prepare();
    }

    /// <summary>Parts without a material of their own are drawn together with the body.</summary>
    private protected override void DrawPieces(ModelMesh mesh, in View view)
    {
        var (start, end) = (0, 0);
        var material = SharedMaterial;
        foreach (var (name, partEnd) in mesh.Parts)
        {
            var own = MaterialOf(name);
            if (!ReferenceEquals(own, material))
            {
                DrawPiece(start, end, view);
                (start, material) = (end, own);
            }
            end = partEnd;
        }
        DrawPiece(start, end, view);

        void DrawPiece(int start, int end, in View view)
        {
            if (material is not null)
                Draw(mesh, start, end - start, material, view);
        }
    }

    /// <summary>Returns null for a hidden part.</summary>
    Material? MaterialOf(string part)
    {
        foreach (var own in parts)
            if (own && own.Part == part)
                return !own.Active || !own.Object.ActiveInTree ? null : own.SharedMaterials.Length > 0 ? own.SharedMaterial : SharedMaterial;
        return SharedMaterial;
    }

    internal override (Vector3 Center, float Radius) Bounds
    {
        get
        {
            // Weapons and tails reach as far as the figure is tall.
            var height = Height * MathF.Abs(Place.WorldScale.Y);
            return (Place.Position + new Vector3(0, .8f * height), 2.2f * height);
        }
    }

    private protected override void PlaceNodes()
    {
        const float squash = .16f, crushed = .2f;
        var force = Blow.Length * squash + Crushed * crushed;
        var toWorld = Place.LocalToWorld * Matrix.Of(Vector3.Zero, Quaternion.Identity, new Vector3(1 + force, 1 - force, 1 + force) * Height);
        var rests = Build.Rests;
        for (var i = 0; i < positions.Length; i++)
            SetNode(i * 3, toWorld * (legs.Skirt(i) ?? Matrix.Of(positions[i] - rotations[i] * Vector3.Scale(SizeOf(i), rests[i]), rotations[i], SizeOf(i))));
        var size = Build.SizeOf(head);
        var placed = toWorld * Matrix.Of(positions[head] - rotations[head] * Vector3.Scale(size, shown.Skeleton.Rests[head]), rotations[head], size);
        if (FacesViewer && placed.Point(HeadSurface.Middle) is var middle)
            Head = new(middle.X, middle.Y, middle.Z, Height * MathF.Abs(Place.WorldScale.Y));
        face.Place(placed, Nodes.AsSpan(positions.Length * 3), Viewer());
    }

    Vector3 SizeOf(int node) => IsStiff ? Vector3.One : trunk[node] ? elastic.Size : limbs[node] ? new(1, 1 + Longer * MathF.Max(reaching, flying), 1) : Vector3.One;

    /// <summary>From how many degrees aside its head is seen. Straight from above it is none.</summary>
    float Viewer()
    {
        const float least = .3f;
        if (!FacesViewer || Camera.Main is not { } camera)
            return 0;
        var (position, rotation) = NodeAt(head);
        var way = Quaternion.Inverse(Place.Rotation * rotation) * (camera.Place.Position - Place.ToWorld(position)).Normalized;
        return MathF.Atan2(way.X, MathF.Max(way.Z, least)) / Maths.ToRadians;
    }

    /// <summary>Draws a low-detail body into the shadow texture.</summary>
    internal void DrawShadow(Material material, in Matrix projection)
    {
        if (!look)
            return;
        PlaceNodes();
        var shader = material.Shader;
        Raylib_cs.Rlgl.EnableShader(shader.Use());
        shader.SetMatrix(projection);
        shader.SetVectors("_Nodes", Nodes);
        look.ShadowMesh.Draw(0, look.ShadowMesh.Corners);
    }
}
