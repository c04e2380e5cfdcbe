namespace GameClient;

/// <summary>How items expire.</summary>
public enum TimeType
{
    /// <summary>The item never expires.</summary>
    Always,
    Data,
    OverlaySpan,
    UnoverlaySpan,
}
