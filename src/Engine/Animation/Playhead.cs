namespace Engine;

/// <summary>
/// The playback position in a clip. It advances from event to event, so each event fires once per pass however long a step is.
/// </summary>
struct Playhead
{
    int passes, next;

    /// <param name="at">The start position as a fraction of the clip; earlier events are skipped.</param>
    public Playhead(AnimationClip? clip, float at = 0)
    {
        Clip = clip;
        if (clip is null)
            return;
        passes = clip.Loops ? (int)at : 0;
        Time = Math.Min(at - passes, 1) * clip.Length;
        PassEvents();
    }

    public AnimationClip? Clip { get; }

    /// <summary>Seconds since this pass began.</summary>
    public float Time { get; private set; }

    /// <summary>The number of passes played so far; 1 for a clip without length.</summary>
    public readonly float Passes => Clip is { Length: > 0 and var length } ? passes + Time / length : 1;

    public readonly bool IsAtEnd => Clip is { Loops: false } && Time >= Clip.Length;
    public readonly bool IsAtStart => Clip is { Loops: false } && Time <= 0;

    /// <summary>Moves backwards without firing events. Call <see cref="PassEvents"/> before running forwards again.</summary>
    public void RunBack(float seconds) => Time = Clip!.TimeWithin(Time - seconds);

    /// <summary>Skips the events before the current time.</summary>
    public void PassEvents()
    {
        next = 0;
        while (next < Clip!.Events.Count && Clip.Events[next].Time < Time)
            next++;
    }

    /// <summary>Advances until an event is due and leaves the remaining seconds for the next call.</summary>
    public bool Run(ref float seconds, out ClipEvent due)
    {
        while (Clip is not null)
        {
            if (next < Clip.Events.Count)
            {
                due = Clip.Events[next];
                var wait = Math.Max(Math.Min(due.Time, Clip.Length) - Time, 0);
                if (wait <= seconds)
                {
                    Time += wait;
                    seconds -= wait;
                    next++;
                    return true;
                }
            }

            var rest = Clip.Length - Time;
            if (seconds < rest || !Clip.Loops || Clip.Length <= 0)
            {
                Time += Math.Min(seconds, rest);
                break;
            }
            seconds -= rest;
            Time = 0;
            next = 0;
            passes++;
        }
        seconds = 0;
        due = default;
        return false;
    }
}
