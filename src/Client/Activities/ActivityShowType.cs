namespace GameClient;

/// <summary>The menu that lists an activity. <see cref="All"/> is only a filter.</summary>
public enum ActivityShowType { Normal, Welfare, Festival, All }
