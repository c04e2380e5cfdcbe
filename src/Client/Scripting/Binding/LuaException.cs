namespace GameClient.Scripting;

/// <summary>A script has failed. The message says where; the inner exception is the game's own, if there was one.</summary>
public sealed class LuaException(string? message, Exception? cause) : Exception(message, cause);
