namespace Server;

/// <summary>An account that has just signed in.</summary>
/// <param name="Token">Opens the game servers until the next sign-in. Only the client keeps it.</param>
readonly record struct Session(JsonObject Account, string Token);
