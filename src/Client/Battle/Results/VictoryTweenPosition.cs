namespace GameUI;

/// <summary>Slides an object sideways in real time.</summary>
public sealed class VictoryTweenPosition : Component
{
    const float Near = .001f, MaxSpeed = 100000;

    public Place target;

    /// <summary>The local x position to slide to.</summary>
    public float offsetX;

    /// <summary>The smoothing time in seconds.</summary>
    public float maxTime;

    Vector3 initPos, offsetPos, speed;
    int step;

    protected override void OnEnabled()
    {
        initPos = Place.LocalPosition;
        offsetPos = initPos with { X = offsetX };
    }

    protected override void OnFrame()
    {
        if (step != 0)
            return;
        target.LocalPosition = Maths.Smooth(target.LocalPosition, offsetPos, ref speed, maxTime, MaxSpeed, Time.RealDelta);
        if (MathF.Abs(target.LocalPosition.X - offsetPos.X) < Near)
            step = 1;
    }

    protected override void OnDisabled() => (target.LocalPosition, speed, step) = (initPos, Vector3.Zero, 0);
}
