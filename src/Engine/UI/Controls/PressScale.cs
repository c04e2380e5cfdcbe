/*
 * Animates a press by running one routine at a time, each feeding factors to Show. Show remembers
 * the factor and offset it last applied and replaces just those, so scale and position set by
 * other code survive. Disabling stops the routine and restores factor 1.
 */
using System.Collections;

namespace Engine;

/// <summary>Shrinks a clickable widget while it is pressed. The effect is added to any other movement.</summary>
public sealed class PressScale : Component, IPointerDown, IPointerUp
{
    const float PressTime = .06f, ReleaseTime = .16f, Rebound = 1.04f;

    Routine? moving;
    Vector2 moved;
    float size = 1;
    bool isPressed;

    /// <summary>
    /// Must not be 0, because Show divides by the factor.
    /// </summary>
    public float Scale { get; set; } = .94f;

    public void OnPointerDown(PointerEvent e)
    {
        if (Object.Get<Control>() is { } control && !control.CanUse)
            return;
        isPressed = true;
        Run(size, Scale, PressTime);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!isPressed)
            return;
        isPressed = false;
        // Jumps straight to 1.04 and settles to 1, which gives a small bounce.
        Run(Rebound, 1, ReleaseTime);
    }

    protected internal override void OnDisabled()
    {
        StopRoutine(moving);
        isPressed = false;
        if (size != 1)
            Show(1);
    }

    void Run(float from, float to, float seconds)
    {
        StopRoutine(moving);
        moving = StartRoutine(Steps(from, to, seconds));
    }

    IEnumerator Steps(float from, float to, float seconds)
    {
        for (float time = 0; time < seconds; time += Time.RealDelta)
        {
            Show(Maths.Blend(from, to, time / seconds));
            yield return null;
        }
        // The loop ends before the full time is reached, so the exact end value is set here.
        Show(to);
    }

    /// <summary>Scales round the middle, wherever the pivot is.</summary>
    void Show(float factor)
    {
        var scale = Place.LocalScale * (factor / size);
        Place.LocalScale = scale;
        size = factor;
        if (Place is not RectPlace rect)
            return;
        // At factor .94, with an unpressed scale of 1 and a centre 50 from the pivot, the offset
        // is .06 * 50 = 3.
        var now = (Vector2)(rect.LocalRotation * Vector3.Scale(scale * (1 / factor - 1), rect.Area.Center));
        rect.AnchoredPosition += now - moved;
        moved = now;
    }
}
