namespace Game;

/// <summary>Animates the time scale along a curve, which must stay above 0 until its end.</summary>
public class TimeScaleTween : Component
{
    static TimeScaleTween? instance;

    Curve curve = new();
    float time, timer;

    protected override void OnCreated()
    {
        instance = this;
        Active = false;
    }

    /// <param name="curve">The speed over a time from 0 to 1.</param>
    public static void StartAnimation(Curve curve, float time)
    {
        if (instance)
            instance.StartAnim(curve, time);
    }

    public void StartAnim(Curve curve, float time)
    {
        (this.curve, this.time, timer) = (curve, time, 0);
        Active = true;
    }

    protected override void OnFrame()
    {
        timer += Time.Delta;
        Time.Scale = curve.At(timer / time);
        if (timer < time)
            return;
        Active = false;
        Time.Scale = 1;
    }
}
