using Server.Game;

namespace Server.Modules;

sealed class CarnivalModule : Module
{
    /// <summary>[the carnival, the player's progress in it, is there one].</summary>
    public object?[] GetCarnival() => [Nothing, Nothing, false];
}
