/*
 * Answers the activity shop query with a fixed, empty reply.
 */
using Server.Game;

namespace Server.Modules;

sealed class ActivityShopModule : Module
{
    public object?[] QueryShop() => [Nothing];
}
