namespace Game;

/// <summary>Lets a star of a result pop up, come to rest and, when told, rise. In real time.</summary>
public class StarTween : Component
{
    const int Pop = 0, Settle = 1, Rise = 2, Done = -1;
    const float Near = .01f, MaxSpeed = 100000;

    /// <summary>Shown again when the star is put back.</summary>
    public SceneObject? hideTaskTip;

    /// <summary>At the height of its pop, at rest and after rising.</summary>
    public Vector3 maxScale, targetScale, upScale;
    public Vector3 upDistance;

    /// <summary>How smoothly it pops, settles and rises.</summary>
    public float maxTime, playTime, sliderTime;

    Vector3 speedScale, speedPos, upPos, initPos, initScale;
    int step;

    /// <summary>2 lets it rise.</summary>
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
