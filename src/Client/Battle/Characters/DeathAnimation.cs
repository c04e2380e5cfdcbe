namespace Game;

/// <summary>
/// Throws the fallen away from his foes to open ground, where he lies across the picture and fades. A great demon breaks down on his knees where he stands, and bursts into
/// light and treasure behind those who have beaten him. It all takes real time, because a fall slows the fight down.
/// </summary>
public class DeathAnimation : Component
{
    /// <summary>The pace of the clip in which he falls, and in the fight's last blow, which is seen slowly.</summary>
    const float Pace = 1.6f, LastPace = .6f;

    /// <summary>When he touches the ground in it, and until when he hangs in the fight's last blow.</summary>
    const float Landing = .5f, Struck = .08f;

    /// <summary>The real seconds after which the view may leave him and he begins to fade.</summary>
    const float Kept = .8f, Seen = 1.15f;

    /// <summary>The angles to the view, in degrees, between which the fallen shows his face and not his soles, and a giant his face past the winners.</summary>
    static readonly (float Least, float Most) across = (60, 100), sitting = (140, 155);

    /// <summary>How much ground he takes away from the viewer who sits, for a fighter of size 1 and normal breadth.</summary>
    const float SittingDepth = .8f;

    /// <summary>How high the fight's last blow hurls somebody, in parts of his height: in a high picture over the striker.</summary>
    internal static float Flight => App.Television ? .15f : .75f;

    /// <summary>How far the clip of who sits down lets him sink, for a fighter of size 1.</summary>
    const float Sunk = .25f;

    /// <summary>How far behind his feet and above the ground the middle of the fallen lies, for a fighter of size 1.</summary>
    const float Behind = 1.1f, Above = .3f;

    /// <summary>When somebody of a wave bursts into light, as soon as one has seen him lie. Waves are so large that their bodies would lie everywhere.</summary>
    const float Bursting = .6f;
    static readonly SceneObject? burst = UResources.Load<SceneObject>("effect/wave-falls");

    /// <summary>When a great demon does, who has cracked as he broke down.</summary>
    const float Shattering = 2.3f;
    static readonly SceneObject? cracks = UResources.Load<SceneObject>("effect/demon-cracks"), shatter = UResources.Load<SceneObject>("effect/demon-bursts");

    /// <summary>What the ground answers to whoever drops on it.</summary>
    static readonly SceneObject? dust = UResources.Load<SceneObject>("effect/drop");

    /// <summary>All who lie in the picture, until they have faded.</summary>
    internal static readonly List<DeathAnimation> All = [];

    public float timer, time;

    /// <summary>A step, in the fighter's own axes.</summary>
    public Vector3 speed;
    public CharacterControl? Character;

    /// <summary>For how many seconds he still stands, because one hasn't seen yet what has felled him.</summary>
    float waits;

    /// <summary>How far he flies and turns, and the share of it that he has done.</summary>
    Vector3 way;
    float turn, flown;

    /// <summary>Whether he has dropped to the ground.</summary>
    internal bool Lies { get; private set; }

    /// <summary>Where the middle of the body comes to lie, and the room that it takes in the picture.</summary>
    internal Vector3 Bed { get; private set; }
    internal Vector2 Room { get; private set; }

    /// <summary>He lies as long as he was tall, where 1 is a fighter of normal height.</summary>
    internal float Size { get; private set; }

    /// <summary>How much ground he takes away from the viewer.</summary>
    internal float Depth { get; private set; }

    /// <summary>Whether he bursts into light.</summary>
    bool bursts;

    /// <summary>Whether he is a great demon, who breaks down.</summary>
    internal bool IsGiant { get; private set; }

    /// <summary>Whether he is a great demon whose servants still fight. He fades like others, but the fight's last blow is his.</summary>
    bool comesBack;

    /// <summary>Whether he falls in the fight's last blow.</summary>
    bool IsLast => Character!.characterRenderer.FallsLast;

    /// <summary>How far the light shines through a great demon that will break out of him, from 0 to 1.</summary>
    internal float Glow => IsGiant ? Maths.Step(Landing, Shattering, timer) : 0;

    /// <summary>Whether the view may leave him.</summary>
    internal bool HasBeenSeen => timer > Kept && !IsLast;

    protected override void OnEnabled()
    {
        speed = Vector3.Forward * -.4f;
        if (!GameManager.ins.gameModeBase.IsQuiet)
            CameraShake.ShakeAll(2, Vector3.One * .5f, Vector3.One * .5f, .02f, 50, .5f);
    }

    protected override void OnDisabled() => All.Remove(this);

    protected override void OnStarted()
    {
        if (!Character)
            return;
        waits = GameManager.ins.IsEnding ? 0
            : HighLightCamera.UntilLanding(Character.characterRenderer);
        Character.characterRenderer.StandsOn = waits > 0;
        if (waits > 0)
            Character.characterState.animator.Speed = 0;
        else
            Fall(Character);
    }

    /// <summary>Lets a great demon stand up once more who has fallen before the last of his servants, and fall with the fight's last blow.</summary>
    internal void Rise()
    {
        if (!comesBack)
            return;
        All.Remove(this);
        Character!.characterHealth.FadesAhead = 0;
        Character.characterState.animator.Play("death");
        waits = float.Epsilon;
    }

    void Fall(CharacterCom fallen)
    {
        var (body, animator, camera) = (fallen.characterRenderer, fallen.characterState.animator, Camera.Main);
        (body.StandsOn, timer, flown, Lies) = (false, 0, 0, false);
        (animator.GameTime, animator.Speed) = (false, IsLast ? LastPace : Pace);
        if (!camera)
            return;
        var giant = fallen.Object.Get<BossGestures>();
        IsGiant = giant;
        comesBack = giant && !IsLast && GameManager.ins.gameModeBase.IsLastWave;
        bursts = !giant && !IsLast && GameManager.ins.gameModeBase is WaveMode && !body.IsOurs;
        var facing = Maths.AngleBetween(camera.Place.Angles.Y, Place.Angles.Y + body.Turn);
        var (least, most) = giant ? sitting : across;
        turn = MathF.CopySign(Math.Clamp(MathF.Abs(facing), least, most), facing) - facing;
        if (IsLast && !giant)
        {
            body.StandUp();
            (body.Turn, turn) = (body.Turn + turn, 0);
        }
        Size = body.Stature;
        Bed = Place.Position + body.Aside;
        if (giant)
        {
            Room = new Vector2(body.HalfWidth * 2, Math.Max(body.Crown, giant.Crown) - Sunk) * (Size * giant.Growth);
            Depth = SittingDepth * body.Breadth * Size;
            Bed += new Vector3(0, Room.Y / 2);
        }
        else
        {
            // What he wears on his back, such as a clam's shell, reaches up and down.
            Room = RestingPlace.Lying * new Vector2(1, MathF.Max(body.Breadth, body.HalfWidth * 2 / RestingPlace.Lying.Y)) * Size;
            Depth = Room.Y;
            Bed += Quaternion.FromAngles(new(0, Place.Angles.Y + turn + body.Turn, 0)) * new Vector3(0, Above, -Behind) * Size;
            Bed += way = IsLast && Object.Get<LastBlow>() is var blow && blow ? blow!.Hurl(Bed - body.Standing, Size) : RestingPlace.WayFrom(this, camera);
        }
        All.Add(this);
        if (IsLast)
            FightFraming.Cut(); // Only now is it known how far he flies.
    }

    protected override void OnFrame()
    {
        if (!Character || Time.Delta == 0)
            return;
        if (waits > 0)
        {
            waits = GameManager.ins.IsEnding ? 0
                : HighLightCamera.UntilLanding(Character.characterRenderer) is > 0 and var left ? left : waits - Time.RealDelta;
            if (waits <= 0)
                Fall(Character);
            return;
        }
        timer += Time.RealDelta;
        Fly(Character.characterRenderer);
        if (ReferenceEquals(FightFraming.GiantBehind, this))
            KneelBehindWinners(Character);
        else
            Fade(Character.characterHealth);
    }

    /// <summary>He is only shown flying and turning: skills that were meant for him strike who is nearest to where he fell.</summary>
    void Fly(CharacterRenderer body)
    {
        var done = Math.Min(timer * (IsLast ? LastPace : Pace) / Landing, 1);
        if (done == 1 && !Lies)
            Drop(body);
        var held = IsLast ? Struck / Landing : 0;
        var share = 1 - MathF.Pow(Math.Min((1 - done) / (1 - held), 1), 2);
        body.Aside += way * (share - flown);
        body.Turn += turn * (share - flown);
        flown = share;
        if (IsLast && !IsGiant)
            body.Rise(Flight * (1 - done * done));
    }

    /// <summary>He hits the ground with all his weight.</summary>
    void Drop(CharacterRenderer body)
    {
        const float light = .5f;
        Lies = true;
        if (IsLast && IsGiant)
        {
            body.ShadeGround();
            ShowOn(body, cracks);
        }
        if (!dust || !IsLast && GameManager.ins.IsEnding || !GameManager.ins.IsShow || FightFraming.ShowsWinners)
            return;
        Pool.SpawnEffect(dust, (IsGiant ? body.Standing : Bed) with { Y = 0 }).Place.LocalScale = Vector3.One * Size;
        if (IsLast)
            CharacterRenderer.ShakeView(IsGiant ? 1 : light);
    }

    /// <summary>All see the last blow to its end. The picture of the winners has only room for them.</summary>
    void Fade(CharacterHealth health)
    {
        const float gone = CharacterHealth.Rest + CharacterHealth.Fading;
        var isOutshone = FightFraming.ShowsWinners || !IsLast && health.dropAfterDeath && All.Exists(static fallen => fallen.IsLast);
        health.LiesOn = comesBack || IsLast && !FightFraming.ShowsWinners;
        if (isOutshone)
            health.FadesAhead = gone;
        else if (bursts && timer >= Bursting)
            Burst(health);
        else if (!IsLast && health.dropAfterDeath)
            health.FadesAhead = Math.Clamp(timer - Seen + CharacterHealth.Rest, 0, gone);
    }

    void Burst(CharacterHealth fallen)
    {
        if (fallen.HasFaded)
            return;
        fallen.FadesAhead = CharacterHealth.Rest + CharacterHealth.Fading;
        fallen.characterRenderer.Fade(0); // He would still be seen for a frame.
        ShowOn(fallen.characterRenderer, IsGiant ? shatter : burst);
    }

    void ShowOn(CharacterRenderer body, SceneObject? effect)
    {
        if (effect && GameManager.ins.IsShow)
            Pool.SpawnEffect(effect, body.characterSkill.mountPointsDic[MountPointType.Body].Position).Place.LocalScale = Vector3.One * Size;
    }

    /// <summary>His place in the picture stays his when he has burst.</summary>
    void KneelBehindWinners(CharacterCom giant)
    {
        giant.characterHealth.LiesOn = true;
        if (timer >= Shattering)
            Burst(giant.characterHealth);
        else
        {
            giant.characterRenderer.ShadeGround();
            giant.characterHealth.FadesAhead = 0;
        }
    }
}
