namespace GameClient;

/// <summary>The sender of each event defines its arguments.</summary>
public delegate void EventListener(EventEnum eventType, object[] args);
