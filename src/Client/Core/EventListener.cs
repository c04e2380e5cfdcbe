namespace GameClient;

/// <summary>What the arguments are is up to who sends the event.</summary>
public delegate void EventListener(EventEnum eventType, object[] args);
