namespace GameClient;

public enum ChapterClearState
{
    NotClear,
    Cleared,

    /// <summary>Each stage with all stars.</summary>
    Perfect,
}
