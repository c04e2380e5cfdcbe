namespace Engine;

/// <summary>An <see cref="Event"/> that hands a value to its handlers.</summary>
public class Event<T> : EventBase
{
    public void Add(Action<T> call) => throw new NotImplementedException();
    public void Remove(Action<T> call) => throw new NotImplementedException();

    /// <summary>Removes what code has added.</summary>
    public void Clear() => throw new NotImplementedException();
    public void Raise(T value) => throw new NotImplementedException();
}
