namespace GameClient.Scripting;

/// <summary>A script has failed. The message says where; the cause is the game's own exception, if one began it.</summary>
public sealed class LuaException(string? message, Exception? cause) : Exception(message, cause);
