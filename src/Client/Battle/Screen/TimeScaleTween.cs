namespace Game;

/// <summary>Animates the time scale along a curve, which must stay above 0. It ends at the speed that the player has chosen.</summary>
public class TimeScaleTween : Singleton<TimeScaleTween>
{
    Curve curve = new();
    float time, timer;

    protected override void OnCreated()
    {
        base.OnCreated();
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
        this.curve = curve;
        this.time = time;
        timer = 0;
        Active = true;
    }

    protected override void OnFrame()
    {
        if (Time.Scale == 0) // The fight is paused.
            return;
        timer += Time.Delta;
        if (timer < time && GameManager.ins.IsShow)
        {
            Time.Scale = curve.At(timer / time);
            return;
        }
        Active = false;
        GameManager.ins.RestoreSpeed();
    }
}
