/*
 * Keeps its tweens inactive until PlayForward is called, then restarts them together, at once or
 * after a delay in game or real time.
 */
using System.Collections;

namespace Game;

/// <summary>Plays several tweens at once.</summary>
public class TweensContral : Component
{
    public List<Tween> Tweeners = [];

    protected override void OnCreated()
    {
        // Keeps the tweens from running before they are asked to.
        foreach (var tween in Tweeners)
            tween.Active = false;
    }

    /// <summary>Always plays forwards from the start, whatever the arguments say.</summary>
    public void PlayForward(bool fromStart, bool forward, float delay, bool realTime)
    {
        if (delay <= 0)
            Play();
        else
            StartRoutine(PlayLater(realTime ? Wait.RealSeconds(delay) : Wait.Seconds(delay)));
    }

    IEnumerator PlayLater(object wait)
    {
        yield return wait;
        Play();
    }

    void Play()
    {
        foreach (var tween in Tweeners)
        {
            // Resetting first makes a tween that has already run start over.
            tween.Reset();
            tween.Play();
        }
    }
}
