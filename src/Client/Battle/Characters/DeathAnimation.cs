namespace Game;

/// <summary>
/// Throws a fighter back a little when it dies, and turns him so that he comes to lie across the picture. He is shown on the
/// court where he lies in nobody's way, and fades early if somebody steps there. A great demon sits down instead.
/// </summary>
public class DeathAnimation : Component
{
    const float Duration = .15f, StepsPerSecond = 18;

    /// <summary>The pace, in units per second, at which he gets aside.</summary>
    const float Pace = 18;

    /// <summary>The angles to the view, in degrees, between which the fallen shows his face and not his soles.</summary>
    const float LeastAcross = 60, MostAcross = 100;

    /// <summary>The same for who sits. He looks past the winners before him.</summary>
    const float LeastSitting = 140, MostSitting = 155;

    /// <summary>How much ground he takes away from the viewer, for a fighter of size 1 and normal breadth.</summary>
    const float SittingDepth = .8f;

    /// <summary>How far the clip of who sits down lets him sink, for a fighter of size 1.</summary>
    internal const float Sunk = .25f;

    /// <summary>How far behind his feet and above the ground the middle of the fallen lies, for a fighter of size 1.</summary>
    const float Behind = 1.1f, Above = .3f;

    /// <summary>
    /// The seconds for which a fall can be seen, and how many times faster the body fades then. Where it covers somebody who lives, or another leaps to
    /// its place, it fades before he lands.
    /// </summary>
    const float Seen = .4f, SeenAmongOthers = .26f, SeenByNext = .85f, Hurry = 8;

    /// <summary>
    /// The real seconds for which the fallen of two teams lie where they are in nobody's way, and for which the view keeps them. Several may fall at once, and
    /// the viewer looks from one to the other.
    /// </summary>
    const float SeenOfTeams = 1.3f, Kept = .8f;

    /// <summary>Whether he has just risen for the last blow, and falls anew from where he has been placed.</summary>
    bool rises;

    /// <summary>How many times faster he comes back who sits behind the winners.</summary>
    const float Returning = 3;

    /// <summary>The share of his breadth that has to be in the picture before he does.</summary>
    const float MostlySeen = .8f;

    /// <summary>
    /// The real seconds after which somebody who is seen before the light of the last blow has lost his balance, gets back his colours and falls, and the
    /// paces of his clip until the first, until the last and afterwards.
    /// </summary>
    const float Reeling = .1f, Black = .42f, Hanging = 1.1f, ReelingPace = 1.7f, HangingPace = .12f, FallingPace = 1.35f;

    /// <summary>When somebody of a wave bursts into light as he falls. Waves follow so closely upon one another that their bodies would lie everywhere.</summary>
    const float Bursting = .6f;

    static readonly SceneObject? burst = UResources.Load<SceneObject>("effect/wave-falls");

    /// <summary>Whether he bursts, and has done so.</summary>
    internal bool Bursts { get; private set; }
    bool hasBurst;

    /// <summary>All who lie in the picture, until they have faded.</summary>
    internal static readonly List<DeathAnimation> All = [];

    public float timer, time;

    /// <summary>A step, in the fighter's own axes.</summary>
    public Vector3 speed;
    public CharacterControl? Character;

    /// <summary>The same in the world, how far he has still to go aside, and how far he turns meanwhile.</summary>
    Vector3 way, aside;
    float turn;

    /// <summary>Whether he falls faster than others, and in real time.</summary>
    bool isQuick;
    float Step => isQuick && Time.Delta > 0 ? Time.RealDelta : Time.Delta;

    /// <summary>Whether he hangs before the light of the last blow or topples there, and for how many real seconds he has. He gets to his place meanwhile.</summary>
    bool hangs;
    float hung, lift;

    /// <summary>Whether he is only a black shape there.</summary>
    internal bool IsBlack => hangs && hung < Black;

    /// <summary>The way from his feet to his middle once he lies. His feet go it back as he topples, so that he turns round his middle.</summary>
    Vector3 toppling;
    const float Toppling = .25f;

    /// <summary>How high the last blow lifts him from the ground, for a fighter of size 1. A high picture has more room for it than beside him.</summary>
    static float Lifted => App.Television ? .4f : 1.1f;

    /// <summary>How high over his <see cref="Bed"/> the last blow throws him with all that he is tall there.</summary>
    internal float Highest => (Lifted + Character!.characterRenderer.Growth) * Size;

    /// <summary>Where the middle of the body comes to lie.</summary>
    internal Vector3 Bed { get; private set; }

    /// <summary>He lies as long as he was tall, where 1 is a fighter of normal height.</summary>
    internal float Size { get; private set; }

    /// <summary>The room that he takes in the picture.</summary>
    internal Vector2 Room { get; private set; }

    /// <summary>How much ground he takes away from the viewer.</summary>
    internal float Depth { get; private set; }

    /// <summary>Whether a team that has seen him fall marches on.</summary>
    internal bool IsLeftBehind => timer > Seen && MarchMode.IsMarching;

    /// <summary>When such a one fades. He has lain there for a moment.</summary>
    const float Lain = .8f;

    /// <summary>Whether he is a great demon whose servants still fight. He fades like others, but the fight's last blow is his.</summary>
    internal bool ComesBack { get; private set; }

    /// <summary>Whether such a one has faded.</summary>
    internal bool IsGone => ComesBack && Character!.characterHealth.HasFaded;

    /// <summary>Whether the view may leave him. Long before he is gone, he has faded for somebody who needs his place.</summary>
    internal bool HasBeenSeen => hasBurst || IsLeftBehind || IsGone || IsInWay && timer > Seen || isQuick && timer > Kept;

    /// <summary>
    /// Whether the picture of the winners has no room for him, one of them steps to where he lies, or he has been seen there for so many real seconds.
    /// Game time nearly stands still there, and he would fade behind them as long as they cheer. Once he fades, he doesn't come back.
    /// </summary>
    internal bool LeavesWinners { get; private set; }
    const float BesideWinners = .8f;
    float besideWinners;

    /// <summary>Whether somebody needs the ground on which he lies, or the view of it, so that he fades sooner.</summary>
    internal bool IsInWay { get; private set; }

    protected override void OnEnabled()
    {
        speed = Vector3.Forward * -.4f;
        if (!GameManager.ins.gameModeBase.IsQuiet)
            CameraShake.ShakeAll(2, Vector3.One * .5f, Vector3.One * .5f, .02f, 50, .5f);
    }

    /// <summary>
    /// For how many seconds somebody still stands whom a blow beside a great skill has felled between two teams. He falls with those whom the skill strikes, or one
    /// would take him for its victim before it is cast. A duellist waits for what has felled him.
    /// </summary>
    float waits;

    protected override void OnStarted()
    {
        waits = !Character || GameManager.ins.IsEnding ? 0 : LeadingBlow.AmongTeams && HighLightCamera.AwaitsBlow ? Volley.Flight : Character.characterRenderer.StandsFor;
        if (Character)
            Character.characterRenderer.StandsOn = waits > 0;
        if (waits > 0)
            Character!.characterState.animator.Speed = 0;
        else
            Fall();
    }

    bool Waits()
    {
        if (waits <= 0)
            return false;
        waits = GameManager.ins.IsEnding ? 0 : !LeadingBlow.AmongTeams ? waits - Time.RealDelta : HighLightCamera.AwaitsBlow ? Volley.Flight : waits - Time.Delta;
        if (waits > 0)
            return true;
        (Character!.characterRenderer.StandsOn, Character.characterState.animator.Speed) = (false, 1);
        Fall();
        return false;
    }

    void Fall()
    {
        const float faster = 1.7f, heavily = 1.15f, shorter = .3f;
        if (Character && Character.characterRenderer.IsBacklit)
        {
            hangs = true;
            FallInRealTime(ReelingPace);
        }
        else if (GameManager.ins.gameModeBase.FallsAreQuick && Character)
        {
            isQuick = true;
            FallInRealTime(faster);
        }
        else if (Character && Character.Object.Get<BossGestures>() is { IsDuel: false })
            FallInRealTime(heavily); // In the slow time after the last blow he would still stand when the view turns to the winners.
        var camera = Camera.Main;
        if (!camera || !Character)
            return;
        var body = Character.characterRenderer;
        way = Quaternion.FromAngles(0, Place.Angles.Y + body.Turn, 0) * speed;
        var hasPlace = body.IsBacklit && LastStriker.IsShown;
        if (hasPlace || GameModeGlory.Ins is { })
            way *= shorter; // The others stand close round him, or the picture is hardly wider than two duellists.
        var facing = Maths.AngleBetween(camera.Place.Angles.Y, Place.Angles.Y + body.Turn);
        var giant = Character.Object.Get<BossGestures>();
        var (least, most) = giant ? (LeastSitting, MostSitting) : (LeastAcross, MostAcross);
        turn = MathF.CopySign(Math.Clamp(MathF.Abs(facing), least, most), facing) - facing;
        Size = body.Stature;
        var stood = Place.Position + body.Aside;
        var middle = stood + way * (StepsPerSecond * Duration);
        if (giant)
        {
            Room = new Vector2(body.HalfWidth * 2, Math.Max(body.Crown, giant.Crown) - Sunk) * (Size * giant.Growth);
            Depth = SittingDepth * body.Breadth * Size;
            middle += new Vector3(0, Room.Y / 2);
        }
        else
        {
            // What he wears on his back, such as a clam's shell, lies behind him and reaches up and down.
            var horns = body.IsBacklit && body.IsGiant ? Math.Max(0, body.Crown - Figure.BareCrown) : 0;
            Room = RestingPlace.Lying * new Vector2(1, MathF.Max(body.Breadth, body.HalfWidth * 2 / RestingPlace.Lying.Y)) * Size + new Vector2(horns, 0) * Size;
            Depth = Room.Y;
            middle += Quaternion.FromAngles(new(0, Place.Angles.Y + turn + body.Turn, 0)) * new Vector3(0, Above, -Behind - horns / 2) * Size;
        }
        Bursts = !giant && !body.IsBacklit && GameManager.ins.gameModeBase is MarchMode { IsEndless: true };
        var court = body.IsBacklit ? camera.Object.Get<BossCourt>() : null;
        aside = hasPlace ? Vector3.Zero : Bursts ? -camera.Place.Right * camera.Excess(middle, Size) : court ? court.ToLastStand(middle)
            : RestingPlace.WayFrom(middle, stood, Size, Room, Depth, camera, body.Side, isLast: body.IsBacklit);
        Bed = middle + aside;
        if (hangs && !giant)
        {
            toppling = (middle - stood - way * (StepsPerSecond * Duration)) with { Y = 0 };
            if (hasPlace && !App.Television)
                Bed -= toppling; // In so narrow a picture he comes down where he was thrown up.
            else
                aside += toppling;
        }
        if (court)
            GoAside(body, float.PositiveInfinity); // The light of the last blow hides how he gets there, or the boss would hide him.
        ComesBack = giant && !body.IsBacklit && GameManager.ins.gameModeBase.IsLastWave;
        All.Add(this);
        if (hasPlace)
            FightFraming.Cut(); // Only now is it known how far he flies.
    }

    /// <summary>Lets him stand up once more if he has fallen before the last of his servants, and fall with the fight's last blow.</summary>
    internal void Rise()
    {
        if (!ComesBack)
            return;
        All.Remove(this);
        (rises, ComesBack, IsInWay, timer) = (true, false, false, 0);
        Character!.characterHealth.FadesAhead = 0;
        Character.characterState.animator.Play("death");
    }

    void FallInRealTime(float pace)
    {
        var animator = Character!.characterState.animator;
        (animator.GameTime, animator.Speed) = (false, pace);
    }

    protected override void OnDisabled() => All.Remove(this);

    protected override void OnFrame()
    {
        if (rises)
        {
            rises = false;
            Fall();
        }
        if (Waits())
            return;
        timer += Step;
        if (!Character)
            return;
        if (Bursts && timer >= Bursting)
            Burst(Character);
        if (hangs)
            Hang(Character);
        else if (timer < Duration && hung == 0)
            Throw(Character.characterRenderer, Step / Duration);
        if (!hangs)
            GoAside(Character.characterRenderer, Pace * Step);
        if (FightFraming.ShowsWinners && Character.characterHealth.dropAfterDeath)
            besideWinners += Time.RealDelta;
        var health = Character.characterHealth;
        var isBehind = ReferenceEquals(FightFraming.GiantBehind, this);
        var isSeenLast = Character.characterRenderer.IsBacklit && !FightFraming.ShowsWinners;
        health.LiesOn = isBehind || isSeenLast || ComesBack || isQuick && !IsInWay && timer < SeenOfTeams;
        if (isBehind)
        {
            Character.characterRenderer.ShadeGround();
            // The view still turns to him, and the picture's edge would cut through him.
            if (health.HasFaded && Camera.Main is var camera && camera && camera.Excess(Bed, Room.X * MostlySeen / 2) != 0)
                return;
            health.FadesAhead = Math.Clamp(health.FadesAhead - Time.RealDelta * Returning, 0, CharacterHealth.Rest + CharacterHealth.Fading);
            return;
        }
        if (ComesBack && health.startDrop)
            health.FadesAhead += Time.Delta; // His own time stands still, or he would be taken away when he has faded.
        if (IsOutshone || FightFraming.ShowsWinners && !FightFraming.StaysWithWinners(this))
            Character.characterHealth.FadesAhead = CharacterHealth.Rest + CharacterHealth.Fading; // The picture has cut to others.
        else if (LeavesWinners |= FightFraming.ShowsWinners
            && (besideWinners > BesideWinners || Character.characterRenderer.IsBacklit && RestingPlace.IsEntered(Bed, Room)))
            Character.characterHealth.FadesAhead += Hurry / 2 * Time.RealDelta;
        else if (!isSeenLast && (IsInWay || !MarchMode.HasBeatenWave) && timer > (IsInWay ? SeenByNext : SeenAmongOthers) && Character.characterHealth.dropAfterDeath)
            GiveWay(Character);
    }

    void Burst(CharacterCom fallen)
    {
        fallen.characterHealth.FadesAhead = CharacterHealth.Rest + CharacterHealth.Fading;
        if (!hasBurst && burst && GameManager.ins.IsShow)
            Pool.SpawnEffect(burst, fallen.characterSkill.mountPointsDic[MountPointType.Body].Position).Place.LocalScale = Vector3.One * Size;
        hasBurst = true;
    }

    /// <summary>Whether another falls before the light of the last blow, and has the picture to himself.</summary>
    bool IsOutshone => !Character!.characterRenderer.IsBacklit && Character.characterHealth.dropAfterDeath
        && All.Exists(static body => body.Character!.characterRenderer.IsBacklit);

    /// <summary>Lets him fade as soon as he has come to lie, because another leaps to his place.</summary>
    internal void MakeWay()
    {
        IsInWay = true;
        Character!.characterHealth.FadesAhead = CharacterHealth.Rest;
    }

    /// <summary>The blow carries him to his place while the light stands behind him, and there he falls.</summary>
    void Hang(CharacterCom fallen)
    {
        if (Time.Delta == 0)
            return;
        var (before, flown, body, animator) = (hung, Flown(hung), fallen.characterRenderer, fallen.characterState.animator);
        hung += Time.RealDelta;
        if (before >= Hanging)
        {
            GoAside(body, toppling.Length * Time.RealDelta / Toppling);
            Lift(Math.Max(0, lift - Lifted * Size * Time.RealDelta / Toppling));
            hangs = aside != Vector3.Zero || lift > 0;
            return;
        }
        var share = Flown(hung) - flown;
        Throw(body, share);
        if (!body.IsGiant)
            Lift(Lifted * Size * Flown(hung));
        GoAside(body, hung < Hanging ? aside.Length * share / (1 - flown) : float.PositiveInfinity);
        animator.Speed = hung < Reeling ? ReelingPace : hung < Hanging ? HangingPace : FallingPace;
        if (hung >= Hanging)
            aside = -toppling;

        static float Flown(float seconds) => 1 - MathF.Pow(1 - Math.Min(seconds / Hanging, 1), 3);

        void Lift(float height)
        {
            body.Aside += new Vector3(0, height - lift);
            lift = height;
        }
    }

    /// <summary>He is only shown flying and turning: skills that were meant for him strike who is nearest to where he fell.</summary>
    /// <param name="share">The part of the whole throw.</param>
    void Throw(CharacterRenderer body, float share)
    {
        body.Aside += way * (share * Duration * StepsPerSecond);
        body.Turn += turn * share;
    }

    void GoAside(CharacterRenderer body, float step)
    {
        var left = Maths.MoveTowards(aside, Vector3.Zero, step);
        body.Aside += aside - left;
        aside = left;
    }

    void GiveWay(CharacterCom body)
    {
        var falls = timer <= Seen; // On the way to a free place he may pass somebody.
        IsInWay |= MarchMode.IsMarching && timer > Lain || !falls && HighLightCamera.IsTaken || Camera.Main is var camera && camera
            && RestingPlace.IsTaken(falls ? Bed : body.characterSkill.mountPointsDic[MountPointType.Body].Position, Room, camera);
        if (IsInWay && Time.Delta > 0) // In the slow time after a last blow he would lie there half transparent.
            body.characterHealth.FadesAhead += Hurry * Math.Max(Step, Time.RealDelta);
    }
}
