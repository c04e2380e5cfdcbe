namespace GameClient;

/// <summary>A reason why the game can't start, with a message that is written for the player.</summary>
public sealed class StartException(string message, Exception? cause = null) : Exception(message, cause);
