namespace Game;

/// <summary>
/// Turns the battle camera to look outwards from the centre of a ring of fields. It faces each field squarely and turns while its
/// target walks to the next.
/// </summary>
public class RingView : Component
{
    /// <summary>The angle from a field's centre, in degrees, at which the view starts turning to the next field.</summary>
    const float Turning = 20;

    public QarnCamera View;
    public Place Middle;

    /// <summary>Seconds that the camera lags behind.</summary>
    public float Lag = .35f;

    float yaw;
    float speed;

    protected override void OnLateFrame()
    {
        if (!View.Target)
            return;
        var at = View.Target.Position - Middle.Position;
        View.RotOffset.Y = yaw = View.Cam.Active ? Maths.SmoothAngle(yaw, YawAt(at), ref speed, Lag) : YawAt(at);
    }

    internal static float YawAt(Vector3 fromMiddle)
    {
        var angle = MathF.Atan2(fromMiddle.X, fromMiddle.Z) / Maths.ToRadians;
        var field = MathF.Round(angle / 90) * 90;
        var off = angle - field;
        return field + MathF.CopySign(45 * Maths.Step(Turning, 45, MathF.Abs(off)), off);
    }
}
