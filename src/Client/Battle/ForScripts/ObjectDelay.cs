/*
 * Hides the listed objects at creation, then runs a routine that shows them in array order, once
 * through the list.
 */
using System.Collections;

namespace Game;

/// <summary>Shows objects one after the other.</summary>
public class ObjectDelay : Component
{
    public DelayObject[] EffectNeedDelay = [];

    /// <summary>Seconds before the first object is shown.</summary>
    public float timeBefore;

    protected override void OnCreated()
    {
        foreach (var part in EffectNeedDelay)
            part.gameObject.Active = false;
    }

    protected override void OnStarted() => StartRoutine(Play());

    IEnumerator Play()
    {
        yield return Wait.Seconds(timeBefore);
        foreach (var part in EffectNeedDelay)
        {
            part.gameObject.Active = true;
            // An entry's time is the wait before the next: with timeBefore .5 and a first time of
            // 1, the second object appears at 1.5 seconds.
            yield return Wait.Seconds(part.time);
            if (part.disableWhenEnd)
                part.gameObject.Active = false;
        }
    }
}
