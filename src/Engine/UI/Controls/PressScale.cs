using System.Collections;

namespace Engine;

/// <summary>Shrinks a clickable widget while it is pressed.</summary>
public sealed class PressScale : Component, IPointerDown, IPointerUp
{
    const float PressTime = .06f, ReleaseTime = .16f, Rebound = 1.04f;

    Routine? moving;
    Vector3 rest;
    Vector2 home, shown;
    bool isPressed, isMoved;

    public float Scale { get; set; } = .94f;

    public void OnPointerDown(PointerEvent e)
    {
        if (Object.Get<Control>() is { } control && !control.CanUse)
            return;
        if (!isMoved)
        {
            rest = Place.LocalScale;
            home = shown = Place is RectPlace rect ? rect.AnchoredPosition : default;
        }
        isPressed = true;
        Run(rest.X == 0 ? 1 : Place.LocalScale.X / rest.X, Scale, PressTime);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!isPressed)
            return;
        isPressed = false;
        Run(Rebound, 1, ReleaseTime);
    }

    protected internal override void OnDisabled()
    {
        if (!isMoved)
            return;
        StopRoutine(moving);
        isPressed = false;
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
        Show(to);
    }

    /// <summary>Scales round the middle, wherever the pivot is.</summary>
    void Show(float factor)
    {
        isMoved = factor != 1;
        var scale = rest * factor;
        Place.LocalScale = scale;
        if (Place is not RectPlace rect)
            return;
        // If other code has moved the widget meanwhile, its position wins.
        var at = rect.AnchoredPosition;
        if (at != shown)
            home += at - shown;
        rect.AnchoredPosition = shown = home + (Vector2)(rect.LocalRotation * Vector3.Scale(rest - scale, rect.Area.Center));
    }
}
