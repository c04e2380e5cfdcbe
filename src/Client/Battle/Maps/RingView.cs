namespace Game;

/// <summary>
/// Turns the camera of a fight to look outwards from the middle of a ring of fields: straight ahead on each of them, and from
/// one to the next while its target walks there.
/// </summary>
public class RingView : Component
{
    /// <summary>Where a field's own view begins to turn to the next, in degrees off its middle.</summary>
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
