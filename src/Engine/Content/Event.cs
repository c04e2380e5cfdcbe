namespace Engine;

/// <summary>
/// A list of calls that a control raises. Calls from templates stay, calls from code can be removed; handlers run in the
/// order they were added and may change the list meanwhile.
/// </summary>
public class Event : EventBase
{
    public void Add(Action call) => throw new NotImplementedException();
    public void Remove(Action call) => throw new NotImplementedException();

    /// <summary>Removes what code has added.</summary>
    public void Clear() => throw new NotImplementedException();
    public void Raise() => throw new NotImplementedException();
}
