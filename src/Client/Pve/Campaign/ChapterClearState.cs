namespace GameClient;

public enum ChapterClearState
{
    NotClear,
    Cleared,

    /// <summary>Every stage has all its stars.</summary>
    Perfect,
}
