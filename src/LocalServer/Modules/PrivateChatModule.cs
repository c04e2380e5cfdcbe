using Server.Game;

namespace Server.Modules;

sealed class PrivateChatModule : Module
{
    public object?[] GetMsg() => [new JsonArray()];
}
