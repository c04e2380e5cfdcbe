namespace GameUI;

/// <summary>Lets a drag anywhere on the screen turn the camera of the first hero choice.</summary>
public class CameraRotate : HeroModelView
{
    const float Speed = 10;

    /// <summary>Degrees to either side: x limits the pitch, y the yaw.</summary>
    public Vector2 Limit;

    /// <summary>How much of a drag away from the middle counts, by the present yaw and pitch.</summary>
    public Curve DampX = new(), DampY = new();

    Vector2 lastPos;

    public void ShowSingleHero(HeroData data) => ShowModelOf(data.Data);

    /// <summary>The same angle between -180 and 180.</summary>
    public static float AngleNormal180(float angle) => (angle % 360) switch
    {
        > 180 and var rest => rest - 360,
        < -180 and var rest => rest + 360,
        var rest => rest,
    };

    protected override void OnFrame()
    {
        var moved = Input.Pointer - lastPos;
        lastPos = Input.Pointer;
        if (!Input.PointerHeld || Input.PointerPressed || !ChooseHeroCamera.instance)
            return;
        var focus = ChooseHeroCamera.instance.Focus;
        var angles = focus.LocalAngles;
        focus.LocalAngles = new(Turned(angles.X, -moved.Y, DampY, Limit.X), Turned(angles.Y, moved.X, DampX, Limit.Y), angles.Z);
    }

    static float Turned(float angle, float by, Curve damping, float limit)
    {
        angle = AngleNormal180(angle);
        if (by * angle > 0)
            by *= damping.At(angle);
        return Math.Clamp(Maths.BlendAngle(angle, angle + by, Time.Delta * Speed), -limit, limit);
    }
}
