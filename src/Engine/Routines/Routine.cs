/*
 * Runs iterators piece by piece on behalf of a component. Start runs the first piece at once and
 * puts a routine that hasn't ended on a shared list, which RunDue and RunEndOfFrame walk. There
 * Continue checks whether the current wait is over, and Advance runs to the next yield. Ending,
 * failing and cancelling all go through Stop, which takes the routine off its owner's list.
 */
using System.Collections;

namespace Engine;

/// <summary>A running iterator of a component; can be awaited by another one with <c>yield return</c>.</summary>
public sealed class Routine : IWait
{
    static readonly WalkList<Routine> all = new();
    static readonly Func<Routine, bool> step = routine => !routine.StepsEvenly ? routine.Continue(endOfFrame: false) : !routine.Done,
        evenStep = routine => routine.StepsEvenly ? routine.Continue(endOfFrame: false) : !routine.Done,
        endStep = routine => routine.Continue(endOfFrame: true);

    readonly Component owner;
    readonly IEnumerator steps;
    /// <summary>
    /// Links of two lists: the owner's routines, and those waiting for this one.
    /// </summary>
    Routine? nextOfOwner, firstWaiting, nextWaiting;

    object? wait;
    double until;
    int since;
    bool running;

    Routine(Component owner, IEnumerator steps) => (this.owner, this.steps) = (owner, steps);

    public bool Done { get; internal set; }

    /// <summary>Real time passes also while game time stands still.</summary>
    bool StepsEvenly => owner.Kind.StepsEvenly && wait is not SecondsWait { Real: true };
    int Now => StepsEvenly ? Time.Step : Time.Frame;

    internal static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        // A refused routine comes back done, so another that yields it isn't held up forever.
        if (!owner || !owner.Object.ActiveInTree)
        {
            Log.Error($"{owner.Object} is not active: {steps} can't run on it.", owner);
            routine.Done = true;
            return routine;
        }
        // Linked before the first piece runs, because that piece may already stop the routine, and
        // Stop searches this list.
        routine.nextOfOwner = owner.FirstRoutine;
        owner.FirstRoutine = routine;
        routine.Advance();
        if (!routine.Done)
            all.Add(routine);
        return routine;
    }

    internal static void StopAll(Component owner)
    {
        while (owner.FirstRoutine is { } routine)
            routine.Stop();
    }

    /// <summary>
    /// When called from inside the iterator's own MoveNext, it leaves the disposal to Advance,
    /// which does it once MoveNext has returned.
    /// </summary>
    internal void Stop()
    {
        if (Done)
            return;
        Done = true;
        ref var link = ref owner.FirstRoutine;
        // The reference points at the link itself, so removing the first routine and a later one
        // is the same assignment.
        while (!ReferenceEquals(link, this))
            link = ref link!.nextOfOwner;
        link = nextOfOwner;
        if (!running)
            Dispose();
    }

    internal static void RunDue(bool evenly) => all.Walk(evenly ? evenStep : step);
    internal static void RunEndOfFrame() => all.Walk(endStep);
    internal static void Reset() => all.Clear();

    bool Continue(bool endOfFrame)
    {
        // A plain yield in frame 7 goes on in frame 8 at the earliest, but an end-of-frame wait
        // may still end in frame 7.
        if (!Done && endOfFrame == ReferenceEquals(wait, Wait.EndOfFrame) && (endOfFrame || since < Now) && IsOver())
            Advance();
        return !Done;
    }

    bool IsOver()
    {
        try
        {
            return wait switch
            {
                SecondsWait seconds => (seconds.Real ? Time.RealNow : Time.Now) >= until,
                IWait other => other.Done,
                _ => true,
            };
        }
        catch (Exception e)
        {
            Log.Exception(e, owner);
            Stop();
            return false;
        }
    }

    /// <summary>Runs to the next wait or the end.</summary>
    void Advance()
    {
        running = true;
        try
        {
            if (!steps.MoveNext())
                Stop();
            else
                wait = steps.Current;
        }
        catch (Exception e)
        {
            Log.Exception(e, owner);
            Stop();
        }
        running = false;
        if (Done)
        {
            Dispose();
            // Entries can be stale, so a waiter that was stopped or now waits for something else
            // is skipped.
            for (var waiting = firstWaiting; waiting is not null; waiting = waiting.nextWaiting)
                if (!waiting.Done && ReferenceEquals(waiting.wait, this))
                    waiting.Advance();
            return;
        }
        since = Now;
        if (wait is IEnumerator inner)
            wait = Start(owner, inner);
        // The end is fixed here: 2 seconds yielded at 10 are over in the first pass at 12 or
        // later.
        if (wait is SecondsWait seconds)
            until = (seconds.Real ? Time.RealNow : Time.Now) + seconds.Seconds;
        else if (wait is Routine other)
            (nextWaiting, other.firstWaiting) = (other.firstWaiting, this);
    }

    void Dispose()
    {
        try { (steps as IDisposable)?.Dispose(); }
        catch (Exception e) { Log.Exception(e, owner); }
    }
}
