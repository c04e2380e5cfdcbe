using Server.Game;

namespace Server.Modules;

sealed class AltarModule : Module
{
    /// <summary>[last free draw, free draws today, single draws ever, is the first one still to come, and the first ten].</summary>
    public object?[] GetFreeState(int altar) =>
        [Me.Notes.Object("Altar")[$"{altar}_LastFree"].Long(), Me.Today[$"Altar_{altar}_FreeCall"].Int(), Me.Notes.Object("Altar")[$"{altar}_Calls"].Int(), false, false];
}
