using Server.Game;

namespace Server.Modules;

sealed class GuildModule : Module
{
    public object?[] IsNewRequest() => [false];
    public object?[] GetMyGuildInfo() => [null, false];
}
