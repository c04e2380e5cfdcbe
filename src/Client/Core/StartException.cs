namespace GameClient;

/// <summary>A reason why the game can't start, with a message that is written for the player.</summary>
public sealed class StartException(string message, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>What the player may try before the next start: the words on the button, and what it does.</summary>
    public (string Name, Action Do)? Remedy { get; init; }
}
