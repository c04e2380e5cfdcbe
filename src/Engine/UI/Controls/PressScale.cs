using System.Collections;

namespace Engine;

/// <summary>Lets any clickable widget give way under the finger.</summary>
public sealed class PressScale : Component, IPointerDown, IPointerUp
{
    const float PressTime = .06f, ReleaseTime = .16f, Rebound = 1.04f;

    Routine? moving;
    Vector3 rest;
    bool isPressed;

    public float Scale { get; set; } = .94f;

    public void OnPointerDown(PointerEvent e)
    {
        if (Object.Get<Control>() is { } control && !control.CanUse) return;
        if (!IsMoved) rest = Place.LocalScale;
        isPressed = true;
        Run(rest.X == 0 ? 1 : Place.LocalScale.X / rest.X, Scale, PressTime);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!isPressed) return;
        isPressed = false;
        Run(Rebound, 1, ReleaseTime);
    }

    protected internal override void OnDisabled()
    {
        if (!IsMoved) return;
        StopRoutine(moving);
        isPressed = false;
        Place.LocalScale = rest;
    }

    bool IsMoved => isPressed || moving is { Done: false };

    void Run(float from, float to, float seconds)
    {
        StopRoutine(moving);
        moving = StartRoutine(Steps(from, to, seconds));
    }

    IEnumerator Steps(float from, float to, float seconds)
    {
        for (float time = 0; time < seconds; time += Time.RealDelta)
        {
            Place.LocalScale = rest * Maths.Blend(from, to, time / seconds);
            yield return null;
        }
        Place.LocalScale = rest * to;
    }
}
