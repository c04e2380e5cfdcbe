using System.Collections;

namespace GameUI;

/// <summary>An effect that rests at a bar's end and jumps to its start for one frame when the bar fills.</summary>
public class HeroQiangHuaEffect : Component
{
    public Slider slider;
    public Place startPoint;
    public Place endPoint;

    protected override void OnStarted()
    {
        slider.Changed.Add(OnValueChanged);
        Place.LocalPosition = endPoint.LocalPosition;
    }

    public void OnValueChanged(float value)
    {
        if (value == 1 && Object.ActiveInTree)
            StartRoutine(SliderEffect(null));
        else
            Place.LocalPosition = endPoint.LocalPosition;
    }

    public IEnumerator SliderEffect(Action? onDone)
    {
        Place.LocalPosition = startPoint.LocalPosition;
        yield return Wait.Frame;
        Place.LocalPosition = endPoint.LocalPosition;
        onDone?.Invoke();
    }
}
