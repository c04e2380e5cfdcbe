using Server.Game;

namespace Server.Modules;

sealed class MallModule : Module
{
    public object?[] InitLimitHero() => [null];
    public object?[] InitLuckyOne() => [null];

    /// <summary>[packages that are new or changed, how often each was bought].</summary>
    public object?[] QueryPackage() => [Nothing, Nothing];
}
