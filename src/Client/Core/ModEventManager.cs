namespace GameClient;

/// <summary>
/// Carries events between modules and screens. System listeners hear an event first and survive a sign-out; the
/// others are removed then.
/// </summary>
public class ModEventManager : ClientModule
{
    // Delegate chains keep their order, remove the last of equal listeners, and may be changed during a call.
    readonly Dictionary<EventEnum, EventListener?> systemListener = [], normalListener = [];

    /// <summary>Called when the player receives a hero, with the item that it came as.</summary>
    public Action<BaseHeroData, ItemAmount?>? OnGetNewHero;

    public void AddSysListener(EventEnum eventType, EventListener listener) => Add(systemListener, eventType, listener);
    public void RemoveSysListener(EventEnum eventType, EventListener listener) => Remove(systemListener, eventType, listener);

    /// <summary>For models and scripts, which say themselves when they stop. Screens <see cref="Listen"/>.</summary>
    public void AddListener(EventEnum eventType, EventListener listener) => Add(normalListener, eventType, listener);
    public void RemoveListener(EventEnum eventType, EventListener listener) => Remove(normalListener, eventType, listener);

    /// <summary>Lets a component listen until it is disabled, or, when it begins in its OnCreated, until it is destroyed.</summary>
    public void Listen(Component by, EventListener listener, params EventEnum[] events)
    {
        foreach (var type in events)
        {
            AddListener(type, listener);
            by.AtEnd(() => RemoveListener(type, listener));
        }
    }

    static void Add(Dictionary<EventEnum, EventListener?> listeners, EventEnum eventType, EventListener listener) =>
        listeners[eventType] = listeners.GetValueOrDefault(eventType) + listener;

    static void Remove(Dictionary<EventEnum, EventListener?> listeners, EventEnum eventType, EventListener listener)
    {
        if (listeners.TryGetValue(eventType, out var known))
            listeners[eventType] = known - listener;
    }

    /// <summary>All listeners have run when this returns.</summary>
    public void SendEvent(EventEnum eventType, params object[] args)
    {
        if (eventType <= EventEnum.AllEvent)
            return;
        Tell(systemListener, eventType, eventType, args);
        Tell(systemListener, EventEnum.AllEvent, eventType, args);
        Tell(normalListener, eventType, eventType, args);
        Tell(normalListener, EventEnum.AllEvent, eventType, args);
    }

    /// <summary>An exception ends the call for this group of listeners only.</summary>
    void Tell(Dictionary<EventEnum, EventListener?> listeners, EventEnum group, EventEnum eventType, object[] args)
    {
        try
        {
            listeners.GetValueOrDefault(group)?.Invoke(eventType, args);
        }
        catch (Exception e)
        {
            Log.Exception(e, this);
        }
    }

    public override void ResetData()
    {
        OnGetNewHero = null;
        normalListener.Clear();
    }
}
