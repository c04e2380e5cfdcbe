namespace Game;

/// <summary>Pops up a result star, settles it and raises it on request, in real time.</summary>
public class StarTween : Component
{
    const int Pop = 0, Settle = 1, Rise = 2, Done = -1;
    const float Near = .01f, MaxSpeed = 100000;

    /// <summary>Shown again when the star is reset.</summary>
    public SceneObject? hideTaskTip;

    /// <summary>The scale at the peak of the pop, at rest and after rising.</summary>
    public Vector3 maxScale, targetScale, upScale;
    public Vector3 upDistance;

    /// <summary>The smoothing times for popping, settling and rising.</summary>
    public float maxTime, playTime, sliderTime;

    Vector3 speedScale, speedPos, upPos, initPos, initScale;
    int step;

    /// <summary>Set it to 2 to make the star rise.</summary>
    public int Step { set => step = value; }

    protected override void OnEnabled()
    {
        (speedScale, speedPos) = (Vector3.Zero, Vector3.Zero);
        (initPos, initScale) = (Place.LocalPosition, Place.LocalScale);
        upPos = initPos + upDistance;
    }

    protected override void OnFrame()
    {
        switch (step)
        {
            case Pop:
                Grow(maxScale, maxTime, Settle);
                break;
            case Settle:
                Grow(targetScale, playTime, Done);
                break;
            case Rise:
                Place.LocalPosition = Maths.Smooth(Place.LocalPosition, upPos, ref speedPos, sliderTime, MaxSpeed, RealTime.deltaTime);
                Grow(upScale, sliderTime, Rise);
                if (MathF.Abs(Place.LocalPosition.Y - upPos.Y) < Near)
                    step = Done;
                break;
        }
    }

    void Grow(Vector3 to, float time, int then)
    {
        Place.LocalScale = Maths.Smooth(Place.LocalScale, to, ref speedScale, time, MaxSpeed, RealTime.deltaTime);
        if (MathF.Abs(Place.LocalScale.X - to.X) < Near)
            step = then;
    }

    protected override void OnDisabled()
    {
        ShowTip();
        (Place.LocalScale, Place.LocalPosition, step) = (targetScale, initPos, Pop);
    }

    public void setOrignTrans()
    {
        (Place.LocalPosition, Place.LocalScale) = (initPos, initScale);
        ShowTip();
    }

    void ShowTip()
    {
        if (hideTaskTip)
            hideTaskTip.Active = true;
    }
}
