namespace Server.Game;

/// <summary>What a player is told unasked.</summary>
/// <param name="Player">None: everybody else on the game server.</param>
/// <param name="Name">Module and action, like "Item.ChangeAmount".</param>
readonly record struct Push(string? Player, string Name, object?[] Arguments);
