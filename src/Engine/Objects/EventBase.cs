namespace Engine;

/// <summary>What all events have: the calls that a template has given them. They come before those from code and stay.</summary>
public abstract class EventBase
{
    List<StoredCall>? stored;

    private protected EventBase() { }

    internal void Add(StoredCall call) => (stored ??= []).Add(call);

    /// <summary>Gives a copy of the event's owner the same calls, on the counterparts of their components.</summary>
    internal void CopyTo(EventBase copy, Func<object?, object?> counterpart) =>
        copy.stored = stored?.ConvertAll(call => call.For(counterpart));

    private protected bool HasStored => stored is not null;

    private protected void RaiseStored(object? value = null)
    {
        for (var i = 0; i < stored?.Count; i++)
        {
            try
            {
                stored[i].Raise(value);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }
    }
}
