using Server.Game;

namespace Server.Modules;

sealed class TurnModule : Module
{
    /// <summary>[the turntable, turns used].</summary>
    public object?[] GetTurn() => [null, 0];
}
