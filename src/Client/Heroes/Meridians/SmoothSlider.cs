/*
 * Puts a slider at a value at once with Jump, or lets OnFrame bring it there step by step after
 * MoveTo. A new MoveTo during a move changes only the target and keeps the speed.
 */
namespace GameUI;

/// <summary>Moves a slider smoothly to its new value.</summary>
public sealed class SmoothSlider : Component
{
    const float SmoothSeconds = .1f;
    const float Near = .01f;

    public Slider slider;

    /// <summary>Shown while the slider moves.</summary>
    public SceneObject? sliderArea;

    float targetProcess;
    float sliderSpeed;
    bool isSlider;

    public void Jump(float value)
    {
        slider.Value = value;
        sliderSpeed = 0;
        SetMoving(false);
    }

    public void MoveTo(float value)
    {
        targetProcess = value;
        SetMoving(true);
    }

    void SetMoving(bool moving)
    {
        isSlider = moving;
        if (sliderArea)
            sliderArea.Active = moving;
    }

    protected override void OnFrame()
    {
        if (!isSlider)
            return;
        slider.Value = Maths.Smooth(slider.Value, targetProcess, ref sliderSpeed, SmoothSeconds);
        // Within .01 the slider is set to the exact target and the frame work ends.
        if (MathF.Abs(slider.Value - targetProcess) <= Near)
            Jump(targetProcess);
    }
}
