namespace Engine;

/// <summary>A call that comes after some game seconds, once or again and again, until it is cancelled or its owner destroyed.</summary>
public sealed class DelayedCall
{
    static readonly List<DelayedCall> all = [], due = [];

    readonly EngineObject? owner;
    readonly Action call;
    readonly string? method;
    readonly float every;
    readonly int since;
    readonly bool stepsEvenly;
    double at;
    bool pending = true;

    internal DelayedCall(EngineObject? owner, Action call, string? method, float seconds, float every)
    {
        (this.owner, this.call, this.method, this.every) = (owner, call, method, every);
        at = Time.Now + seconds;
        stepsEvenly = owner is Component { Kind.StepsEvenly: true };
        since = stepsEvenly ? Time.Step : Time.Frame;
        all.Add(this);
    }

    public bool Pending => pending && owner is not { Destroyed: true };
    public void Cancel() => pending = false;

    /// <summary>Makes the calls that are due, in the order of their times.</summary>
    internal static void RunDue(bool evenly)
    {
        var kept = 0;
        for (var i = 0; i < all.Count; i++)
            if (all[i] is { Pending: true } one)
            {
                all[kept++] = one;
                if (one.stepsEvenly == evenly && one.at <= Time.Now && one.since < (evenly ? Time.Step : Time.Frame))
                    Insert(one, 0);
            }
        all.RemoveRange(kept, all.Count - kept);

        for (var i = 0; i < due.Count; i++)
        {
            var one = due[i];
            if (!one.Pending)
                continue;
            if (one.every <= 0)
                one.pending = false;
            else if ((one.at += one.every) <= Time.Now)
                Insert(one, i + 1);
            try { one.call(); }
            catch (Exception e) { Log.Exception(e, one.owner); }
        }
        due.Clear();
    }

    static void Insert(DelayedCall one, int from)
    {
        var at = due.Count;
        while (at > from && due[at - 1].at > one.at)
            at--;
        due.Insert(at, one);
    }

    internal static bool IsPending(Component on, string method)
    {
        foreach (var one in all)
            if (one.pending && one.IsFor(on, method))
                return true;
        return false;
    }

    /// <summary>Cancels a component's calls, those of one method or all.</summary>
    internal static void CancelAll(Component on, string? method)
    {
        foreach (var one in all)
            if (one.IsFor(on, method))
                one.Cancel();
    }

    bool IsFor(Component on, string? method) =>
        (ReferenceEquals(owner, on) || ReferenceEquals(call.Target, on)) && (method is null || (this.method ?? call.Method.Name) == method);

    /// <summary>Cancels the calls of an object and of its components.</summary>
    internal static void CancelAll(SceneObject of)
    {
        foreach (var one in all)
            if (ReferenceEquals(one.owner, of) || one.owner is Component component && ReferenceEquals(component.Object, of))
                one.Cancel();
    }

    /// <summary>Cancels the calls of a root and of all below it.</summary>
    internal static void CancelBelow(Place root)
    {
        foreach (var one in all)
            if (one.Pending && (one.owner as SceneObject ?? (one.owner as Component)?.Object)?.Place.Root == root)
                one.Cancel();
    }

    internal static void Reset()
    {
        all.Clear();
        due.Clear();
    }
}
