/*
 * Answers the client's request for broadcast messages with an empty list.
 */
using Server.Game;

namespace Server.Modules;

sealed class BroadcastModule : Module
{
    public object?[] GetMsg() => [new JsonArray()];
}
