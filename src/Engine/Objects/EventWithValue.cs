namespace Engine;

/// <summary>An <see cref="Event"/> that hands a value to its handlers.</summary>
public class Event<T> : EventBase
{
    Action<T>? calls;

    public void Add(Action<T> call) => calls += call;

    /// <summary>Removes the call of the same target and method.</summary>
    public void Remove(Action<T> call) => calls -= call;

    /// <summary>Removes the handlers that were added in code.</summary>
    public void Clear() => calls = null;

    public void Raise(T value)
    {
        if (HasStored)
            RaiseStored(value);
        GameLoop.Run(calls, value);
    }
}
