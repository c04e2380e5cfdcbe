/*
 * Runs a routine from OnEnabled that puts the widget at a random offset each frame until
 * shakeDuration has passed. Either the routine's end or OnDisabled restores the position; rest is
 * null outside a shake, so a second ComeToRest does nothing.
 */
using System.Collections;

namespace GameUI;

/// <summary>Shakes a widget for a while each time it is shown.</summary>
public class UIShakeEffect : Component
{
    public RectPlace? shakeItem;
    public float shakeDuration = 1, shakeMagnitude = 2;

    Routine? shaking;

    /// <summary>The widget's resting position during a shake.</summary>
    Vector2? rest;

    protected override void OnEnabled() => shaking = StartRoutine(Shake());

    protected override void OnDisabled()
    {
        StopRoutine(shaking);
        ComeToRest();
    }

    IEnumerator Shake()
    {
        // Gives shakeItem one frame to be assigned; if it is still missing, there is no shake.
        if (!shakeItem)
            yield return Wait.Frame;
        if (!shakeItem)
            yield break;
        var at = shakeItem.AnchoredPosition;
        rest = at;
        for (var passed = 0f; passed < shakeDuration; passed += Time.Delta)
        {
            // Offsets start from the resting position and so don't add up: with a magnitude of 2
            // the widget stays within 2 units on each axis.
            shakeItem.AnchoredPosition = at + new Vector2(RandomStream.Looks.Range(-1, 1), RandomStream.Looks.Range(-1, 1)) * shakeMagnitude;
            yield return Wait.Frame;
        }
        ComeToRest();
    }

    void ComeToRest()
    {
        if (rest is { } at)
            shakeItem!.AnchoredPosition = at;
        rest = null;
    }
}
