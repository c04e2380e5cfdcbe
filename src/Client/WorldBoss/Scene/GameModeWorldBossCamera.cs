namespace Game;

/// <summary>
/// Lets the view swing slowly round the boss's court, and farther when the player drags it. When the boss has taken another form, it goes to another side of
/// him (<see cref="BossScene"/>).
/// </summary>
public class GameModeWorldBossCamera : Singleton<GameModeWorldBossCamera>
{
    public Color BackColor;
    public Camera cameraThis;
    public Place? target;
    public Stage Stage;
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

    /// <summary>Seconds for which the view rests after the player has moved it.</summary>
    const float Rest = 8;

    /// <summary>The lag of the view on its way to the next scene, in seconds, and how many degrees it goes round him in a second at most.</summary>
    const float Turning = 1.1f, Fastest = 6;

    Vector2 pressedAt, before, angle;
    bool isTouch;
    double restsUntil;
    float drifted, round, roundSpeed;

    protected override void OnStarted() => SetCameraColor();

    protected override void OnFrame()
    {
        if (canDrag)
            FollowPointer();
        if (Time.Now >= restsUntil)
        {
            drifted += Time.Delta;
            if (BossScenes.Ins.Now is var scene && scene)
                round = Maths.Smooth(round, scene.Round, ref roundSpeed, Turning, Fastest);
        }
        Stage.Swung = new(angle.X + round + Drift * MathF.Sin(drifted / DriftSeconds * MathF.Tau), -angle.Y);
    }

    void FollowPointer()
    {
        if (Input.PointerPressed)
            (isTouch, pressedAt, before) = (true, Input.Pointer, angle);
        if (Input.PointerReleased)
            isTouch = false;
        else if (isTouch)
            PutCamera();
        if (isTouch)
            restsUntil = Time.Now + Rest;
    }

    public void SetTarget(Place target) => this.target = target;

    public void SetCameraColor() => cameraThis.ClearColor = BackColor;

    public void InitCameraPos() => Swing(before);

    public void PutCamera() => Swing(before + (Input.Pointer - pressedAt) * new Vector2(XMoveFactor, YMoveFactor));

    void Swing(Vector2 angle) => this.angle = new(Math.Clamp(angle.X, -XAngleLimit, XAngleLimit), Math.Clamp(angle.Y, -YAngleLimit, 0));
}
