namespace GameUI;

/// <summary>Lets something grow too large and settle. In real time.</summary>
public sealed class VictoryTweenScale : Component
{
    const float Near = .01f, MaxSpeed = 100000;

    public Place target;

    /// <summary>At first, at its largest and at rest.</summary>
    public Vector3 initScale, maxScale, targetScale;

    /// <summary>How smoothly it grows and settles.</summary>
    public float maxTime, palyTime;

    Vector3 speed;
    int step;

    protected override void OnFrame()
    {
        var (to, time) = step == 0 ? (maxScale, maxTime) : (targetScale, palyTime);
        target.LocalScale = Maths.Smooth(target.LocalScale, to, ref speed, time, MaxSpeed, Time.RealDelta);
        if (target.LocalScale.X > maxScale.X - Near)
            step = 1;
    }

    protected override void OnDisabled() => (target.LocalScale, speed, step) = (initScale, Vector3.Zero, 0);
}
