namespace GameUI;

/// <summary>Which chapter an icon shows, counted from the one that is open.</summary>
public enum ChapterIconType
{
    Last2,
    Last1,
    Current,
    Next1,
    Next2,
    LastCache,
    NextCache,

    /// <summary>Always the same chapter: an isle that has its place on the map.</summary>
    Isle,
}
