/*
 * Stores a team in the player's notes and reads it back from there.
 */
using Server.Game;

namespace Server.Modules;

sealed class GloryModule : Module
{
    public object?[] GetTeam() => [Me.Notes.List("GloryTeam")];
    public void SetTeam(int?[] team) => Me.Notes["GloryTeam"] = Team(team);
}
