namespace Server.Game;

/// <summary>A message that the server sends without a request.</summary>
/// <param name="Player">The recipient; null means all other players on the game server.</param>
/// <param name="Name">Module and action, like "Item.ChangeAmount".</param>
readonly record struct Push(string? Player, string Name, object?[] Arguments);
