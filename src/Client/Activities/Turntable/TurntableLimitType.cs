namespace GameClient;

/// <summary>Whether the spins are counted for the whole activity or for each day.</summary>
public enum TurntableLimitType { Normal, Daily }
