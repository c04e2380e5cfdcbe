using Server.Game;

namespace Server.Modules;

sealed partial class MallModule : Module
{
    public object?[] InitLimitHero() => [null];
    public object?[] InitLuckyOne() => [null];

    // TODO(activities): GetMallBroadcast(type, activity, newest time held)
}
