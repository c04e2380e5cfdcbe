namespace GameUI;

public enum FuncShowType
{
    /// <summary>The function that opens next.</summary>
    Next,

    /// <summary>A random function that is already unlocked.</summary>
    Had,
}
