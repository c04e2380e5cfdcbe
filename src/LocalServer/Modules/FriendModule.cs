/*
 * Answers friend queries with new empty arrays; it keeps no state.
 */
using Server.Game;

namespace Server.Modules;

sealed class FriendModule : Module
{
    /// <summary>[friends, requests].</summary>
    public object?[] GetMyFriends() => [new JsonArray(), new JsonArray()];
    public object?[] GetMyBlackFriends() => [new JsonArray()];
}
