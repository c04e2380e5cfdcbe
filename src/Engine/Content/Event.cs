namespace Engine;

/// <summary>
/// A list of calls that a control raises. Calls from templates stay, calls from code can be removed; handlers run in the
/// order they were added and may change the list meanwhile.
/// </summary>
public class Event
{
    public void Add(Action call) => throw new NotImplementedException();

    /// <summary>A call from a template; <see cref="Clear"/> leaves it.</summary>
    internal void Add(StoredCall call) => throw new NotImplementedException();
    public void Remove(Action call) => throw new NotImplementedException();

    /// <summary>Removes what code has added.</summary>
    public void Clear() => throw new NotImplementedException();
    public void Raise() => throw new NotImplementedException();
}
