using Server.Game;

namespace Server.Modules;

sealed class TrumpetModule : Module
{
    public object?[] GetNowMsg() => [new JsonArray()];
    public object?[] GetHistoryMsg() => [new JsonArray()];
}
