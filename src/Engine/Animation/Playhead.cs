namespace Engine;

/// <summary>
/// Where a clip stands while it plays. Time goes from event to event, so that each is due once a pass, however long a step is.
/// </summary>
struct Playhead
{
    int passes, next;

    /// <param name="at">The part of the clip to begin at; events before it count as past.</param>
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

    /// <summary>Passes so far. What has no length is over at once.</summary>
    public readonly float Passes => Clip is { Length: > 0 and var length } ? passes + Time / length : 1;

    public readonly bool IsAtEnd => Clip is { Loops: false } && Time >= Clip.Length;
    public readonly bool IsAtStart => Clip is { Loops: false } && Time <= 0;

    /// <summary>Moves back, past all events; before it runs forwards again, it must <see cref="PassEvents"/>.</summary>
    public void RunBack(float seconds) => Time = Clip!.TimeWithin(Time - seconds);

    /// <summary>Counts the events before this moment as past.</summary>
    public void PassEvents()
    {
        next = 0;
        while (next < Clip!.Events.Count && Clip.Events[next].Time < Time)
            next++;
    }

    /// <summary>Moves on. Stops at an event that is due and leaves the rest of the seconds for the next call.</summary>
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
