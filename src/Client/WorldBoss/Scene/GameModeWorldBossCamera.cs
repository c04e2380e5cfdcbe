namespace Game;

/// <summary>
/// Looks at a fixed point of the boss's court and swings slowly around it. Dragging swings it farther. When the boss has taken another form, it goes slowly
/// to another side of him (<see cref="BossScene"/>).
/// </summary>
public class GameModeWorldBossCamera : Singleton<GameModeWorldBossCamera>
{
    public Color BackColor;
    public Camera cameraThis;
    public Place? target;
    public float Radius = 10;

    /// <summary>In degrees.</summary>
    public float XAngleLimit = 30;
    public float YAngleLimit = 60;

    /// <summary>Degrees for each pixel of a drag.</summary>
    public float XMoveFactor = .1f;
    public float YMoveFactor = .1f;
    public bool canDrag = true;

    /// <summary>Degrees by which the view swings to each side by itself, and the seconds from one side to the other and back.</summary>
    public float Drift, DriftSeconds = 40;

    /// <summary>
    /// The share of the way by which the view comes nearer when one hero is left, half as much for two, and how much higher it then looks, so that the
    /// boss stays below the controls.
    /// </summary>
    public float Nearing, Raising;

    /// <summary>Seconds for which the view rests after the player has moved it.</summary>
    const float Rest = 8;

    /// <summary>The lag of the view on its way to the next scene and to the last heroes, in seconds.</summary>
    const float Turning = 1.1f;

    /// <summary>How many degrees it goes round him in a second at most.</summary>
    const float Fastest = 6;

    Vector2 recordStartPositon;
    Vector2 lastAngle;
    Vector2 nowAngle;
    bool isTouch;
    double restsUntil;
    float drifted;

    /// <summary>How far the view has come to the side of the scene, and how fast it goes there.</summary>
    float round, roundSpeed;

    /// <summary>How much higher the view looks while it is near to the last hero who falls, and for how many real seconds.</summary>
    const float Higher = .45f, CloseSeconds = 1.7f;

    /// <summary>How much nearer it comes to him, and the share of the way to his side. A wide picture shows both from near enough.</summary>
    static readonly (float Closer, float Towards) lastStand = App.Television ? (.1f, .2f) : (.2f, .5f);

    /// <summary>Where he stands from side to side, and how far the view has come to him, from 0 to 1.</summary>
    float lastAside, closeness, closingSpeed;
    double closeUntil;

    BossCourt court = null!;
    float nearSpeed;

    /// <summary>How far it has come to a last hero, from 0 to 1.</summary>
    internal float Nearness { get; private set; }

    /// <summary>How much of the court's usual width it shows.</summary>
    internal float Width => (1 - Nearing * Nearness) * (1 - lastStand.Closer * closeness);

    /// <summary>How far beside the middle of the court it looks.</summary>
    internal float Aside => lastAside * closeness;

    protected override void OnEnabled()
    {
        FindTarget();
        InitCameraPos();
        SetCameraColor();
    }

    protected override void OnStarted()
    {
        court = Object.Get<BossCourt>()!;
        FindTarget();
        cameraThis.Active = true;
    }

    void FindTarget()
    {
        if (!target && WorldBossRoadLine.Ins)
            SetTarget(WorldBossRoadLine.Ins.CameraTarget);
    }

    protected override void OnFrame()
    {
        if (canDrag)
            FollowPointer();
        if (Time.Now < restsUntil)
            return;
        drifted += Time.Delta;
        if (BossScenes.Ins.Now is var scene && scene)
            round = Maths.Smooth(round, scene.Round, ref roundSpeed, Turning, Fastest);
        // When the last one has fallen, it shows all of them again.
        if (Nearing > 0)
            Nearness = Maths.Smooth(Nearness, court.HeroesLeft is var left and (1 or 2) ? 1f / left : 0, ref nearSpeed, Turning);
        var isClose = Time.RealNow < closeUntil;
        closeness = Maths.Smooth(closeness, isClose ? 1 : 0, ref closingSpeed, isClose ? .13f : .5f, step: Time.Delta > 0 ? Time.RealDelta : 0);
        Swing(nowAngle);
    }

    /// <summary>Shows the last hero where he falls from the very frame of the blow, and comes near, so that he and the boss fill the picture.</summary>
    internal void CloseIn(CharacterCom last)
    {
        last.characterRenderer.Aside += court.ToLastStand(last.characterRenderer.Standing);
        lastAside = court.LastStand.X * lastStand.Towards;
        closeUntil = Time.RealNow + CloseSeconds;
    }

    void FollowPointer()
    {
        if (Input.PointerPressed)
        {
            isTouch = true;
            recordStartPositon = Input.Pointer;
            lastAngle = nowAngle;
        }
        if (Input.PointerReleased)
            isTouch = false;
        else if (isTouch)
            PutCamera();
        if (isTouch)
            restsUntil = Time.Now + Rest;
    }

    public void SetTarget(Place target) => this.target = target;

    public void SetCameraColor() => cameraThis.ClearColor = BackColor;

    public void InitCameraPos() => Swing(lastAngle);

    public void PutCamera() => Swing(lastAngle + (Input.Pointer - recordStartPositon) * new Vector2(XMoveFactor, YMoveFactor));

    void Swing(Vector2 angle)
    {
        nowAngle = new(Math.Clamp(angle.X, -XAngleLimit, XAngleLimit), Math.Clamp(angle.Y, -YAngleLimit, 0));
        if (!target)
            return;
        var side = nowAngle.X + round + Drift * MathF.Sin(drifted / DriftSeconds * MathF.Tau);
        var direction = Quaternion.Around(Vector3.Up, side) * target.Rotation * Quaternion.Around(Vector3.Right, nowAngle.Y) * Vector3.Forward;
        Place.Rotation = Quaternion.Looking(-direction);
        Place.Position = target.Position + Vector3.Up * (Raising * Nearness + Higher * closeness) + Place.Right * Aside + direction * (Radius * Width);
    }
}
