using GameUI;

namespace Game;

/// <summary>Keeps a UI element over a position on the battlefield.</summary>
public class UIFollowTarget : Component
{
    /// <summary>If null, the element stays where it is.</summary>
    public Place? target;

    /// <summary>Shown while the target can be seen, when <see cref="disableIfInvisible"/> is set.</summary>
    public SceneObject? goHide;

    /// <summary>Whether to stop following a target that is off screen.</summary>
    public bool disableIfInvisible;

    /// <summary>How far beside the target the element stands, in pixels.</summary>
    internal Vector2 Aside { get; set; }

    /// <summary>The point over which the element stands, if that isn't just where the target is.</summary>
    internal Func<Vector3>? Point { get; set; }

    /// <summary>The share of the picture's height above which it doesn't rise.</summary>
    internal float Ceiling { get; set; } = float.PositiveInfinity;

    Camera? gameCamera, uiCamera;

    /// <summary>It would show in the middle of the picture until it follows.</summary>
    protected override void OnEnabled()
    {
        if (goHide)
            goHide.Active = false;
    }

    protected override void OnStarted()
    {
        gameCamera = QarnCamera.Instance ? QarnCamera.Instance.Cam : null;
        uiCamera = MainUICamera.instance ? MainUICamera.instance.UICamera : null;
    }

    protected override void OnLateFrame()
    {
        if (!target || !gameCamera || !uiCamera)
            return;
        var p = gameCamera.WorldToViewport(Point?.Invoke() ?? target.Position);
        var follows = !disableIfInvisible || isTargetVisible(p);
        if (goHide)
            goHide.Active = follows;
        if (follows)
        {
            Put(Place, uiCamera, p with { Y = Math.Min(p.Y, Ceiling) });
            Place.LocalPosition += new Vector3(MathF.Round(Aside.X), MathF.Round(Aside.Y));
        }
    }

    public static bool isTargetVisible(Vector3 p) => p is { Z: > 0, X: > 0 and < 1, Y: > 0 and < 1 };

    /// <summary>Moves a UI element over a target immediately.</summary>
    public static void SetToUIPos(Place? target, Place hud)
    {
        var main = Camera.Main;
        if (target && main && MainUICamera.instance)
            Put(hud, MainUICamera.instance.UICamera, main.WorldToViewport(target.Position));
    }

    /// <summary>Snaps to whole pixels in the plane of the element's parent.</summary>
    static void Put(Place hud, Camera camera, Vector3 viewport)
    {
        hud.Position = camera.ViewportToWorld(viewport);
        var local = hud.LocalPosition;
        hud.LocalPosition = new(MathF.Floor(local.X), MathF.Floor(local.Y));
    }
}
