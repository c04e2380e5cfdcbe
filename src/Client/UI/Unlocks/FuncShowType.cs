namespace GameUI;

public enum FuncShowType
{
    /// <summary>The function that opens next.</summary>
    Next,

    /// <summary>One that is open.</summary>
    Had,
}
