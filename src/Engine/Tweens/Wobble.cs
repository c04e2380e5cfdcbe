namespace Engine;

/// <summary>Shakes a widget to and fro; switched off it stands straight again.</summary>
public sealed class Wobble : Component
{
    float time;

    /// <summary>The furthest turn, in degrees.</summary>
    public float Angle { get; set; } = 8;

    /// <summary>Seconds of one swing to both sides.</summary>
    public float Period { get; set; } = .4f;

    /// <summary>Seconds of rest after every two swings.</summary>
    public float Pause { get; set; } = 1.2f;

    protected internal override void OnEnabled() => time = 0;
    protected internal override void OnDisabled() => Place.LocalAngles = Vector3.Zero;

    protected internal override void OnFrame()
    {
        time += Time.RealDelta;
        var swinging = 2 * Period;
        if (time >= swinging + Pause)
            time = 0;
        var fading = 1 - time / swinging;
        var angle = fading > 0 && Period > 0 ? Angle * fading * MathF.Sin(time / Period * 2 * MathF.PI) : 0;
        Place.LocalAngles = new Vector3(0, 0, angle);
    }
}
