/*
 * Stores the player's mine team in Me.Notes and reads it back.
 */
using Server.Game;

namespace Server.Modules;

sealed class MineModule : Module
{
    public object?[] GetTeam() => [Me.Notes.List("MineTeam")];
    public void SetTeam(int?[] team, long power) => Me.Notes["MineTeam"] = Team(team);
}
