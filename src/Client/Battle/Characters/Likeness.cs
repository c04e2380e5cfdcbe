namespace Game;

/// <summary>
/// What is seen of a fighter while his own object is still off. His wave springs up before the marching heroes, all in the same way, one after another, and
/// leaps back before them to the court on which it will fight. Those who serve a great demon wait there with him.
/// </summary>
public class Likeness : Component
{
    /// <summary>How near the heroes are when the first who serves a great demon turns to them.</summary>
    const float Near = 11;

    /// <summary>Seconds in which the view turns to the road when the heroes set off, and in a wide picture leaves behind what stands at the last court.</summary>
    static float Turning => App.Television ? 1.5f : .7f;

    /// <summary>Seconds from one to the next, and until he who has leapt stands straight again.</summary>
    const float Pace = .12f, Settling = .25f;

    /// <summary>
    /// How far behind his place one waits, whether nobody sees him there, how high he leaps from there, and the seconds that it takes.
    /// Who is seen waiting at his place has his back to the road.
    /// </summary>
    static readonly (float Behind, bool IsHidden, float Leap, float Seconds)[] ways =
    [
        (0, false, .25f, .35f),
        (2.2f, false, 0, .6f),
        (0, true, .35f, .45f),
        (2, false, .3f, .45f),
    ];

    /// <summary>
    /// The seconds in which he springs up out of a cloud of dust when he is first seen, and his size at the beginning. So he is whole from the first moment:
    /// out of the ground, his head would come without a body.
    /// </summary>
    const float Springing = .22f, Smallest = .2f;
    float seen;

    static readonly SceneObject? dust = UResources.Load<SceneObject>("effect/landing");

    /// <summary>All who wait.</summary>
    internal static readonly List<Likeness> All = [];

    public CharacterRenderer Fighter;

    /// <summary>How many come before him.</summary>
    public int Turn;

    /// <summary>How many waves came before his.</summary>
    public int Wave;

    Figure figure = null!;
    Animator animator = null!;
    Vector3 size;
    float clock, waited;
    bool isDown, isOpposed;

    /// <summary>How far to the viewer's right he is shown of where he stands.</summary>
    float? aside;
    float asideSpeed;

    /// <summary>How much larger he is shown for his distance, so that the wave is met as large as the team.</summary>
    float larger = 1;

    /// <summary>Whether he has been in the picture as a whole. From then on he stays in it.</summary>
    internal bool IsShown { get; private set; }

    (float Behind, bool IsHidden, float Leap, float Seconds) Way => ways[Wave % ways.Length];

    /// <summary>The room that he needs to each side, to be seen whole.</summary>
    internal float HalfWidth => (Formation.WithArms + Crowd.Wider(Fighter)) * Fighter.Stature * larger;

    /// <summary>Whether the viewer has seen him.</summary>
    internal bool HasCome => clock > Turn * Pace || !Way.IsHidden;

    protected override void OnStarted()
    {
        figure = Object.Get<Figure>()!;
        animator = Object.Get<Animator>()!;
        size = Place.LocalScale;
        All.Add(this);
    }

    protected override void OnDestroyed() => All.Remove(this);

    /// <summary>The figure in which a fighter is seen now.</summary>
    internal static Figure? FigureOf(CharacterRenderer fighter)
    {
        foreach (var waiting in All)
            if (ReferenceEquals(waiting.Fighter, fighter))
                return waiting.figure;
        return fighter.MainRenderer as Figure;
    }

    /// <summary>
    /// The middle of all who wait. They turn round it with the view, so that it shows them side by side from the road as well as from their court.
    /// </summary>
    static Vector3 Middle
    {
        get
        {
            var sum = Vector3.Zero;
            foreach (var waiting in All)
                sum += waiting.Fighter.MainRenderer!.Place.Position;
            return sum / All.Count;
        }
    }

    /// <summary>Whether they wait with a great demon.</summary>
    static bool ServesDemon => All.Exists(static waiting => waiting.Fighter.Object.Get<BossGestures>());

    /// <summary>The middle of the heroes as they are seen, if any lives.</summary>
    static Vector3? Team
    {
        get
        {
            var (sum, count) = (Vector3.Zero, 0);
            foreach (var hero in Hero.HeroList)
                if (hero && hero.characterHealth.isAlive)
                    (sum, count) = (sum + hero.characterRenderer.Standing, count + 1);
            return count > 0 ? sum / count : null;
        }
    }

    /// <summary>
    /// How far the wave has come from its court to meet the team. In a high picture it is always seen near before the heroes, who gain on it slowly until it
    /// stands. In a wide one it keeps up with them at their side, as near to the viewer as they are. Just before the fight it stands on its court.
    /// </summary>
    static Vector3 Advance(Vector3 middle, Vector3 right)
    {
        const float arriving = 4, arrived = 1, gaining = .2f, beside = 6, behind = .8f;
        if (Team is not { } team || GameManager.ins.gameModeBase is not MarchMode march || ServesDemon)
            return Vector3.Zero;
        var comes = Maths.Step(arrived, arriving, march.WayToFight);
        if (App.Television)
            return ((team + right * beside + Vector3.Cross(right, Vector3.Up) * behind - middle) with { Y = 0 }) * comes;
        var near = All.Exists(static waiting => waiting.Fighter.IsGiant) ? 5.6f : 4.8f; // Nobody's head is behind the controls above.
        var way = (team - middle) with { Y = 0 };
        return way.Normalized * (Math.Max(0, way.Length - near) * (1 - gaining) * comes);
    }

    /// <summary>
    /// How far aside he is shown for all to wait in one row with air between them, as long as the heroes are far. In a high picture the row also stands
    /// above the team, or the view would have to leave the team at one side to show both.
    /// </summary>
    float InRow(Vector3 at, Camera view, Vector3 middle)
    {
        const float near = 0, far = 6;
        var (widest, beside, farthest) = App.Television ? (.38f, .28f, 4.5f) : (.84f, 0f, 1.6f);
        if (Fighter.IsGiant && All.Count == 1 || GameManager.ins.gameModeBase is not MarchMode { Goal: not null } march)
            return 0;
        var right = view.Place.Right;
        var (own, before, whole) = (Lateral(this), 0f, 0f);
        foreach (var other in All)
        {
            var room = 2 * other.HalfWidth;
            whole += room;
            if (other == this)
                before += room / 2;
            else if (Lateral(other) is var others && (others < own || others == own && other.Turn < Turn))
                before += room;
        }
        var depth = Vector3.Dot(middle - view.Place.Position, view.Place.Forward);
        var picture = 2 * depth * MathF.Tan(view.FieldOfView / 2 * Maths.ToRadians) * App.Width / App.Height;
        var centre = Math.Clamp(Vector3.Dot(view.Place.Position - middle, right) + beside * picture, -farthest, farthest);
        var place = centre + (before - whole / 2) * Math.Min(1, widest * picture / whole);
        // Who stands farther behind would be seen nearer to the picture's middle, and so behind another.
        var behind = Vector3.Dot(at - view.Place.Position, view.Place.Forward) / depth;
        var wanted = (Vector3.Dot(middle - view.Place.Position, right) + place) * behind;
        return (wanted - Vector3.Dot(at - view.Place.Position, right)) * Maths.Step(near, far, march.WayLeft);

        float Lateral(Likeness waiting) =>
            Vector3.Dot(Quaternion.FromAngles(0, RingView.Turned, 0) * (waiting.Fighter.MainRenderer!.Place.Position - middle), right);
    }

    float LargerAt(Vector3 at, Camera view)
    {
        const float near = 0, far = 5, most = 1.35f;
        if (Team is not { } team || ServesDemon || Fighter.IsGiant || GameManager.ins.gameModeBase is not MarchMode march)
            return 1;
        var farther = Vector3.Dot(at - view.Place.Position, view.Place.Forward) / Vector3.Dot(team - view.Place.Position, view.Place.Forward);
        return Maths.Blend(1, Math.Clamp(farther, 1, most), Maths.Step(near, far, march.WayToFight));
    }

    /// <summary>How strongly he is marked as an opponent. From afar, outlines and rings would make stickers of all who wait.</summary>
    static float Marked
    {
        get
        {
            const float near = 2, far = 5;
            return GameManager.ins.gameModeBase is MarchMode { Goal: not null } march ? 1 - Maths.Step(near, far, march.WayLeft) : 1;
        }
    }

    /// <summary>
    /// Whether all of him is in the picture. When the heroes set off, the view still turns to the next court, and those who wait there would be cut by its
    /// edge or pass behind the heroes. Giants are seen anyway, as soon as nobody rejoices over the last wave any more.
    /// </summary>
    bool IsInPicture()
    {
        const float lastBlow = .15f;
        if (Fighter.IsGiant)
            return waited > lastBlow && !Hero.HeroList.Exists(static hero => hero && Time.Now < hero.characterRenderer.RejoicesUntil);
        return waited > Turning && Camera.Main is var view && view && view.WorldToViewport(Place.Position).Z > 0
            && view.Excess(Place.Position, HalfWidth) == 0;
    }

    /// <summary>How large he is, as a share. He grows a little beyond his size and settles.</summary>
    float Grown
    {
        get
        {
            const float beyond = 1.7f;
            var left = 1 - Maths.Clamp01(seen / Springing);
            return Maths.Blend(Smallest, 1, 1 - left * left * ((beyond + 1) * left - beyond));
        }
    }

    protected override void OnLateFrame()
    {
        const float flat = .16f, lag = .1f, bound = .4f, stride = .42f;
        var body = Fighter.MainRenderer!.Place;
        var middle = Middle;
        var viewer = Camera.Main;
        var advance = MarchMode.IsMarching && viewer ? Advance(middle, viewer!.Place.Right) : Vector3.Zero;
        if (clock > 0 || (advance != Vector3.Zero ? waited > Turning : GameManager.ins.gameModeBase is MarchMode march && march.IsWithin(Near)))
            clock += Time.Delta;
        var (behind, isHidden, leap, seconds) = Way;
        var time = clock - Turn * Pace;
        var age = Maths.Clamp01(time / seconds);
        var height = leap * 4 * age * (1 - age);
        var way = advance != Vector3.Zero && Team is { } team ? team - middle - advance : Vector3.Zero;
        var toTeam = Maths.AngleBetween(body.Angles.Y, MathF.Atan2(way.X, way.Z) / Maths.ToRadians) * Maths.Clamp01(advance.Length / 2);
        Place.Rotation = body.Rotation * Quaternion.FromAngles(0, toTeam + (behind == 0 && !isHidden ? 180 * (1 - age) : 0), 0);
        var at = body.Position;
        if (MarchMode.IsMarching && viewer)
        {
            var right = viewer!.Place.Right;
            at = middle + advance + Quaternion.FromAngles(0, RingView.Turned, 0) * (at - middle);
            middle += advance;
            at -= body.Forward * (behind * (1 - age));
            var wanted = InRow(at, viewer, middle);
            aside = IsShown && aside is { } last ? Maths.Smooth(last, wanted, ref asideSpeed, lag) : wanted;
            at += right * aside.Value;
            if (IsShown && App.Television)
                at -= right * viewer.Excess(at, HalfWidth); // The view still turns a little.
            larger = LargerAt(at, viewer);
        }
        else
            at -= body.Forward * (behind * (1 - age));
        Place.Position = at + new Vector3(0, height);
        var gives = age >= 1 ? Maths.Clamp01(advance.Length) : 0;
        Place.Position += new Vector3(0, gives * bound * MathF.Abs(MathF.Sin(MathF.PI * (time / stride + Turn * .37f))));
        animator.Set("run", leap == 0 && age is > 0 and < 1 || gives > 0);
        var squash = leap > 0 ? flat * MathF.Sin(MathF.PI * Maths.Clamp01((time - seconds) / Settling)) : 0;
        waited += Time.Delta;
        if (!IsShown && HasCome && IsInPicture())
        {
            IsShown = true;
            Stir();
        }
        figure.Active = IsShown;
        if (IsShown)
            seen += Time.Delta;
        if (IsShown && Marked is > 0 and var strength)
            Fighter.MarkLikeness(figure, strength);
        // The fight begins before the last of a wave has woken.
        if (!isOpposed && IsShown && !MarchMode.IsMarching)
        {
            isOpposed = true;
            if (!Fighter.Object.Get<Boss>() && Fighter.characterHealth.hud is var hud && hud)
                hud.ShowHud();
        }
        Place.LocalScale = Vector3.Scale(size, new(1 + squash / 2, 1 - squash, 1 + squash / 2)) * (Grown * larger);
        if (!isDown && age >= 1 && leap > 0)
            Stir();
        isDown = age >= 1;

        // The ground answers where he springs up, and where he lands.
        void Stir()
        {
            if (dust && GameManager.ins.IsShow)
                Pool.SpawnEffect(dust, at).Place.LocalScale = Vector3.One * Fighter.Stature;
        }
    }
}
