namespace Game;

/// <summary>Looks at a fixed point of the boss's court; dragging swings it around that point.</summary>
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

    Vector2 recordStartPositon;
    Vector2 lastAngle;
    Vector2 nowAngle;
    bool isTouch;

    protected override void OnEnabled()
    {
        FindTarget();
        InitCameraPos();
        SetCameraColor();
    }

    protected override void OnStarted()
    {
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
        if (!canDrag)
            return;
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
        var turn = target.Rotation * Quaternion.Around(Vector3.Right, nowAngle.Y) * Quaternion.Around(Vector3.Up, nowAngle.X);
        var direction = (turn * target.Forward).Normalized;
        Place.Position = target.Position + direction * Radius;
        Place.Rotation = Quaternion.Looking(-direction);
    }
}
