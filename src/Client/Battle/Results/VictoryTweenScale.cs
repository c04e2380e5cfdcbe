namespace GameUI;

/// <summary>Scales an object up past its final size and back, in real time.</summary>
public sealed class VictoryTweenScale : Component
{
    const float Near = .01f, MaxSpeed = 100000;

    public Place target;

    /// <summary>The initial, peak and final scale.</summary>
    public Vector3 initScale, maxScale, targetScale;

    /// <summary>The smoothing times for growing and for settling.</summary>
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
