/*
 * Answers with the current time, whichever shop is asked about.
 */
using Server.Game;

namespace Server.Modules;

sealed class ShopModule : Module
{
    public object?[] GetLastRefreshTime(int shop) => [Now];
}
