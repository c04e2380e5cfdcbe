namespace Engine;

/// <summary>Holds the handlers that a template declares. They run before those added in code and cannot be removed.</summary>
public abstract class EventBase
{
    List<StoredCall>? stored;

    private protected EventBase() { }

    internal void Add(StoredCall call) => (stored ??= []).Add(call);

    /// <summary>Copies the template handlers to a clone's event, remapping their targets.</summary>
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
