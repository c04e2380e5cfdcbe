/*
 * Answers the query for guild messages with an empty array.
 */
using Server.Game;

namespace Server.Modules;

sealed class GuildChatModule : Module
{
    public object?[] GetMsg() => [new JsonArray()];
}
