namespace GameClient;

/// <summary>How items run out.</summary>
public enum TimeType
{
    /// <summary>Never.</summary>
    Always,
    Data,
    OverlaySpan,
    UnoverlaySpan,
}
