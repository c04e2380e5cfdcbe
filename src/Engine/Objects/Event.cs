namespace Engine;

/// <summary>
/// An event whose handlers run in the order they were added and may change the list meanwhile. Handlers from templates cannot be
/// removed.
/// </summary>
public class Event : EventBase
{
    Action? calls;

    internal bool HasCalls => HasStored || calls is not null;

    public void Add(Action call) => calls += call;

    /// <summary>Removes the call of the same target and method.</summary>
    public void Remove(Action call) => calls -= call;

    /// <summary>Removes the handlers that were added in code.</summary>
    public void Clear() => calls = null;

    public void Raise()
    {
        RaiseStored();
        foreach (var call in Delegate.EnumerateInvocationList(calls))
            try { call(); }
            catch (Exception e) { Log.Exception(e, call.Target); }
    }
}
