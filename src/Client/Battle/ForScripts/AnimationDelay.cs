/*
 * Switches the listed animations off on creation, then lets one routine wait timeBefore and go
 * through the parts in array order. Animations of one part start together, and the next part
 * follows after part.time seconds, whatever the length of the clips.
 */
using System.Collections;

namespace Game;

/// <summary>Plays animations one after the other.</summary>
public class AnimationDelay : Component
{
    public DelayPart[] animations = [];
    public bool DisableWhenEnd;

    /// <summary>Seconds before the first animation.</summary>
    public float timeBefore = 1;

    protected override void OnCreated()
    {
        foreach (var part in animations)
            foreach (var animation in part.animations)
                animation.Active = false;
    }

    protected override void OnStarted() => StartRoutine(Play());

    IEnumerator Play()
    {
        yield return Wait.Seconds(timeBefore);
        foreach (var part in animations)
        {
            foreach (var animation in part.animations)
            {
                animation.Active = true;
                animation.Play();
            }
            yield return Wait.Seconds(part.time);
            // Each part's objects are hidden as its own time ends, before the next part starts.
            if (DisableWhenEnd)
                foreach (var animation in part.animations)
                    animation.Object.Active = false;
        }
    }
}
