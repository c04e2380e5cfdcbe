using System.Collections;

namespace GameUI;

/// <summary>Moves a slider to a value instead of setting it.</summary>
public class CommonSlideBar : Component
{
    public Slider? slider;

    /// <summary>The speed per second when no duration is given.</summary>
    public float DefaulSpeed = 1;

    /// <summary>Called with true when the slider has arrived.</summary>
    public Action<bool>? OnFinishChange;

    Routine? lerpIE;

    protected override void OnCreated()
    {
        if (!slider)
            slider = Object.Get<Slider>();
        if (!slider)
            Log.Error("Lost Slider Component");
    }

    public void SetTarget(float value) => SetTarget(value, MathF.Abs(value - slider!.Value) / DefaulSpeed);

    public void SetTarget(float value, float time)
    {
        StopRoutine(lerpIE);
        lerpIE = StartRoutine(ChangeValue(value, time));
    }

    public IEnumerator ChangeValue(float value, float time)
    {
        var start = slider!.Value;
        for (var timer = 0f; timer < time; timer += Time.Delta)
        {
            slider.Value = Maths.Blend(start, value, timer / time);
            yield return Wait.Frame;
        }
        slider.Value = value;
        OnFinishChange?.Invoke(true);
    }
}
